import { existsSync } from 'node:fs';
import { dirname, join } from 'node:path';

import type { Sharp } from 'sharp';

import { loadSharp } from './loadSharp';

export interface Place {
  /** The length of the object's longer side; every scene is 100 units wide. */
  size: number;
  /** The object's horizontal centre; `bottom` is its lower edge. */
  x: number;
  bottom: number;
  rotation?: number;
}

export interface Scene {
  height: number;
  room: number;
  /** Objects stand in a room, lie on a cloth seen from above, or appear against a plain wall. */
  ground: 'room' | 'cloth' | 'wall';
  emojis: { name: string; place: Place }[];
  /** An optional crop: left, top, width. */
  camera?: [number, number, number];
}

/** One palette per room: wall, lit wall, floor, far edge of the floor. */
const rooms = [
  ['#e6dccd', '#faf5ec', '#cbab87', '#b48f67'],
  ['#c6d6c6', '#ebf3e8', '#d8c3a5', '#c0a682'],
  ['#c0d2e0', '#ecf4f9', '#e0d8cb', '#c6baa9'],
  ['#eaccbf', '#fcede6', '#c99f83', '#b18465'],
  ['#e4d6b5', '#fbf5e1', '#a98262', '#8e6a4a'],
  ['#d2cee0', '#f3f1f9', '#cfc8c0', '#b3aaa0'],
  ['#efd9a5', '#fdf5dc', '#d3b48a', '#b99669'],
  ['#bad7d2', '#e8f6f2', '#bf9b78', '#a07d5b'],
];

export const roomCount = rooms.length;

const assets = join(dirname(require.resolve('@lobehub/fluent-emoji-3d/package.json')), 'assets');
const assetOf = (name: string) => join(assets, `${name.split('h')[0]}.webp`);

/**
 * An emoji may have a colour suffix: a hue rotation in degrees, or "g" for grey. So "🛵" is a red scooter, "🛵225" a
 * blue one and "🛵g" a grey one.
 */
export function emojiAssetName(emoji: string): string {
  const [, character = '', tint] = /^(\D+?)(\d+|g)?$/u.exec(emoji) ?? [];
  const codePoints = Array.from(character, part => part.codePointAt(0)!.toString(16).padStart(4, '0'));
  return codePoints.join('-') + (tint ? `h${tint}` : '');
}

export const canDraw = (name: string) => /^[0-9a-f-]+(h(\d{1,3}|g))?$/.test(name) && existsSync(assetOf(name));

interface CutOut {
  /** The image as a data URL. */
  href: string;
  /** A low-resolution copy for drawing shadows. */
  outline: string;
  width: number;
  height: number;
}

const cutOuts = new Map<string, Promise<CutOut>>();

/** The bounding box of the opaque pixels; sharp's own trim is ten times slower. */
function boundsOf(pixels: Buffer, width: number, height: number) {
  let [left, right, top, bottom] = [width, 0, height, 0];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (pixels[(y * width + x) * 4 + 3]! > 10) {
        left = Math.min(left, x);
        right = Math.max(right, x + 1);
        top = Math.min(top, y);
        bottom = y + 1;
      }
    }
  }
  return { left, top, width: right - left, height: bottom - top };
}

async function cutOut(name: string): Promise<CutOut> {
  const sharp = loadSharp();
  const [, tint] = name.split('h');
  const { data, info } = await sharp(assetOf(name)).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const { width, height } = info;
  const bounds = boundsOf(data, width, height);
  const picture = sharp(data, { raw: { width, height, channels: 4 } }).extract(bounds);
  if (tint) picture.modulate(tint === 'g' ? { saturation: 0.12 } : { hue: Number(tint) });
  const [href, outline] = await Promise.all(
    [picture.clone(), picture.clone().resize(64)].map(async each => {
      const bytes = await each.png({ compressionLevel: 1 }).toBuffer();
      return `data:image/png;base64,${bytes.toString('base64')}`;
    }),
  );
  return { href: href!, outline: outline!, width: bounds.width, height: bounds.height };
}

/** An emoji without its transparent margins. */
export function loadCutOut(name: string) {
  if (!cutOuts.has(name)) cutOuts.set(name, cutOut(name));
  return cutOuts.get(name)!;
}

