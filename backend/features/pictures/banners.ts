/*
 * Describes banners and posters by file name and draws them at a requested width. A banner names a
 * shape, which fixes the height, the text box and the places of its two emojis. To draw one, the
 * scene is rendered first, then the text is laid over it, with a frame in between for posters. The
 * height and the text box are percentages of the image's width, vertical measures included, so one
 * description serves all widths.
 */
import type { Sharp } from 'sharp';

import { drawScene, emojiAssetName, type Place } from './scene';
import { drawText } from './text';

/**
 * The satisfies clause checks each entry but keeps the literal keys, so a banner can name only a
 * shape that exists here. Each shape needs exactly two places, one for each emoji of a banner.
 */
const shapes = {
  /** The size of an item tile. */
  tile: {
    height: 150,
    text: { left: 9, top: 11, width: 82, height: 34 },
    places: [
      { size: 66, x: 42, bottom: 126 },
      { size: 40, x: 76, bottom: 136 },
    ],
  },
  /** As wide as two tiles. */
  wide: {
    height: 57,
    text: { left: 5, top: 9, width: 43, height: 20 },
    places: [
      { size: 33, x: 68, bottom: 47 },
      { size: 18, x: 89, bottom: 52 },
    ],
  },
  /** Above a list. */
  strip: {
    height: 36.6,
    text: { left: 5, top: 5, width: 46, height: 13 },
    places: [
      { size: 25, x: 67, bottom: 30 },
      { size: 15, x: 88, bottom: 29 },
    ],
  },
  /** Above the search results of a category. */
  ribbon: {
    height: 32.9,
    text: { left: 5, top: 5, width: 46, height: 13 },
    places: [
      { size: 24, x: 67, bottom: 28 },
      { size: 14, x: 88, bottom: 27 },
    ],
  },
  /** Fills a phone's screen. */
  poster: {
    height: 150,
    text: { left: 10, top: 13, width: 80, height: 34 },
    places: [
      { size: 48, x: 43, bottom: 122 },
      { size: 30, x: 69, bottom: 132 },
    ],
  },
} satisfies Record<string, { height: number; text: object; places: [Place, Place] }>;

interface Banner {
  shape: keyof typeof shapes;
  /**
   * Goes to drawScene as it is, without the wrap-around that photoName applies, so it should stay
   * below roomCount.
   */
  room: number;
  text: string;
  emojis: [string, string];
}

/** Images with a text overlay, by file name. */
export const banners = new Map<string, Banner>(
  Object.entries({
    'banner-work.jpg': { shape: 'wide', room: 1, text: 'Góc làm việc\ntại nhà', emojis: ['💻', '🪴'] },
    'banner-baby.jpg': { shape: 'tile', room: 6, text: 'Đồ cho bé\ndưới 200K', emojis: ['🧸', '🚂'] },
    'banner-bikes.jpg': { shape: 'wide', room: 2, text: 'Đạp xe\nquanh phố', emojis: ['🚲225', '🪖'] },
    'banner-books.jpg': { shape: 'tile', room: 7, text: 'Kệ sách\nhàng xóm', emojis: ['📚', '☕'] },
    'banner-kitchen.jpg': { shape: 'wide', room: 3, text: 'Bếp ấm\ngiá mềm', emojis: ['🫖', '🍳'] },
    'banner-shoes.jpg': { shape: 'tile', room: 0, text: 'Giày đẹp\nđi tiếp', emojis: ['👟', '👠'] },
    'banner-auction.jpg': { shape: 'strip', room: 4, text: 'Phiên đấu giá\ncuối tuần', emojis: ['🕰️', '🏺'] },
    'banner-bidding.jpg': { shape: 'wide', room: 4, text: 'Đấu giá\nmỗi ngày', emojis: ['🕰️', '🏺'] },
    'banner-declutter.jpg': { shape: 'strip', room: 1, text: 'Dọn nhà gọn,\nđăng bán 0 đồng', emojis: ['🛋️', '📦'] },
    'banner-favourites.jpg': { shape: 'strip', room: 3, text: 'Món bạn thích\nvẫn đang chờ', emojis: ['👜', '💝'] },
    'banner-groups.jpg': { shape: 'strip', room: 7, text: 'Lập hội cùng\nhàng xóm', emojis: ['🏡', '☕'] },
    'banner-greetings.jpg': { shape: 'strip', room: 6, text: 'Gửi thiệp Tết\ncho hàng xóm', emojis: ['🧧', '🌸'] },
    'banner-cameras.jpg': { shape: 'strip', room: 2, text: 'Máy ảnh cũ,\nkỷ niệm mới', emojis: ['📷', '🎞️'] },
    'banner-sneakers.jpg': { shape: 'ribbon', room: 7, text: 'Giày chạy bộ\ngần nhà bạn', emojis: ['👟', '🏅'] },
    'poster-auction.jpg': {
      shape: 'poster',
      room: 6,
      text: 'Rủ bạn bè\ncùng đấu giá\ntrên Morvani!',
      emojis: ['🏆', '🎉'],
    },
    'poster-welcome.jpg': {
      shape: 'poster',
      room: 7,
      text: 'Chào hàng xóm!\nHôm nay bạn\nđang tìm gì?',
      emojis: ['🛍️', '🧸'],
    },
  }),
);

/** The colour of a poster's frame, so that it blends into a screen with the same background. */
export const POSTER_COLOR = '#FFF6D8';

/**
 * The path contains the whole rectangle and an arched window inside it, and the evenodd rule
 * leaves the window unpainted so that the scene shows through. The window begins at y 52, just
 * below the poster's text box, which ends at 47. The 100 by 150 view box repeats the poster
 * shape's height, so the two must change together.
 */
const posterFrame = (width: number, height: number) =>
  Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 150" width="${width}" height="${height}">
    <path d="M0 0H100V150H0ZM10 92a40 40 0 0 1 80 0v46q0 6-6 6H16q-6 0-6-6Z" fill="${POSTER_COLOR}" fill-rule="evenodd"/>
    </svg>`);

export async function drawBanner({ shape, room, text, emojis }: Banner, width: number): Promise<Sharp> {
  const { height, text: box, places } = shapes[shape];
  const placed = emojis.map((thing, index) => ({ name: emojiAssetName(thing), place: places[index]! }));
  const scene = await drawScene({ height, room, ground: 'room', emojis: placed }, width);
  // At a width of 480, the tile's text box of 82 by 34 becomes 394 by 163 pixels, placed 43 from
  // the left and 53 from the top.
  const toPx = (percent: number) => Math.round((percent * width) / 100);
  const textImage = await drawText(text, {
    color: '#2b3a33',
    align: shape === 'poster' ? 'centre' : 'left',
    width: toPx(box.width),
    height: toPx(box.height),
  });
  // The frame covers the whole image, and sharp rejects a layer larger than its base, so this
  // rounded height must not exceed that of the scene. It comes before the text because later
  // layers cover earlier ones, and the frame would otherwise hide the words.
  const frame = shape === 'poster' ? [{ input: posterFrame(width, toPx(height)) }] : [];
  return scene.composite([...frame, { input: textImage, left: toPx(box.left), top: toPx(box.top) }]);
}
