/*
 * Checks the conversion to "+84" form and the validation that builds on it, above all where 84 may
 * be a country or a carrier code.
 */
import { convertVNPhoneNumber, isValidPhone } from './phoneNumbers';

test.each([
  ['0912345678', '+84912345678'],
  ['84912345678', '+84912345678'],
  ['912345678', '+84912345678'],
  ['+84912345678', '+84912345678'],
  // A subscriber of the carrier 84, with and without the country code.
  ['841234567', '+84841234567'],
  ['84841234567', '+84841234567'],
  ['', ''],
])('%p is converted to %p', (typed, sent) => expect(convertVNPhoneNumber(typed)).toBe(sent));

test('only mobile numbers of known carriers are valid', () => {
  const valid = ['0912345678', '84912345678', '+84912345678', '912345678', '841234567', '0721234567'];
  // '+840912345678' fails because text that starts with "+84" isn't converted further, which
  // leaves the extra 0 where a carrier code must be. The trailing newline fails because `$`
  // matches only at the very end.
  const invalid = [
    '',
    undefined,
    '0412345678',
    '091234567',
    '09123456789',
    '091 234 5678',
    '0912345678\n',
    '+840912345678',
  ];
  expect(valid.filter(phone => !isValidPhone(phone))).toEqual([]);
  expect(invalid.filter(isValidPhone)).toEqual([]);
});
