import { AppColors } from '@/theme/colors';
import { fontFamily } from '@/theme/sizes';

export const MARKER_CLASS = 'map-marker';
export const NAME_CLASS = 'map-name';
export const CREDIT_CLASS = 'map-credit';

// The library's own sheet would be part of the page's start. These are its rules for what is used here.
const rules = `
.leaflet-container { overflow: hidden; touch-action: none; user-select: none; }
.leaflet-pane, .leaflet-layer, .leaflet-tile, .leaflet-tile-container, .leaflet-marker-icon, .leaflet-pane > svg {
  left: 0; position: absolute; top: 0;
}
.leaflet-tile-pane { z-index: 2; }
.leaflet-overlay-pane { z-index: 4; }
.leaflet-marker-pane { z-index: 6; }
.leaflet-pane > svg, .leaflet-marker-icon { pointer-events: none; }
.leaflet-tile { max-width: none; mix-blend-mode: plus-lighter; visibility: hidden; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform .25s cubic-bezier(0, 0, .25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
.leaflet-grab { cursor: grab; }
.leaflet-dragging .leaflet-grab { cursor: move; }
.${NAME_CLASS} {
  color: ${AppColors.tertiary_grey}; font: 500 10px/16px ${fontFamily}, sans-serif; position: absolute;
  transform: translate(-50%, -50%); white-space: nowrap;
}
.${CREDIT_CLASS} {
  background: ${AppColors.white_08}; color: ${AppColors.black}; font: 500 10px/16px ${fontFamily}, sans-serif;
  padding: 0 6px; position: absolute; right: 0; text-decoration: none; z-index: 8;
}
`;

export function addMapStyles(): void {
  const id = 'map-styles';
  if (!document.getElementById(id)) {
    document.head.append(Object.assign(document.createElement('style'), { id, textContent: rules }));
  }
}
