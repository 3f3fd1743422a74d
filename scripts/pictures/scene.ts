import { AppColors } from '../../src/theme/colors';

import { circle, emoji, svg } from './svg';

const backdrops = {
  yellow: [AppColors.secondary_yellow, AppColors.primary_yellow],
  green: [AppColors.secondary_green, AppColors.primary_green],
  pink: [AppColors.secondary_pink, AppColors.primary_pink],
} as const;

export type Backdrop = keyof typeof backdrops;

const SPARKS = [
  [0.07, 0.3, 'yellow'],
  [0.2, 0.07, 'green'],
  [0.84, 0.08, 'pink'],
  [0.95, 0.42, 'yellow'],
  [0.05, 0.72, 'pink'],
  [0.93, 0.8, 'green'],
] as const;

/** SVG markup, or an emoji with its centre, size and optional rotation. */
export type SceneElement = string | Readonly<Parameters<typeof emoji>>;

export const drawElement = (element: SceneElement) => (typeof element === 'string' ? element : emoji(...element));

/** Draws elements on a soft colour blob, the shared style of all illustrations. */
export function scene(width: number, height: number, backdrop: Backdrop, ...elements: SceneElement[]) {
  const [pale] = backdrops[backdrop];
  const [w, h] = [width / 100, height / 100];
  const patch =
    `<path fill="${pale}" d="M${8 * w} ${52 * h}C${2 * w} ${24 * h} ${26 * w} ${2 * h} ${50 * w} ${6 * h}` +
    `S${98 * w} ${14 * h} ${95 * w} ${48 * h}S${78 * w} ${96 * h} ${52 * w} ${94 * h}` +
    `S${14 * w} ${84 * h} ${8 * w} ${52 * h}z"/>`;
  const sparks = SPARKS.map(([x, y, color], index) =>
    circle(x * width, y * height, 5 + (index % 3) * 2, backdrops[color][1]),
  );
  return svg(width, height, patch, ...sparks, ...elements.map(drawElement));
}
