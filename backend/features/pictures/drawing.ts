import type { Sharp } from 'sharp';

import { banners, drawBanner } from './banners';
import { canDraw, drawScene, type Place, roomCount, type Scene, thingName } from './scene';

interface View extends Pick<Scene, 'height' | 'camera'> {
  at: Place;
  /** Where another thing goes, in front of the first one. */
  beside?: Place;
}

/** How the neighbours take their photos. */
const views = {
  front: { height: 125, at: { size: 76, x: 50, foot: 99 } },
  beside: { height: 125, at: { size: 62, x: 38, foot: 97 }, beside: { size: 32, x: 80, foot: 108 } },
  near: { height: 125, at: { size: 76, x: 50, foot: 99 }, camera: [11, 26, 65] },
  far: { height: 125, at: { size: 57, x: 56, foot: 94 } },
  turned: { height: 125, at: { size: 72, x: 48, foot: 100, turn: 7 } },
  face: { height: 100, at: { size: 84, x: 50, foot: 101 } },
  icon: { height: 100, at: { size: 72, x: 50, foot: 86 } },
} satisfies Record<string, View>;

export type ViewName = keyof typeof views;

/** A sample photo's name says all that it shows: one thing, or one with another beside it. */
export const photoName = (view: ViewName, room: number, things: string[], isLying = false) =>
  `${view}-${isLying ? 'cloth' : 'room'}${room % roomCount}_${things.map(thingName).join('_')}.jpg`;

export function readPhotoName(name: string): Scene | undefined {
  const [, viewName = '', ground, room, names = ''] =
    /^([a-z]+)-(room|cloth)(\d)_([0-9a-fgh_-]+)\.jpg$/.exec(name) ?? [];
  if (!Object.hasOwn(views, viewName) || Number(room) >= roomCount) return undefined;
  const { height, camera, at, beside }: View = views[viewName as ViewName];
  const places = beside ? [at, beside] : [at];
  const things = names.split('_');
  if (things.length > places.length || !things.every(canDraw)) return undefined;
  return {
    height,
    camera,
    room: Number(room),
    ground: height === 100 ? 'wall' : (ground as 'room' | 'cloth'),
    things: things.map((thing, index) => ({ name: thing, place: places[index]! })),
  };
}

/** Draws the sample picture of this name; nothing when there is none. */
export function draw(name: string, width: number): Promise<Sharp> | undefined {
  const banner = banners.get(name);
  const scene = readPhotoName(name);
  return banner ? drawBanner(banner, width) : scene && drawScene(scene, width);
}