/** Returns the SVG for a positioned object and for its shadow. */
function placeObject(cut: CutOut, { size, x, bottom, rotation = 0 }: Place, isLying: boolean) {
  const scale = size / Math.max(cut.width, cut.height);
  const [width, height] = [cut.width * scale, cut.height * scale];
  const draw = (href: string, at: [number, number], scaleY = 1) =>
    `<image href="${href}" width="${width}" height="${height}" preserveAspectRatio="none" transform="translate(${at})
      scale(1 ${scaleY}) rotate(${isLying ? rotation : 0}) translate(${-width / 2} ${-height / 2})"/>`;
  // A lying object is centred in the image; a standing one rests on the floor.
  const centerY = isLying ? bottom - 37 : bottom - height / 2;
  const shadow = (filter: string, at: [number, number], scaleY?: number) =>
    `<g filter="url(#${filter})">${draw(cut.outline, at, scaleY)}</g>`;
  return {
    emoji: draw(cut.href, [x, centerY]),
    shadow: isLying
      ? shadow('touch', [x + 0.6, centerY + 0.9]) + shadow('cast', [x + 2, centerY + 3.6])
      : shadow('cast', [x - 3, bottom - height * 0.02], 0.2) + shadow('touch', [x, bottom - height * 0.007], 0.07),
  };
}

/** The background SVG, with window light on the wall or the cloth. */
function background({ room, ground, height }: Scene) {
  const [wall, lit, floor, edge] = rooms[room]!;
  const horizon = height * 0.59;
  const panes = 'M54-4 78-4 52 80 26 80ZM84-4 106-4 82 80 58 80Z';
  const sun = `<path d="${panes}" fill="#fff" opacity=".3" filter="url(#soft)"/>`;
  const surface = {
    wall: '',
    cloth: `<path d="M-9 140V104Q40 84 109 52V140Z" fill="${floor}" opacity=".55"/>${sun}`,
    room: `${sun}<rect y="${horizon}" width="100" height="${height - horizon}" fill="url(#floor)"/>`,
  }[ground];
  const shadow = (id: string, soft: number, dark: number) =>
    `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%">
      <feColorMatrix values="0 0 0 0 .2 0 0 0 0 .13 0 0 0 0 .08 0 0 0 ${dark} 0"/>
      <feGaussianBlur stdDeviation="${soft}"/></filter>`;
  return `<defs>
    <radialGradient id="wall" cx=".62" cy=".28" r=".9">
      <stop stop-color="${lit}"/><stop offset="1" stop-color="${wall}"/></radialGradient>
    <linearGradient id="floor" x2="0" y2="1">
      <stop stop-color="${edge}"/><stop offset=".35" stop-color="${floor}"/></linearGradient>
    <filter id="soft"><feGaussianBlur stdDeviation="1.4"/></filter>
    ${shadow('cast', 2.2, 0.4)}${shadow('touch', 0.7, 0.45)}</defs>
    <rect width="100" height="${height}" fill="url(#wall)"/>${surface}`;
}

const BACKGROUND_WIDTH_PX = 200;

/** Draws a scene, `width` pixels wide. */
export async function drawScene(scene: Scene, width: number): Promise<Sharp> {
  const sharp = loadSharp();
  const [left, top, cropWidth] = scene.camera ?? [0, 0, 100];
  const ratio = scene.height / 100;
  const height = Math.round(width * ratio);
  const renderSvg = (content: string, pixels: number) =>
    sharp(
      Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="${left} ${top} ${cropWidth} ${cropWidth * ratio}"
        width="${pixels}" height="${Math.round(pixels * ratio)}">${content}</svg>`),
      { unlimited: true },
    );
  const objects = await Promise.all(
    scene.emojis.map(async ({ name, place }) => placeObject(await loadCutOut(name), place, scene.ground === 'cloth')),
  );
  // The background and shadows are blurry, so rendering them small and scaling up looks the same and is ten times
  // faster.
  const backdropSvg = background(scene) + objects.map(({ shadow }) => shadow).join('');
  const emojisSvg = objects.map(({ emoji }) => emoji).join('');
  const [backdrop, emojis] = await Promise.all([
    renderSvg(backdropSvg, BACKGROUND_WIDTH_PX).removeAlpha().raw().toBuffer({ resolveWithObject: true }),
    renderSvg(emojisSvg, width).raw().toBuffer(),
  ]);
  const { width: backdropWidth, height: backdropHeight } = backdrop.info;
  const picture = await sharp(backdrop.data, { raw: { width: backdropWidth, height: backdropHeight, channels: 3 } })
    .resize(width, height, { fit: 'fill', kernel: 'linear' })
    .composite([{ input: emojis, raw: { width, height, channels: 4 } }])
    .removeAlpha()
    .raw()
    .toBuffer();
  return sharp(picture, { raw: { width, height, channels: 3 } });
}
