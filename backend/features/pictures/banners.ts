import { dirname, join } from 'node:path';

import type { Sharp } from 'sharp';

import { loadSharp } from './loadSharp';
import { drawScene, type Place, thingName } from './scene';

const shapes = {
  /** As large as an item's tile. */
  tile: {
    height: 150,
    text: { left: 9, top: 11, width: 82, height: 34 },
    places: [
      { size: 66, x: 42, foot: 126 },
      { size: 40, x: 76, foot: 136 },
    ],
  },
  /** As wide as two tiles. */
  wide: {
    height: 57,
    text: { left: 5, top: 9, width: 43, height: 20 },
    places: [
      { size: 33, x: 68, foot: 47 },
      { size: 18, x: 89, foot: 52 },
    ],
  },
  /** Above a list. */
  strip: {
    height: 36.6,
    text: { left: 5, top: 5, width: 46, height: 13 },
    places: [
      { size: 25, x: 67, foot: 30 },
      { size: 15, x: 88, foot: 29 },
    ],
  },
  /** Fills a phone's screen. */
  poster: {
    height: 150,
    text: { left: 10, top: 13, width: 80, height: 34 },
    places: [
      { size: 48, x: 43, foot: 122 },
      { size: 30, x: 69, foot: 132 },
    ],
  },
} satisfies Record<string, { height: number; text: object; places: [Place, Place] }>;

interface Banner {
  shape: keyof typeof shapes;
  room: number;
  text: string;
  things: [string, string];
}

/** Pictures with words on them, by name. */
export const banners = new Map<string, Banner>(
  Object.entries({
    'banner-work.jpg': { shape: 'wide', room: 1, text: 'Góc làm việc\ntại nhà', things: ['💻', '🪴'] },
    'banner-baby.jpg': { shape: 'tile', room: 6, text: 'Đồ cho bé\ndưới 200K', things: ['🧸', '🚂'] },
    'banner-bikes.jpg': { shape: 'wide', room: 2, text: 'Đạp xe\nquanh phố', things: ['🚲225', '🪖'] },
    'banner-books.jpg': { shape: 'tile', room: 7, text: 'Kệ sách\nhàng xóm', things: ['📚', '☕'] },
    'banner-kitchen.jpg': { shape: 'wide', room: 3, text: 'Bếp ấm\ngiá mềm', things: ['🫖', '🍳'] },
    'banner-shoes.jpg': { shape: 'tile', room: 0, text: 'Giày đẹp\nđi tiếp', things: ['👟', '👠'] },
    'banner-auction.jpg': { shape: 'strip', room: 4, text: 'Phiên đấu giá\ncuối tuần', things: ['🕰️', '🏺'] },
    'banner-declutter.jpg': { shape: 'strip', room: 1, text: 'Dọn nhà gọn,\nđăng bán 0 đồng', things: ['🛋️', '📦'] },
    'banner-favourites.jpg': { shape: 'strip', room: 3, text: 'Món bạn thích\nvẫn đang chờ', things: ['👜', '💝'] },
    'banner-cameras.jpg': { shape: 'strip', room: 2, text: 'Máy ảnh cũ,\nkỷ niệm mới', things: ['📷', '🎞️'] },
    'banner-sneakers.jpg': { shape: 'strip', room: 7, text: 'Giày chạy bộ\ngần nhà bạn', things: ['👟', '🏅'] },
    'poster-welcome.jpg': {
      shape: 'poster',
      room: 7,
      text: 'Chào hàng xóm!\nHôm nay bạn\nđang tìm gì?',
      things: ['🛍️', '🧸'],
    },
  }),
);

const FONT = '800ExtraBold/Montserrat_800ExtraBold.ttf';

/** A poster is a window in a wall of this colour: on a screen of the same it has no edges. */
export const POSTER_COLOR = '#FFF6D8';

const posterWall = (width: number, height: number) =>
  Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 150" width="${width}" height="${height}">
    <path d="M0 0H100V150H0ZM10 92a40 40 0 0 1 80 0v46q0 6-6 6H16q-6 0-6-6Z" fill="${POSTER_COLOR}" fill-rule="evenodd"/>
    </svg>`);

export async function drawBanner({ shape, room, text, things }: Banner, width: number): Promise<Sharp> {
  const sharp = loadSharp();
  const { height, text: box, places } = shapes[shape];
  const placed = things.map((thing, index) => ({ name: thingName(thing), place: places[index]! }));
  const scene = await drawScene({ height, room, ground: 'room', things: placed }, width);
  const part = (share: number) => Math.round((share * width) / 100);
  const words = await sharp({
    text: {
      text: `<span foreground="#2b3a33">${text}</span>`,
      font: 'Montserrat ExtraBold',
      fontfile: join(dirname(require.resolve('@expo-google-fonts/montserrat/package.json')), FONT),
      rgba: true,
      align: shape === 'poster' ? 'centre' : 'left',
      width: part(box.width),
      height: part(box.height),
    },
  })
    .png()
    .toBuffer();
  const wall = shape === 'poster' ? [{ input: posterWall(width, part(height)) }] : [];
  return scene.composite([...wall, { input: words, left: part(box.left), top: part(box.top) }]);
}
