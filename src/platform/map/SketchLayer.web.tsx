/*
 * Draws a simplified map on a canvas behind Leaflet's panes, with labels and a scale bar in a
 * layer above. The sketch is kept in a module variable after loading and redrawn on each map move.
 * A redraw turns the map's state into a viewport, builds label boxes in priority order, drops the
 * colliding ones and converts the rest to elements. Boxes are in pixels from the container's top
 * left corner.
 */
import type * as Leaflet from 'leaflet';
import { useEffect, useState } from 'react';

import { BASE_URL } from '@/platform/buildSettings/settings';

import { drawSketch, isZoomedIn, outlineOf, type Pixel, scaleBarMetres, type Viewport } from './drawSketch.web';
import { type Box, filterLabels, isWithin } from './filterLabels';
import { METRES_PER_DEGREE } from './fitRegionToCircle';
import { LABEL_HEIGHT_PX, LABELS, MARKER_CLASS, SCALE_CLASS, SKETCH_CLASS, TEXTS_CLASS } from './mapStyles.web';
import type { PlaceMapProps, Sketch } from './types';

interface SketchLayerProps extends Pick<PlaceMapProps, 'covered' | 'marker'> {
  map: Leaflet.Map;
  /** Tiles include their own labels. */
  hasTiles: boolean;
}

/** Zoomed out further, ward labels would crowd the district labels. */
const WARD_LABELS_MAX_M_PER_PX = 36;
/** Labels sit below their point to clear a marker's tip, and the user's dot when zoomed in. */
const LABEL_OFFSET_PX = 4;
const CLOSE_LABEL_OFFSET_PX = 20;
const SCALE_MARGIN_PX = 16;

let cachedSketch: Sketch | undefined;

/** A fallback drawing of districts and rivers, covered by map tiles wherever those load. */
export function SketchLayer({ map, hasTiles, covered, marker }: SketchLayerProps) {
  const [sketch, setSketch] = useState(cachedSketch);
  const { top = 0, bottom = 0 } = covered ?? {};

  useEffect(() => {
    // A failed or non-OK response leaves the cache empty, so the next mount fetches again.
    if (!cachedSketch) {
      fetch(`${BASE_URL}/desk/map`)
        .then(response => (response.ok ? response.json() : undefined))
        .then(found => setSketch((cachedSketch = found)))
        .catch(() => undefined);
    }
  }, []);

  useEffect(() => {
    if (!sketch) {
      return;
    }
    const canvas = Object.assign(document.createElement('canvas'), { className: SKETCH_CLASS });
    const texts = Object.assign(document.createElement('div'), { ariaHidden: 'true', className: TEXTS_CLASS });
    const ctx = canvas.getContext('2d')!;
    const draw = () => {
      const viewport = getViewport(map);
      // The area that other views leave free: a height of 800 with top 100 and bottom 300 gives
      // 100 to 500.
      const bounds = { left: 0, top, right: viewport.width, bottom: viewport.height - bottom };
      // Setting the size clears the canvas and resets its transform, so the scaling below doesn't
      // accumulate between draws.
      Object.assign(canvas, { width: viewport.width * devicePixelRatio, height: viewport.height * devicePixelRatio });
      const scale = scaleBar(viewport, bounds);
      // Has to run before the scaling, because the hit test in getLabels compares unscaled
      // outlines with an unscaled centre. The scale bar and the marker count as taken, so names
      // give way to them.
      const names = filterLabels(getLabels(sketch, viewport, bounds, ctx), bounds, [scale, ...markerBoxes(map)]);
      ctx.scale(devicePixelRatio, devicePixelRatio);
      drawSketch(ctx, sketch, viewport);
      // The pane shifts while panning, so the layer is moved back: a pane shifted right by 30 px
      // gives x = -30.
      const { x, y } = map.containerPointToLayerPoint([0, 0]);
      texts.style.transform = `translate(${x}px, ${y}px)`;
      texts.replaceChildren(...[...(hasTiles ? [] : names), scale].map(toElement));
    };
    map.getContainer().prepend(canvas);
    map.getPane('mapPane')!.append(texts);
    map.on('move moveend', draw);
    draw();
    return () => {
      map.off('move moveend', draw);
      canvas.remove();
      texts.remove();
    };
  }, [map, sketch, hasTiles, top, bottom, marker?.lat, marker?.lng]);

  return null;
}

