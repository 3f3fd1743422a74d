import { keepInView } from './zoom';

const screen = { width: 400, height: 800 };

test.each([
  ['a small offset is kept', { scale: 2, x: 50, y: 0 }, 0.5, { x: 50, y: 0 }],
  ['no gap opens at the side', { scale: 2, x: 900, y: -900 }, 0.5, { x: 200, y: -400 }],
  [
    'a wide image shorter than the screen stays vertically centered',
    { scale: 2, x: -900, y: 300 },
    2,
    { x: -200, y: 0 },
  ],
])('%s', (_, wanted, ratio, expected) => {
  expect(keepInView(wanted, screen, ratio)).toEqual({ scale: 2, ...expected });
});
