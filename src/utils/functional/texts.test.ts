/*
 * Checks the text helpers with fixed inputs, mostly at the edges where their result changes form.
 * The random helpers are checked by format alone, since their values differ on each run.
 */
import { countToString, getDurationTime, getRandomColor, isEqualJsonObject, isValidEmail, makeId } from './texts';

// Text that parses to NaN counts as 0. Millions start above 999_999, so that value is still
// divided by 1000 and rounds to 1000.0k.
it.each([
  [undefined, '0'],
  [0, '0'],
  ['nhiều', '0'],
  [999, '999'],
  [1000, '1.0k'],
  ['2500', '2.5k'],
  [999_999, '1000.0k'],
  [1_500_000, '1.5M'],
])('countToString of %s gives %s', (count, text) => expect(countToString(count)).toBe(text));

test('getDurationTime counts whole hours, not days', () => {
  // Freezes Date.now, from which the time left is measured. The first target is 108,030 seconds
  // away: 30 whole hours and 0 minutes, with the last 30 seconds dropped.
  jest.useFakeTimers({ now: new Date('2024-05-01T08:00:00') });
  expect(getDurationTime(new Date('2024-05-02T14:00:30'))).toBe('30 : 00');
  expect(getDurationTime('2024-05-01T10:05:09', { haveSeconds: true })).toBe('2 : 05 : 09');
  jest.useRealTimers();
});

it.each([
  ['Lan.Nguyen@Example.com', true],
  ['"lan nguyen"@example.com', true],
  ['lan@[10.0.0.1]', true],
  ['lan..nguyen@example.com', false],
  ['lan@example', false],
  ['lan nguyen@example.com', false],
  ['lan@example.com, hoa@example.com', false],
])('isValidEmail of %s: %s', (text, expected) => expect(isValidEmail(text)).toBe(expected));

it.each([
  [undefined, null, true],
  [{ id: 1 }, undefined, false],
  [{ id: 1, at: { lat: 10 } }, { at: { lat: 10 }, id: 1 }, true],
  [{ id: 1, at: { lat: 10 } }, { id: 1, at: { lat: 11 } }, false],
  [{ id: undefined }, { name: undefined }, false],
  [{ id: null }, { id: null }, true],
])('isEqualJsonObject of %j and %j: %s', (a, b, expected) => expect(isEqualJsonObject(a, b)).toBe(expected));

test('random colours and ids have the expected format', () => {
  expect(getRandomColor()).toMatch(/^#[\da-f]{1,6}$/);
  expect(makeId(12)).toMatch(/^[a-z]{12}$/);
});
