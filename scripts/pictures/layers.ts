import { type Dye, SHADOW_MARGIN } from './inlineEmojis';
import { box } from './svg';

export const SCENE_SIZE = 400;

const SHADE = '#6b4a12';

/** Keyframes as offsets from the still image. The first and last keyframes are implicit and have no offset. */
export type Track = [second: number, offset: number][];

interface Moves {
  x?: Track;
  y?: Track;
  /** In degrees. */
  rotation?: Track;
  /** In per cent. */
  grow?: Track;
}

export interface Layer {
  /** SVG markup drawn around (0, 0), the origin for rotation and scaling. */
  art: string;
  /** The markup's bounding box: left, top, width, height. */
  frame: [number, number, number, number];
  x: number;
  y: number;
  rotation?: number;
  moves?: Moves;
}

interface LayerOptions {
  rotation?: number;
  /** Mirrors it horizontally. */
  flip?: boolean;
  dye?: Dye;
  moves?: Moves;
}

/** An emoji with a soft shadow, centred on x, y by default. */
export function emojiLayer(
  character: string,
  x: number,
  y: number,
  size: number,
  { flip, dye, ...options }: LayerOptions = {},
  anchorY = 0.5,
): Layer {
  const code = [...character].map(part => part.codePointAt(0)!.toString(16)).join('-');
  const [left, top] = [-size / 2, -size * anchorY];
  const margin = (size * SHADOW_MARGIN) / (1 - 2 * SHADOW_MARGIN);
  const fullSize = size + 2 * margin;
  const art =
    `<g${flip ? ' transform="scale(-1 1)"' : ''}><image href="emoji:${code}~shadow" x="${left - margin}" ` +
    `y="${top - margin + 4}" width="${fullSize}" height="${fullSize}"/><image href="emoji:${code}${dye ? `~${dye}` : ''}" ` +
    `x="${left}" y="${top}" width="${size}" height="${size}"/></g>`;
  return { art, frame: [left - margin, top - margin, fullSize, fullSize + 4], x, y, ...options };
}

/** An emoji with its bottom edge at x, y. */
export const standing = (character: string, x: number, y: number, size: number, options?: LayerOptions) =>
  emojiLayer(character, x, y, size, options, 1);

export const layerSvg = ({ art, x, y, rotation = 0 }: Layer) =>
  `<g transform="translate(${x} ${y}) rotate(${rotation})">${art}</g>`;

/** Merges parts that aren't animated into one layer. */
export const staticLayer = (...parts: (string | Layer)[]): Layer => ({
  art: parts.map(part => (typeof part === 'string' ? part : layerSvg(part))).join(''),
  frame: [0, 0, SCENE_SIZE, SCENE_SIZE],
  x: 0,
  y: 0,
});

export const gradient = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/>` +
  '</linearGradient>';

export const softShadow = (x: number, y: number, width: number, height: number, radius: number) =>
  Array.from({ length: 6 }, (_, step) => {
    const spread = step * 1.8 - 2;
    const [left, top] = [x - spread, y + 4 - spread];
    return box(left, top, width + 2 * spread, height + 2 * spread, radius + spread, SHADE, 'opacity=".05"');
  }).join('');

/** White and coloured stripes under a board. */
export function awning(x: number, y: number, width: number, count: number, color: string) {
  const stripe = width / count;
  const stripes = Array.from({ length: count }, (_, index) => {
    const [left, top, radius] = [x + index * stripe, y, stripe / 2];
    const path = `M${left} ${top}h${stripe}v${stripe * 0.75}a${radius} ${radius} 0 0 1-${stripe} 0z`;
    const shadows = [2, 4, 6].map(
      offsetY => `<path d="${path}" fill="${SHADE}" opacity=".07" transform="translate(0 ${offsetY})"/>`,
    );
    return [shadows.join(''), `<path d="${path}" fill="${index % 2 ? 'white' : color}"/>`] as const;
  });
  return (
    `<defs>${gradient('board', '#fff', '#f6e7bc')}<linearGradient id="fold" x2="0" y2="1"><stop stop-color="${SHADE}" ` +
    `stop-opacity=".3"/><stop offset="1" stop-color="${SHADE}" stop-opacity="0"/></linearGradient></defs>` +
    stripes.map(([shadow]) => shadow).join('') +
    stripes.map(([, cloth]) => cloth).join('') +
    box(x, y, width, 14, 0, 'url(#fold)') +
    box(x - 8, y - 10, width + 16, 14, 7, 'url(#board)')
  );
}

/** A soft shadow on the grass. */
export const groundShadow = (x: number, y: number, width: number) =>
  `<ellipse cx="${x + 5}" cy="${y - 1}" rx="${width * 0.6}" ry="${width * 0.12}" fill="url(#ground)"/>`;

/** The round landscape backdrop with its distant objects; its lower edge is hidden behind the table. */
export const landscape = (...far: Layer[]) =>
  `<defs>${gradient('sky', '#ffe05a', '#fff0b4')}${gradient('far', '#b9efd0', '#8fe0b8')}` +
  gradient('near', '#7addb0', '#35cb94') +
  '<radialGradient id="ground"><stop stop-color="#12583f" stop-opacity=".45"/>' +
  '<stop offset="1" stop-color="#12583f" stop-opacity="0"/></radialGradient>' +
  '<clipPath id="round"><path d="M117 360A184 184 0 1 1 283 360z"/></clipPath></defs><g clip-path="url(#round)">' +
  '<rect width="400" height="400" fill="url(#sky)"/><path d="M0 252Q70 186 160 216T400 204V400H0z" fill="url(#far)"/>' +
  '<path d="M0 308Q120 238 236 270T400 260V400H0z" fill="url(#near)"/>' +
  `${far.map(({ x, y, frame }) => groundShadow(x, y, frame[2] * 0.7)).join('')}</g>${far.map(layerSvg).join('')}`;

export const dottedPath = (path: string) =>
  `<path d="${path}" fill="none" stroke="white" stroke-width="5" stroke-linecap="round" stroke-dasharray="0.1 12"/>`;
