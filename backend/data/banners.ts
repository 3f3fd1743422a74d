/*
 * Draws banners by putting words on a picture of a room with two things in it. A banner names one
 * of the shapes, which fixes the picture's height, the box for the words and the places of the
 * things. `drawBanner` draws the scene, renders the words as a separate transparent picture and
 * lays them over it.
 */
import { dirname, join } from 'node:path';

import type { Sharp } from 'sharp';

import { loadSharp } from './loadSharp';
import { drawScene, type Place, thingName } from './scene';

/**
 * The text boxes are in percent of the picture's width, vertical values too. At a width of 400,
 * the tile's words start 36 pixels from the left and 44 from the top.
 */
const shapes = {
  /** As large as an item's tile. */
  tile: {
    height: 150,
    text: { left: 9, top: 11, width: 82, height: 34 },
    places: [{ size: 66, x: 42, foot: 126 }, { size: 40, x: 76, foot: 136 }],
  },
  /** As wide as two tiles. */
  wide: {
    height: 57,
    text: { left: 5, top: 9, width: 43, height: 20 },
    places: [{ size: 33, x: 68, foot: 47 }, { size: 18, x: 89, foot: 52 }],
  },
  /** Above a list. */
  strip: {
    height: 36.6,
    text: { left: 5, top: 5, width: 46, height: 13 },
    places: [{ size: 25, x: 70, foot: 31 }, { size: 17, x: 88, foot: 34 }],
  },
} satisfies Record<string, { height: number; text: object; places: [Place, Place] }>;

interface Banner {
  shape: keyof typeof shapes;
  room: number;
  /**
   * Inserted into markup as it is, so `&` or `<` would have to be escaped. A line break starts a
   * new line.
   */
  text: string;
  /**
   * The first thing takes the shape's first place, the second thing the other.
   */
  things: [string, string];
}

/** Pictures with words on them, by name. */
export const banners = new Map<string, Banner>(Object.entries({
  'banner-work.jpg': { shape: 'wide', room: 1, text: 'Góc làm việc\ntại nhà', things: ['💻', '🪴'] },
  'banner-baby.jpg': { shape: 'tile', room: 6, text: 'Đồ cho bé\ndưới 200K', things: ['🧸', '🚂'] },
  'banner-bikes.jpg': { shape: 'wide', room: 2, text: 'Đạp xe\nquanh phố', things: ['🚲225', '🪖'] },
  'banner-books.jpg': { shape: 'tile', room: 7, text: 'Kệ sách\nhàng xóm', things: ['📚', '☕'] },
  'banner-kitchen.jpg': { shape: 'wide', room: 3, text: 'Bếp ấm\ngiá mềm', things: ['🫖', '🍳'] },
  'banner-shoes.jpg': { shape: 'tile', room: 0, text: 'Giày đẹp\nđi tiếp', things: ['👟', '👠'] },
  'banner-auction.jpg': { shape: 'strip', room: 4, text: 'Phiên đấu giá\ncuối tuần', things: ['🕰️', '🏺'] },
}));

const FONT = '800ExtraBold/Montserrat_800ExtraBold.ttf';

export async function drawBanner({ shape, room, text, things }: Banner, width: number): Promise<Sharp> {
  const sharp = loadSharp();
  const { height, text: box, places } = shapes[shape];
  const placed = things.map((thing, index) => ({ name: thingName(thing), place: places[index]! }));
  const scene = await drawScene({ height, room, ground: 'room', things: placed }, width);
  const part = (share: number) => Math.round((share * width) / 100);
  // Given both a width and a height, sharp picks the text size that fits the box. The colour of
  // the span needs `rgba`.
  const words = await sharp({
    text: {
      text: `<span foreground="#2b3a33">${text}</span>`,
      font: 'Montserrat ExtraBold',
      fontfile: join(dirname(require.resolve('@expo-google-fonts/montserrat/package.json')), FONT),
      rgba: true,
      width: part(box.width),
      height: part(box.height),
    },
  })
    .png()
    .toBuffer();
  // Returns a pipeline that isn't encoded yet; the caller chooses the format.
  return scene.composite([{ input: words, left: part(box.left), top: part(box.top) }]);
}
