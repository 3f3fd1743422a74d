/*
 * Pins the rounding, the unit limits and the fallbacks of the formatters with tables of inputs and
 * results. The values sit mostly on either side of a limit, where a small change to a comparison
 * or a rounding step shows first. The functions are pure, so the cases need no setup and can run
 * in any order.
 */
import {
  distanceFormat,
  formatMoneyNoVND,
  formatMoneyNoVNDHaveSpace,
  formatMoneyVND,
  formatNumberPhone,
  formatNumberToKM,
  numberToK,
  numToSSColumn,
  pricingToK,
  replaceTiengVietCoDau,
} from './formatting';

// `pricingToK` picks the unit before it rounds: 999,500 gives 999.5 steps of 1,000, which round to
// "~1000K", and "Tr" starts at 999,999. With two decimals, 1,005,000,000 is 100.5 steps of
// 10,000,000, so it becomes 101 steps, or "~1.01Tỷ".
test.each([
  [0, '0K'],
  [300, '~0K'],
  [500, '~1K'],
  [999, '~1K'],
  [1_000, '1K'],
  [1_500, '~2K'],
  [999_500, '~1000K'],
  [999_999, '~1Tr'],
  [1_000_000, '1Tr'],
  [2_500_000, '2.5Tr'],
  [2_550_000, '~2.6Tr'],
  [999_999_999, '~1Tỷ'],
  [1_000_000_000, '1Tỷ'],
  [1_005_000_000, '~1.01Tỷ'],
  [1_234_567_890, '~1.23Tỷ'],
  [1_130_000_000, '1.13Tỷ'],
])('the price %d is shortened to %s', (price, short) => expect(pricingToK(price)).toBe(short));

// Here rounding can change the unit. 999,949 is 9,999.49 steps of 100 and stays "~999.9K", but
// 999,950 rounds to 10,000 steps, a figure of 1000, and rolls over to "~1Tr".
test.each([
  [999, 999],
  [1_049, '~1K'],
  [1_100, '1.1K'],
  [1_550, '~1.6K'],
  [999_949, '~999.9K'],
  [999_950, '~1Tr'],
  [1_550_000, '~1.6Tr'],
  [999_950_000, '~1Tỷ'],
  [1_500_000_000, '1.5Tỷ'],
])('the count %d is shortened to %s', (value, short) => expect(numberToK(value)).toBe(short));

test('a short count without a prefix, and with other decimals', () => {
  // Null decimals fall back to 1, and a null prefix drops the "~"; an undefined prefix would bring
  // it back.
  expect([1_550_000, 999_950_000].map(value => numberToK(value, null, null))).toEqual(['1.6Tr', '1Tỷ']);
  expect(numberToK(1_234, 2)).toBe('~1.23K');
  expect(numberToK(1_500, 0)).toBe('~2K');
});

test.each([
  [999, 999],
  [1_500_000, '2M'],
  [999_999, '1000K'],
  [1_000_000_000, '1G'],
])('the step %d is shortened to %s', (value, short) => expect(formatNumberToKM(value)).toBe(short));

test('formats full amounts from numbers and strings', () => {
  // `parseInt` stops at the dot, so '1.500' counts as 1, and the NaN of an empty string becomes 0.
  expect([0, 100, 1_500_000, '250000', '1.500', ''].map(formatMoneyVND)).toEqual([
    '0đ',
    '100đ',
    '1,500,000đ',
    '250,000đ',
    '1đ',
    '0đ',
  ]);
  // The `\B` in the pattern keeps a comma from landing between the minus sign and the first digit.
  expect(formatMoneyNoVNDHaveSpace(-100_000)).toBe('-100,000');
  expect(formatMoneyNoVND(1_000_000)).toBe('1000000');
});

test.each([
  [0.4, '1km'],
  [1, '1km'],
  [1.01, '< 2km'],
  [15, '< 15km'],
  [undefined, '< 0km'],
])('the distance %p is formatted as %s', (km, text) => expect(distanceFormat(km)).toBe(text));

// The "+84" pattern takes eleven digits: a twelfth stays attached to the last group, and a number
// with only ten is left ungrouped.
test.each([
  ['+84912345678', '+84 912 345 678'],
  ['+849123456789', '+84 912 345 6789'],
  ['0912345678', '0912 345 678'],
  ['+8491234567', '+8491234567'],
  ['', ''],
  [undefined, undefined],
])('the phone number %p is formatted as %p', (phone, text) => expect(formatNumberPhone(phone)).toBe(text));

test('choices are lettered like the columns of a spreadsheet', () => {
  // There is no zero digit, so 52 gives Z (51 % 26 = 25), then (52 - 25) / 26 truncates to 1,
  // which puts an A in front.
  expect([0, 1, 26, 27, 28, 52, 702, 703].map(numToSSColumn)).toEqual([
    undefined,
    'A',
    'Z',
    'AA',
    'AB',
    'AZ',
    'ZZ',
    'AAA',
  ]);
});

test('removes only Vietnamese diacritics', () => {
  expect(replaceTiengVietCoDau('Đồng hồ Ấn Độ, ỷ lại, NGƯỠNG; façade, Ängström')).toBe(
    'Dong ho An Do, y lai, NGUONG; façade, Ängström',
  );
  expect(replaceTiengVietCoDau(undefined)).toBeUndefined();
});
