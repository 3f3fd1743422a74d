import { type Dye, SHADOW_MARGIN } from './putEmojisIn';
import { box } from './svg';

/** Every scene is a square. */
export const SIDE = 400;

const SHADE = '#6b4a12';

/** What comes between beginning and end, where all is as in the still picture. */
export type Track = [second: number, difference: number][];

export interface Moves {
  x?: Track;
  y?: Track;
  /** In degrees. */
  turn?: Track;
  /** In per cent. */
  grow?: Track;
}

export interface Layer {
  /** Drawn around 0, 0, the point that it turns and grows around. */
  art: string;
  /** What the art takes up: left, top, width, height. */
  frame: [number, number, number, number];
  x: number;
  y: number;
  turn?: number;
  moves?: Moves;
}

interface Look {
  turn?: number;
  /** Looks the other way. */
  flip?: boolean;
  dye?: Dye;
  moves?: Moves;
}

/** A sign with its soft shadow, around its middle. */
export function thing(
  sign: string,
  x: number,
  y: number,
  size: number,
  { flip, dye, ...look }: Look = {},
  rise = 0.5,
): Layer {
  const code = [...sign].map(part => part.codePointAt(0)!.toString(16)).join('-');
  const [left, top] = [-size / 2, -size * rise];
  const margin = (size * SHADOW_MARGIN) / (1 - 2 * SHADOW_MARGIN);
  const whole = size + 2 * margin;
  const art =
    `<g${flip ? ' transform="scale(-1 1)"' : ''}><image href="emoji:${code}~shadow" x="${left - margin}" ` +
    `y="${top - margin + 4}" width="${whole}" height="${whole}"/><image href="emoji:${code}${dye ? `~${dye}` : ''}" ` +
    `x="${left}" y="${top}" width="${size}" height="${size}"/></g>`;
  return { art, frame: [left - margin, top - margin, whole, whole + 4], x, y, ...look };
}

/** A sign with its foot at x, y. */
export const standing = (sign: string, x: number, y: number, size: number, look?: Look) =>
  thing(sign, x, y, size, look, 1);

export const put = ({ art, x, y, turn = 0 }: Layer) => `<g transform="translate(${x} ${y}) rotate(${turn})">${art}</g>`;

/** What doesn't move, in one layer. */
export const still = (...parts: (string | Layer)[]): Layer => ({
  art: parts.map(part => (typeof part === 'string' ? part : put(part))).join(''),
  frame: [0, 0, SIDE, SIDE],
  x: 0,
  y: 0,
});

export const fade = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/>` +
  '</linearGradient>';

export const softShadow = (x: number, y: number, width: number, height: number, radius: number) =>
  Array.from({ length: 6 }, (_, step) => {
    const more = step * 1.8 - 2;
    const [left, top] = [x - more, y + 4 - more];
    return box(left, top, width + 2 * more, height + 2 * more, radius + more, SHADE, 'opacity=".05"');
  }).join('');

/** White and coloured stripes under a board. */
export function awning(x: number, y: number, width: number, count: number, color: string) {
  const stripe = width / count;
  const stripes = Array.from({ length: count }, (_, index) => {
    const [left, top, radius] = [x + index * stripe, y, stripe / 2];
    const path = `M${left} ${top}h${stripe}v${stripe * 0.75}a${radius} ${radius} 0 0 1-${stripe} 0z`;
    const shadows = [2, 4, 6].map(
      fall => `<path d="${path}" fill="${SHADE}" opacity=".07" transform="translate(0 ${fall})"/>`,
    );
    return [shadows.join(''), `<path d="${path}" fill="${index % 2 ? 'white' : color}"/>`] as const;
  });
  return (
    `<defs>${fade('board', '#fff', '#f6e7bc')}<linearGradient id="fold" x2="0" y2="1"><stop stop-color="${SHADE}" ` +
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

/** The round window onto the neighbourhood, with what stands far away in it; it ends behind the table's cloth. */
export const world = (...far: Layer[]) =>
  `<defs>${fade('sky', '#ffe05a', '#fff0b4')}${fade('far', '#b9efd0', '#8fe0b8')}` +
  fade('near', '#7addb0', '#35cb94') +
  '<radialGradient id="ground"><stop stop-color="#12583f" stop-opacity=".45"/>' +
  '<stop offset="1" stop-color="#12583f" stop-opacity="0"/></radialGradient>' +
  '<clipPath id="round"><path d="M117 360A184 184 0 1 1 283 360z"/></clipPath></defs><g clip-path="url(#round)">' +
  '<rect width="400" height="400" fill="url(#sky)"/><path d="M0 252Q70 186 160 216T400 204V400H0z" fill="url(#far)"/>' +
  '<path d="M0 308Q120 238 236 270T400 260V400H0z" fill="url(#near)"/>' +
  `${far.map(({ x, y, frame }) => groundShadow(x, y, frame[2] * 0.7)).join('')}</g>${far.map(put).join('')}`;

/** Dots of a way through the air. */
export const way = (path: string) =>
  `<path d="${path}" fill="none" stroke="white" stroke-width="5" stroke-linecap="round" stroke-dasharray="0.1 12"/>`;
