/*
 * Pins down which texts count as a phone number: ten digits such as 0912345678, or +84 and nine
 * digits, even between words, but not when joined to letters or an email address.
 */
import { containsOnlyNumbers } from './containsOnlyNumbers';

test.each([
  ['0912345678', true],
  ['+84912345678', true],
  ['gọi 0912345678 nhé', true],
  // "84" without a plus matches only when eight digits follow.
  ['8412345678', true],
  ['84912345678', false],
  ['0212345678', false],
  ['091234567', false],
  ['09123456789', false],
  ['0912 345 678', false],
  ['0912345678a', false],
  ['thu.ha@morvani.test', false],
  ['0912345678@morvani.test', false],
  ['thu.ha@0912345678', false],
  ['', false],
  [undefined, false],
])('%p is a phone number: %p', (text, expected) => expect(containsOnlyNumbers(text)).toBe(expected));
