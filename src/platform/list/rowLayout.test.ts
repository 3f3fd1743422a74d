import { createRowLayout } from './rowLayout';

const keys = ['a', 'b', 'c', 'd'];

test('offsets follow the height of earlier rows, and are kept while the screen is hidden', () => {
  const layout = createRowLayout(100);
  const measure = (width: number, height: number) => {
    layout.measure('a', { width, height });
    return layout.offsetsOf(keys)[2];
  };

  expect([measure(414, 300), measure(414, 720), measure(0, 0)]).toEqual([400, 820, 820]);
  expect(layout.offsetsOf(['new', 'a'])).toEqual([0, 100, 820]);
});

test.each([
  [100, 300, { first: 1, end: 3 }],
  [99, 301, { first: 0, end: 4 }],
  [-900, -200, { first: 0, end: 1 }],
  [900, 1600, { first: 3, end: 4 }],
])('finds the rows between %i and %i', (top, bottom, rows) => {
  expect(createRowLayout(100).rowsBetween(keys, top, bottom)).toEqual(rows);
});
