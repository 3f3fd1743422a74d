import { AppColors } from '../../src/theme/colors';

import { box, circle, DARK, type Glyph, glyph, GOLD, ICON_SIZE, label, svg } from './svg';

/** A band across the top left corner of an item's image. */
export const ribbon = (text: string, color: string) =>
  svg(
    210,
    210,
    `<path d="M0 112L112 0h86L0 198z" fill="${color}"/>`,
    `<g transform="rotate(-45 77 77)">${label(text, 77, 87, 28, 'white')}</g>`,
  );

/** A bookmark that hangs over the edge of an item's image. */
export const hangingTag = (name: Glyph, color: string) =>
  svg(
    96,
    120,
    `<path d="M0 8a8 8 0 0 1 8-8h80a8 8 0 0 1 8 8v112L48 98L0 120z" fill="${color}"/>`,
    glyph(name, { color: 'white', size: 68, x: 14, y: 14 }),
  );

export const disc = (name: Glyph, color: string, symbol = 'white', size = 60) =>
  svg(
    ICON_SIZE,
    ICON_SIZE,
    circle(48, 48, 46, color),
    glyph(name, { color: symbol, size, x: 48 - size / 2, y: 48 - size / 2 }),
  );

/** A pin for the map. */
export const pin = (name: Glyph, color: string) =>
  svg(
    ICON_SIZE,
    ICON_SIZE,
    `<g stroke="white" stroke-width="3" fill="${color}">`,
    '<path d="M48 94C40 82 16 58 16 35a32 32 0 0 1 64 0c0 23-24 47-32 59z"/></g>',
    circle(48, 35, 22, 'white'),
    glyph(name, { color, size: 32, x: 32, y: 19 }),
  );

/** A glyph with a smaller one cut into its lower right corner. */
export const withBadge = (base: Glyph, badge: Glyph) =>
  svg(
    ICON_SIZE,
    ICON_SIZE,
    '<mask id="rest"><rect width="96" height="96" fill="white"/><circle cx="72" cy="70" r="25" fill="black"/></mask>',
    `<g mask="url(#rest)">${glyph(base, { size: 92, x: -2, y: -4 })}</g>`,
    glyph(badge, { size: 48, x: 48, y: 46 }),
  );

/** A slightly rotated rubber stamp. */
export const stamp = (lines: string[], color: string) =>
  svg(
    300,
    300,
    `<g transform="rotate(-16 150 150)" fill="none" stroke="${color}">`,
    '<circle cx="150" cy="150" r="136" stroke-width="10"/><circle cx="150" cy="150" r="120" stroke-width="4"/></g>',
    `<g transform="rotate(-16 150 150)">`,
    ...lines.map((line, index) => label(line, 150, 164 + (index - (lines.length - 1) / 2) * 48, 40, color)),
    '</g>',
  );

/** The torn edge of a paper receipt: white teeth that reach up into the colour above. */
export const tornEdge = () => svg(864, 24, `<path d="M0 24${'l12-22l12 22'.repeat(36)}z" fill="white"/>`);

export const dots = (color: string, isVertical = false) => {
  const [width, height, line] = isVertical ? [6, 96, 'M3 3V93'] : [720, 6, 'M3 3H717'];
  const dash = 'stroke-width="5" stroke-linecap="round" stroke-dasharray="0.1 12"';
  return svg(width, height, `<path d="${line}" stroke="${color}" ${dash}/>`);
};

export const placeholder = (size: number, drawing: string) =>
  svg(size, size, box(0, 0, size, size, 0, AppColors.tertiary_grey_3), drawing);

/** The wreath around an auction's highest bidder; its centre is left for the avatar. */
export const wreath = () => {
  const leaves = Array.from({ length: 14 }, (_, index) => {
    const side = index < 7 ? 1 : -1;
    const angle = side * (38 + (index % 7) * 20);
    const rotation = `rotate(${angle} 98 92) rotate(${side * 50} 98 22)`;
    return `<ellipse cx="98" cy="22" rx="8" ry="17" fill="${AppColors.primary_yellow}" transform="${rotation}"/>`;
  }).join('');
  return svg(
    196,
    184,
    leaves,
    circle(98, 92, 54, AppColors.primary_yellow),
    circle(98, 92, 48, 'white'),
    glyph('mdi:crown', { color: GOLD, size: 44, x: 76, y: 0 }),
  );
};

export const ring = (color: string = DARK) =>
  svg(ICON_SIZE, ICON_SIZE, `<circle cx="48" cy="48" r="43" fill="none" stroke="${color}" stroke-width="6"/>`);
