/*
 * Compares each pair in both directions, so that an extra key is noticed whichever side has it, as
 * with { a: 1 } and { a: 1, b: 2 }.
 */
import { isDeepEqual } from './isDeepEqual';

test.each([
  [{ id: 1, tags: ['a', { b: null }] }, { tags: ['a', { b: null }], id: 1 }, true],
  [[1, 2], [2, 1], false],
  [[1], { 0: 1 }, false],
  [{ a: undefined }, { b: undefined }, false],
  [{ a: 1 }, { a: 1, b: 2 }, false],
  [null, {}, false],
  [0, '0', false],
])('%j and %j: %s', (one, other, expected) => {
  expect(isDeepEqual(one, other)).toBe(expected);
  expect(isDeepEqual(other, one)).toBe(expected);
});
