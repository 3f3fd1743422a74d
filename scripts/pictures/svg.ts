import community from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json';
import material from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json';

import { AppColors, AppTheme } from '../../src/theme/colors';

export const DARK = AppColors.black;
export const GOLD = AppTheme.colors.yellow;
export const ICON_SIZE = 96;

export type Glyph = keyof typeof material | `mdi:${keyof typeof community}`;

const communityCodes: Record<string, number> = community;
const materialCodes: Record<string, number> = material;

export const svg = (width: number, height: number, ...parts: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">` +
  `${parts.join('')}</svg>`;

export const circle = (x: number, y: number, radius: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;

/** A rounded rectangle. */
export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  color: string,
  attributes = '',
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${color}" ${attributes}/>`;

/** An icon font glyph in a square with its top left corner at x, y. */
export function glyph(name: Glyph, { color = DARK as string, size = ICON_SIZE, x = 0, y = 0 } = {}) {
  const isCommunity = name.startsWith('mdi:');
  const code = isCommunity ? communityCodes[name.slice(4)] : materialCodes[name];
  // The baseline of the community font lies an eighth above the bottom of its square.
  const baseline = y + size * (isCommunity ? 7 / 8 : 1);
  const family = isCommunity ? 'Material Design Icons' : 'Material Icons';
  return `<text x="${x}" y="${baseline}" font-size="${size}" font-family="${family}" fill="${color}">&#${code};</text>`;
}

export const icon = (name: Glyph, color: string = DARK) => svg(ICON_SIZE, ICON_SIZE, glyph(name, { color }));

export const label = (text: string, x: number, y: number, size: number, color: string, anchor = 'middle') =>
  `<text x="${x}" y="${y}" font-size="${size}" font-family="Montserrat" font-weight="800" fill="${color}" ` +
  `text-anchor="${anchor}">${text}</text>`;

/** An emoji centred on x, y, as a link that `inlineEmojis` later replaces with the image. */
export const emoji = (character: string, x: number, y: number, size: number, rotation = 0) => {
  const code = [...character].map(part => part.codePointAt(0)?.toString(16)).join('-');
  return (
    `<image href="emoji:${code}" x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}" ` +
    `transform="rotate(${rotation} ${x} ${y})"/>`
  );
};

/** The logo: a shop with an awning and a price tag. Gaps between the parts keep it legible in a single tint. */
export function logoMark(size: number, awning: string = AppColors.primary_yellow, house: string = DARK, x = 0, y = 0) {
  const stripes = [18, 38, 58, 78].map(
    middle => `<path d="M${middle - 8.5} 13h17v26a8.5 8.5 0 0 1-17 0z" fill="${awning}"/>`,
  );
  const underAwning = 'M14 49.25A11 11 0 0 0 28 43.58A11 11 0 0 0 48 43.58A11 11 0 0 0 68 43.58A11 11 0 0 0 82 49.25';
  const tag = 'M37 67l9-9h11a2 2 0 0 1 2 2v11l-9 9q-2 2-4 0l-9-9q-2-2 0-4z';
  const hole = 'M53.5 66a2.5 2.5 0 1 0 0-5a2.5 2.5 0 0 0 0 5z';
  return (
    `<g transform="translate(${x} ${y}) scale(${size / 96})">${stripes.join('')}` +
    `<path fill="${house}" fill-rule="evenodd" d="${underAwning}V77a7 7 0 0 1-7 7H21a7 7 0 0 1-7-7z${tag}${hole}"/></g>`
  );
}