function getViewport(map: Leaflet.Map): Viewport {
  const { x: width, y: height } = map.getSize();
  const { lat, lng } = map.getCenter();
  // Pixels per degree depend on latitude in Leaflet's default projection, so one degree is
  // measured around the centre. Pixel y grows southwards, hence south minus north. A degree of
  // 11,119.5 px gives 10 m per pixel.
  const degree = map.project([lat - 0.5, lng]).y - map.project([lat + 0.5, lng]).y;
  return {
    width,
    height,
    metresPerPixel: METRES_PER_DEGREE / degree,
    toPixel: point => map.latLngToContainerPoint(point),
  };
}

interface Label extends Box {
  text: string;
  className: string;
}

/** Returns the labels in priority order. */
function getLabels(
  { districts, places }: Sketch,
  viewport: Viewport,
  bounds: Box,
  ctx: CanvasRenderingContext2D,
): Label[] {
  const below = isZoomedIn(viewport) ? CLOSE_LABEL_OFFSET_PX : LABEL_OFFSET_PX;
  const labelAt = ({ x, y }: Pixel, text: string, { className, font }: typeof LABELS.place): Label => {
    // measureText uses the current font, so it is set first. A text 60 px wide at x 200 spans 170
    // to 230.
    ctx.font = font;
    const half = ctx.measureText(text).width / 2;
    return { text, className, left: x - half, right: x + half, top: y + below, bottom: y + below + LABEL_HEIGHT_PX };
  };

  const centre = { x: bounds.right / 2, y: (bounds.top + bounds.bottom) / 2 };
  // Undefined when no district's land lies under the centre; then no district is moved to the
  // front.
  const central = districts.find(({ land }) => ctx.isPointInPath(outlineOf(land, viewport), centre.x, centre.y));
  const others = districts.filter(district => district !== central);
  const labels = others.map(district => labelAt(viewport.toPixel(district), district.name, LABELS.district));
  if (central) {
    const label = labelAt(viewport.toPixel(central), central.name, LABELS.district);
    // This district is labelled even when its own point is off screen.
    labels.unshift(isWithin(label, bounds) ? label : labelAt(centre, central.name, LABELS.district));
  }
  if (viewport.metresPerPixel < WARD_LABELS_MAX_M_PER_PX) {
    labels.push(...places.map(place => labelAt(viewport.toPixel(place), place.name, LABELS.place)));
  }
  return labels;
}

/**
 * At 10 m per pixel, scaleBarMetres returns 500, so the bar is 50 px wide and spans 16 to 66.
 */
function scaleBar(viewport: Viewport, bounds: Box): Label {
  const metres = scaleBarMetres(viewport);
  return {
    text: metres < 1000 ? `${metres} m` : `${metres / 1000} km`,
    className: SCALE_CLASS,
    left: SCALE_MARGIN_PX,
    right: SCALE_MARGIN_PX + metres / viewport.metresPerPixel,
    top: bounds.bottom - SCALE_MARGIN_PX - LABEL_HEIGHT_PX,
    bottom: bounds.bottom - SCALE_MARGIN_PX,
  };
}

function markerBoxes(map: Leaflet.Map): Box[] {
  const { x, y } = map.getContainer().getBoundingClientRect();
  // Takes the children of the marker's wrapper, not the wrapper itself, whose 240 px width would
  // block labels beside the icon.
  return Array.from(map.getContainer().querySelectorAll(`.${MARKER_CLASS} > * > *`), part => {
    const { left, top, right, bottom } = part.getBoundingClientRect();
    return { left: left - x, top: top - y, right: right - x, bottom: bottom - y };
  });
}

function toElement({ text, className, left, top, right }: Label): HTMLElement {
  const element = Object.assign(document.createElement('div'), { className, textContent: text });
  // The width gives the scale bar its true length, since its line is the element's bottom border.
  Object.assign(element.style, { left: `${left}px`, top: `${top}px`, width: `${right - left}px` });
  return element;
}
