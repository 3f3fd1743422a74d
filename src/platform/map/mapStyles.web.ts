/*
 * Holds the class names, label fonts and stylesheet that the map's layers share, and adds the
 * stylesheet to the page. The z-indexes put tiles at 2, overlays at 4, labels at 5, markers at 6
 * and the credit at 8.
 */
import { AppColors } from '@/theme/colors';
import { fontFamily } from '@/theme/sizes';

/**
 * Also the selector by which SketchLayer finds the marker's boxes; no rule below uses it.
 */
export const MARKER_CLASS = 'map-marker';
export const DOT_CLASS = 'map-dot';
export const SKETCH_CLASS = 'map-sketch';
export const TEXTS_CLASS = 'map-texts';
export const SCALE_CLASS = 'map-scale';
export const CREDIT_CLASS = 'map-credit';

/**
 * Sets both the CSS line height and the height of the boxes checked for overlap, so the two stay
 * equal.
 */
export const LABEL_HEIGHT_PX = 16;
/**
 * Builds a CSS font shorthand starting with, for example, 600 11px/16px. The canvas measures
 * labels with the same string that the stylesheet uses, so the measured widths fit the displayed
 * text.
 */
const font = (weight: number, size: number) => `${weight} ${size}px/${LABEL_HEIGHT_PX}px ${fontFamily}, sans-serif`;

export const LABELS = {
  district: { className: 'map-district', font: font(600, 11) },
  place: { className: 'map-place', font: font(500, 10) },
};

// The subset of Leaflet's CSS that we use; importing its stylesheet would add it to the initial page load.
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
.leaflet-grab { cursor: grab; }
.leaflet-dragging .leaflet-grab { cursor: move; }
.${SKETCH_CLASS} { height: 100%; position: absolute; width: 100%; }
.${TEXTS_CLASS} { pointer-events: none; position: absolute; z-index: 5; }
.${TEXTS_CLASS} div { position: absolute; text-shadow: 0 0 3px white, 0 0 3px white; white-space: nowrap; }
.${LABELS.district.className} { color: #3F5A50; font: ${LABELS.district.font}; }
.${LABELS.place.className} { color: #6F7F78; font: ${LABELS.place.font}; }
.${SCALE_CLASS} { border-bottom: 2px solid; color: #6F7F78; font: ${LABELS.place.font}; text-align: center; }
.${DOT_CLASS} {
  background: #1A73E8; border: 2px solid white; border-radius: 50%; box-shadow: 0 0 0 10px rgba(26, 115, 232, 0.16);
  height: 12px; position: absolute; transform: translate(-50%, -50%); width: 12px;
}
.${CREDIT_CLASS} {
  background: ${AppColors.white_08}; color: ${AppColors.black}; font: ${LABELS.place.font};
  padding: 0 6px; position: absolute; right: 0; text-decoration: none; z-index: 8;
}
`;

/**
 * Can be called repeatedly: the id is looked up first, so the rules are added once per page.
 */
export function addMapStyles(): void {
  const id = 'map-styles';
  if (!document.getElementById(id)) {
    document.head.append(Object.assign(document.createElement('style'), { id, textContent: rules }));
  }
}
