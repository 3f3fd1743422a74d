import type * as Leaflet from 'leaflet';
import { useEffect, useState } from 'react';

import { BASE_URL } from '@/platform/buildSettings/settings';

import { arrangeNames, type Box, isWithin } from './arrangeNames';
import { drawSketch, isClose, outlineOf, type Pixel, scaleOf, type Sight } from './drawSketch.web';
import { LABELS, MARKER_CLASS, NAME_HEIGHT, SCALE_CLASS, SKETCH_CLASS, TEXTS_CLASS } from './mapStyles.web';
import { METRES_PER_DEGREE } from './regionInSight';
import type { PlaceMapProps, Sketch } from './types';

interface SketchLayerProps extends Pick<PlaceMapProps, 'covered' | 'marker'> {
  map: Leaflet.Map;
  /** They bring their own names. */
  hasTiles: boolean;
}

/** From farther away, in metres a pixel, the wards' names would crowd the districts'. */
const WARDS_IN_SIGHT = 36;
/** A name stands under its point, clear of a marker's tip; from near by, of the phone's dot as well. */
const BELOW = 4;
const BELOW_DOT = 20;
const EDGE = 16;

let loaded: Sketch | undefined;

/** The districts with their names and the rivers. The pictures of the land cover it wherever they can be had. */
export function SketchLayer({ map, hasTiles, covered, marker }: SketchLayerProps) {
  const [sketch, setSketch] = useState(loaded);
  const { top = 0, bottom = 0 } = covered ?? {};

  useEffect(() => {
    if (!loaded) {
      fetch(`${BASE_URL}/desk/map`)
        .then(answer => (answer.ok ? answer.json() : undefined))
        .then(found => setSketch((loaded = found)))
        .catch(() => undefined);
    }
  }, []);

  useEffect(() => {
    if (!sketch) {
      return;
    }
    const canvas = Object.assign(document.createElement('canvas'), { className: SKETCH_CLASS });
    const texts = Object.assign(document.createElement('div'), { ariaHidden: 'true', className: TEXTS_CLASS });
    const pen = canvas.getContext('2d')!;
    const draw = () => {
      const sight = sightOf(map);
      const room = { left: 0, top, right: sight.width, bottom: sight.height - bottom };
      Object.assign(canvas, { width: sight.width * devicePixelRatio, height: sight.height * devicePixelRatio });
      const scale = scaleBar(sight, room);
      const names = arrangeNames(namesOf(sketch, sight, room, pen), room, [scale, ...markerBoxes(map)]);
      pen.scale(devicePixelRatio, devicePixelRatio);
      drawSketch(pen, sketch, sight);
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

function sightOf(map: Leaflet.Map): Sight {
  const { x: width, y: height } = map.getSize();
  const { lat, lng } = map.getCenter();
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

/** The more important first. */
function namesOf({ districts, places }: Sketch, sight: Sight, room: Box, pen: CanvasRenderingContext2D): Label[] {
  const below = isClose(sight) ? BELOW_DOT : BELOW;
  const label = (text: string, { x, y }: Pixel, { className, font }: typeof LABELS.place): Label => {
    pen.font = font;
    const half = pen.measureText(text).width / 2;
    return { text, className, left: x - half, right: x + half, top: y + below, bottom: y + below + NAME_HEIGHT };
  };
  const names = districts.map(district => label(district.name, sight.toPixel(district), LABELS.district));

  // The district in the middle is named even from so near that its own point is out of sight.
  const middle = { x: room.right / 2, y: (room.top + room.bottom) / 2 };
  const here = districts.findIndex(({ land }) => pen.isPointInPath(outlineOf(land, sight), middle.x, middle.y));
  const [own] = here < 0 ? [] : names.splice(here, 1);
  const first = own ? [isWithin(own, room) ? own : label(own.text, middle, LABELS.district)] : [];

  const wards = sight.metresPerPixel < WARDS_IN_SIGHT ? places : [];
  return [...first, ...names, ...wards.map(place => label(place.name, sight.toPixel(place), LABELS.place))];
}

function scaleBar(sight: Sight, room: Box): Label {
  const metres = scaleOf(sight);
  return {
    text: metres < 1000 ? `${metres} m` : `${metres / 1000} km`,
    className: SCALE_CLASS,
    left: EDGE,
    right: EDGE + metres / sight.metresPerPixel,
    top: room.bottom - EDGE - NAME_HEIGHT,
    bottom: room.bottom - EDGE,
  };
}

function markerBoxes(map: Leaflet.Map): Box[] {
  const { x, y } = map.getContainer().getBoundingClientRect();
  return Array.from(map.getContainer().querySelectorAll(`.${MARKER_CLASS} > * > *`), part => {
    const { left, top, right, bottom } = part.getBoundingClientRect();
    return { left: left - x, top: top - y, right: right - x, bottom: bottom - y };
  });
}

function toElement({ text, className, left, top, right }: Label): HTMLElement {
  const element = Object.assign(document.createElement('div'), { className, textContent: text });
  Object.assign(element.style, { left: `${left}px`, top: `${top}px`, width: `${right - left}px` });
  return element;
}
