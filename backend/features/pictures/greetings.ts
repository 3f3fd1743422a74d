/*
 * Builds the greeting pictures from SVG markup, emoji stickers and an optional text. Each entry of
 * drawings is plain data on a canvas 100 units wide, and drawer turns it into a function that
 * takes a width in pixels. Nothing is rendered until such a function is called: it loads the
 * stickers, renders them together with the markup, and then lays the text on top. The exported map
 * leads from a file name to its function.
 */
import type { Sharp } from 'sharp';

import { loadSharp } from './loadSharp';
import { emojiAssetName, loadCutOut } from './scene';
import { drawText } from './text';

/** An emoji's centre, the length of its longer side and its rotation, in a picture that is 100 units wide. */
type Sticker = [emoji: string, x: number, y: number, size: number, rotation?: number];

/**
 * All measures are in hundredths of the width, so a height of 138 gives a picture 1.38 times as
 * tall as it is wide. The stickers are painted after the markup in list order, so a later one
 * covers an earlier one.
 */
interface Drawing {
  height: number;
  svg: string;
  stickers?: Sticker[];
  /** A centred text in a box given by its vertical centre, its width and its height. */
  text?: { text: string; color: string; y: number; width: number; height: number };
}

async function placeSticker([emoji, x, y, size, rotation = 0]: Sticker): Promise<string> {
  const { href, width, height } = await loadCutOut(emojiAssetName(emoji));
  // The longer side gets the wanted size and the proportions stay: a cut-out of 120 by 80 with
  // size 15 is scaled by 0.125 to 15 by 10.
  const scale = size / Math.max(width, height);
  const [w, h] = [width * scale, height * scale];
  // Centred on the origin, because the group's rotation is applied before its translation; the
  // sticker thus turns about its own centre and not about a corner.
  const image = `<image href="${href}" x="${-w / 2}" y="${-h / 2}" width="${w}" height="${h}"/>`;
  return `<g transform="translate(${x} ${y}) rotate(${rotation})">${image}</g>`;
}

