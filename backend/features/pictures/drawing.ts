import type { Sharp } from 'sharp';

import { banners, drawBanner } from './banners';
import { greetingPictures } from './greetings';
import { canDraw, drawScene, emojiAssetName, type Place, roomCount, type Scene } from './scene';

interface View extends Pick<Scene, 'height' | 'camera'> {
  at: Place;
  /** The position of a second object, in front of the first. */
  beside?: Place;
}

/** The compositions used for sample photos. */
const views = {
  front: { height: 125, at: { size: 76, x: 50, bottom: 99 } },
  beside: { height: 125, at: { size: 62, x: 38, bottom: 97 }, beside: { size: 32, x: 80, bottom: 108 } },
  near: { height: 125, at: { size: 76, x: 50, bottom: 99 }, camera: [11, 26, 65] },
  far: { height: 125, at: { size: 57, x: 56, bottom: 94 } },
  turned: { height: 125, at: { size: 72, x: 48, bottom: 100, rotation: 7 } },
  face: { height: 100, at: { size: 84, x: 50, bottom: 101 } },
  icon: { height: 100, at: { size: 72, x: 50, bottom: 86 } },
} satisfies Record<string, View>;

export type ViewName = keyof typeof views;

/** A sample photo's file name encodes its whole scene: the view, the background and one or two emojis. */
export const photoName = (view: ViewName, room: number, emojis: string[], isLying = false) =>
  `${view}-${isLying ? 'cloth' : 'room'}${room % roomCount}_${emojis.map(emojiAssetName).join('_')}.jpg`;

export function parsePhotoName(name: string): Scene | undefined {
  const [, viewName = '', ground, room, names = ''] =
    /^([a-z]+)-(room|cloth)(\d)_([0-9a-fgh_-]+)\.jpg$/.exec(name) ?? [];
  if (!Object.hasOwn(views, viewName) || Number(room) >= roomCount) return undefined;
  const { height, camera, at, beside }: View = views[viewName as ViewName];
  const places = beside ? [at, beside] : [at];
  const emojis = names.split('_');
  if (emojis.length > places.length || !emojis.every(canDraw)) return undefined;
  return {
    height,
    camera,
    room: Number(room),
    ground: height === 100 ? 'wall' : (ground as 'room' | 'cloth'),
    emojis: emojis.map((thing, index) => ({ name: thing, place: places[index]! })),
  };
}

/** Draws the sample image with this name; undefined if the name is unknown. */
export function draw(name: string, width: number): Promise<Sharp> | undefined {
  const greetingPicture = greetingPictures.get(name);
  if (greetingPicture) return greetingPicture(width);
  const banner = banners.get(name);
  const scene = parsePhotoName(name);
  return banner ? drawBanner(banner, width) : scene && drawScene(scene, width);
}
