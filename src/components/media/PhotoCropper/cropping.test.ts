import { FITTED } from '@/utils/zoom';

import { clampOffset, getCoverSize, getCropRect } from './cropping';

const square = { width: 400, height: 400 };
const portrait = { width: 1200, height: 1600 };
const far = { scale: 1, x: 9, y: 9 };

const cut = (zoom: typeof FITTED, photo: typeof square, window = square) => {
  const coverSize = getCoverSize(photo, window);
  const { originX, originY, width, height } = getCropRect(clampOffset(zoom, coverSize), photo, coverSize);
  return [originX, originY, width, height];
};

test.each([
  ['the centre by default', FITTED, portrait, [0, 200, 1200, 1200]],
  ['the top left corner after a drag past the edge', far, portrait, [0, 0, 1200, 1200]],
  ['the opposite corner of a zoomed photo', { scale: 2, x: -9, y: -9 }, portrait, [600, 1000, 600, 600]],
  ['a part of a wide photo', { scale: 1, x: 0.5, y: 3 }, { width: 3000, height: 300 }, [1200, 0, 300, 300]],
  ['whole pixels within the photo', { scale: 1.01, x: -9, y: -9 }, { width: 333, height: 101 }, [233, 1, 100, 100]],
  ['at least a pixel', { scale: 5, x: 9, y: 9 }, { width: 2, height: 1 }, [0, 0, 1, 1]],
])('crops %s', (_, zoom, photo, expected) => {
  expect(cut(zoom, photo)).toEqual(expected);
});

test('crops to the requested aspect ratio', () => {
  expect(cut(FITTED, { width: 1600, height: 1000 }, { width: 800, height: 1000 })).toEqual([400, 0, 800, 1000]);
});