const drawer =
  ({ height, svg, stickers = [], text }: Drawing) =>
  async (width: number): Promise<Sharp> => {
    // Loaded on drawing, so that building the map of drawers at import doesn't load sharp.
    const sharp = loadSharp();
    const toPx = (units: number) => Math.round((units * width) / 100);
    // The results keep the order of the list whichever cut-out loads first, so overlapping
    // stickers stack the same way each time.
    const images = await Promise.all(stickers.map(placeSticker));
    // The stickers are part of the markup through their href, and the unlimited option lifts the
    // parser's size limits for a large SVG.
    const picture = sharp(
      Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 ${height}" width="${width}"
        height="${toPx(height)}">${svg}${images.join('')}</svg>`),
      { unlimited: true },
    );
    if (!text) return picture;
    const box = { width: toPx(text.width), height: toPx(text.height) };
    const input = await drawText(text.text, { ...box, color: text.color, align: 'centre' });
    // The text is centred by its real size, which can differ from that of its box. On a card 480
    // pixels wide the text's centre is at 245; an image of 200 by 18 would be placed at left 140
    // and top 236.
    const { width: textWidth, height: textHeight } = await sharp(input).metadata();
    const left = Math.round((width - textWidth) / 2);
    return picture.composite([{ input, left, top: Math.round(toPx(text.y) - textHeight / 2) }]);
  };

const CREAM = '#FFFAEC';
const GOLD = '#E9B949';
const RED = '#B3261E';

/**
 * Leaves a margin under the paper, which ends at 133.5, and its shadow, which ends at 135. The
 * card's markup has fixed coordinates, so changing this height alone doesn't stretch it.
 */
const CARD_HEIGHT = 138;

/** A card whose lower half is free for the greeting, the sender and the share button. */
const card = (color: string, dark: string, title: string, stickers: Sticker[]): Drawing => ({
  height: CARD_HEIGHT,
  svg: `<defs><linearGradient id="paper" x2="0" y2="1"><stop stop-color="${color}"/><stop offset="1" stop-color="${dark}"/>
      </linearGradient></defs>
    <rect x="15" y="4" width="70" height="131" rx="7" fill="#5b0f0a" opacity=".22"/>
    <rect x="15" y="2.5" width="70" height="131" rx="7" fill="url(#paper)"/>
    <rect x="17" y="4.5" width="66" height="127" rx="5.5" fill="none" stroke="${GOLD}" stroke-width=".5"/>
    <circle cx="50" cy="26" r="23" fill="#fff" opacity=".14"/><circle cx="50" cy="26" r="17" fill="#fff" opacity=".16"/>
    <path d="M21 61Q21 41 50 41T79 61V122q0 5.500-5.500 5.500H26.500Q21 127.500 21 122Z" fill="${CREAM}"/>
    <path d="M22.500 61.500Q22.500 42.500 50 42.500T77.500 61.500V121.500q0 4.500-4.500 4.500H27Q22.500 126 22.500 121.500Z" fill="none"
      stroke="${GOLD}" stroke-width=".4"/>`,
  stickers,
  text: { text: title, color: RED, y: 51, width: 44, height: 4 },
});

/**
 * The radius of 48 plus half the stroke of 4 makes 50, so the ring just touches the picture's
 * edges without being cut off.
 */
const ROUND_BUTTON = `<circle cx="50" cy="50" r="48" fill="${CREAM}" stroke="${GOLD}" stroke-width="4"/>`;
/**
 * An icon brings only its paths; the colour, the line width and the lack of a fill come from the
 * group. The round line caps also turn a tiny stroke into a dot, as under the question mark.
 */
const roundButton = (icon: string): Drawing => ({
  height: 100,
  svg: `${ROUND_BUTTON}<g fill="none" stroke="${RED}" stroke-width="8" stroke-linecap="round" stroke-linejoin="round">
    ${icon}</g>`,
});

/**
 * The positions come from the index and not from chance, so the background looks the same on every
 * run. Petal 3, for example, has x = 111 % 100 = 11 and y = 159. The factors 37 and 53 share no
 * divisor with 100 and 180, so no two of the 26 petals have the same x or the same y.
 */
const petals = Array.from({ length: 26 }, (_, index) => {
  const [x, y] = [(index * 37) % 100, (index * 53) % 180];
  return `<ellipse cx="${x}" cy="${y}" rx="${1 + (index % 3) * 0.5}" ry="${0.6 + (index % 2) * 0.3}" fill="#FFD9C9"
    opacity="${0.25 + (index % 4) * 0.1}" transform="rotate(${index * 40} ${x} ${y})"/>`;
}).join('');

/**
 * The extension in a key decides how the picture routes encode the result. A .png keeps the areas
 * that nothing covers transparent, while the .jpg background fills its whole canvas.
 */
const drawings: Record<string, Drawing> = {
  'greeting-background.jpg': {
    height: 180,
    svg: `<defs><radialGradient id="glow" cx=".5" cy=".25" r=".9"><stop stop-color="#F0705F"/>
        <stop offset=".55" stop-color="#D23B33"/><stop offset="1" stop-color="#A31F1B"/></radialGradient></defs>
      <rect width="100" height="180" fill="url(#glow)"/>${petals}`,
  },
  'greeting-card-1.png': card('#EF5B4E', '#C22A25', 'Chúc mừng năm mới', [
    ['🏮', 27, 17, 15, -6],
    ['🏮', 73, 17, 15, 6],
    ['🧧', 50, 25, 27],
    ['🌸', 33, 36, 10, 12],
    ['🌸', 67, 36, 10, -12],
  ]),
  'greeting-card-2.png': card('#FFC94A', '#EE9A1E', 'Xuân an vui', [
    ['🌻', 28, 18, 14, -10],
    ['🌻', 72, 18, 14, 10],
    ['🍊', 50, 24, 25],
    ['🌿', 34, 35, 12, -30],
    ['🌿', 66, 35, 12, 30],
  ]),
  'greeting-card-3.png': card('#F48FB1', '#D95C86', 'Tết sum vầy', [
    ['🌸', 28, 18, 14, -10],
    ['🌸', 72, 18, 14, 10],
    ['🏡', 50, 23, 27],
    ['🎊', 33, 36, 11],
    ['🎊', 67, 36, 11],
  ]),
  'greeting-hint.png': { height: 141, svg: '', stickers: [['✍🏻', 50, 70, 96]] },
  'greeting-choice-1.png': { height: 100, svg: '', stickers: [['🧧', 50, 50, 62]] },
  'greeting-choice-2.png': { height: 100, svg: '', stickers: [['🍊', 50, 50, 62]] },
  'greeting-choice-3.png': { height: 100, svg: '', stickers: [['🏡', 50, 50, 62]] },
  'greeting-share.png': {
    height: 34,
    svg: `<rect x="1" y="2.500" width="98" height="31" rx="15.500" fill="#7d1712"/>
      <rect x="1" y="1" width="98" height="30" rx="15" fill="${RED}" stroke="${GOLD}" stroke-width="1.500"/>`,
    text: { text: 'Chia sẻ nhận quà', color: '#FFF6D8', y: 16, width: 80, height: 11 },
  },
  'greeting-back.png': roundButton('<path d="M73 50H28M46 30 27 50l19 20"/>'),
  'greeting-close.png': roundButton('<path d="M33 33 67 67M67 33 33 67"/>'),
  'greeting-help.png': roundButton('<path d="M37 40q0-14 13-14t13 12q0 8-8 12-5 3-5 9M50 74v.1"/>'),
  'greeting-footer.png': {
    height: 30,
    svg: `<path d="M0 12Q25-2 50 8T100 6V30H0Z" fill="#F3C65A"/><path d="M0 17Q28 4 55 13T100 12V30H0Z" fill="#FFE3A0"/>
      <path d="M0 21Q30 12 60 18T100 17V30H0Z" fill="#FFF1C2"/>`,
    stickers: [
      ['🌸', 6, 10, 7, -15],
      ['🌻', 94, 8, 7, 15],
    ],
  },
  'greeting-event.png': {
    height: 118,
    svg: `<circle cx="50" cy="59" r="41" fill="#F9D58B"/><circle cx="50" cy="59" r="36.500" fill="${CREAM}"/>
      <circle cx="50" cy="59" r="34.500" fill="none" stroke="${GOLD}" stroke-width=".6" stroke-dasharray="2 1.500"/>`,
    stickers: [
      ['🏮', 17, 22, 20, -8],
      ['🏮', 83, 22, 20, 8],
      ['🌸', 33, 17, 13, -12],
      ['🌸', 67, 17, 13, 12],
      ['🌿', 9, 56, 15, -20],
      ['🌿', 91, 56, 15, 20],
      ['🌻', 17, 88, 15, -10],
      ['🌻', 83, 88, 15, 10],
      ['🍊', 33, 101, 15],
      ['🍊', 67, 101, 15],
      ['🧧', 50, 103, 23],
    ],
  },
};

/** The pictures of the greeting campaign, by file name. */
export const greetingPictures = new Map(Object.entries(drawings).map(([name, drawing]) => [name, drawer(drawing)]));
