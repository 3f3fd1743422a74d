/*
 * Feeds a table of texts and rules to `findError` and compares the exact message returned, with
 * undefined for a valid text. Format rows share one rule and expand from plain lists, and a
 * separate test bounds the time that a huge address may take.
 */
import { findError, type InputRules } from './inputValidationRules';

/**
 * The first rows fix the order of the checks: an empty text breaks both `required` and a minimum
 * of 6, and gets the message of `required`. A minimum of 0 adds no check, so that row reaches the
 * number format.
 */
const cases: [text: string, rules: InputRules, error: string | undefined][] = [
  ['', {}, undefined],
  ['', { required: true, minLength: 6 }, 'Bạn chưa điền đủ thông tin'],
  ['', { minLength: 6 }, 'Số kí tự tối thiểu 6'],
  ['chợ cũ', { minLength: 6 }, undefined],
  ['', { minLength: 0, validationType: 'number' }, 'Số không hợp lệ'],

  ['-5', { validationType: 'number' }, undefined],
  ['-5', { validationType: 'number', positiveNumber: true }, 'Không nhận giá trị âm'],
  ['12.50', { validationType: 'number', positiveNumber: true }, undefined],
  ...['12a', '5.', '.5', '+5', '1 000', '1.000.000'].map((text): [string, InputRules, string] => [
    text,
    { validationType: 'number' },
    'Số không hợp lệ',
  ]),

  ['0912345678', { validationType: 'phone' }, undefined],
  ['0112345678', { validationType: 'phone' }, 'Số điện thoại không hợp lệ'],

  ...['lan.anh@example.com.vn', '"lan anh@nhà"@example.com', 'lan@[10.0.0.1]'].map(
    (text): [string, InputRules, undefined] => [text, { validationType: 'mail' }, undefined],
  ),
  ...[
    'lan',
    '@example.com',
    'lan@example',
    'lan@example.c',
    'lan..anh@example.com',
    'lan anh@example.com',
    'a@b@c.vn',
  ].map((text): [string, InputRules, string] => [text, { validationType: 'mail' }, 'Mail không hợp lệ']),
];

test.each(cases)('%j with %j', (text, rules, error) => {
  expect(findError(text, rules)).toBe(error);
});

test('rejects a long invalid email without catastrophic backtracking', () => {
  const start = Date.now();
  // Each side of the "@" is 100,000 characters long, so a pattern that retries every way to split
  // it would far exceed the limit.
  findError(`${'a.'.repeat(50_000)}@${'a-'.repeat(50_000)}`, { validationType: 'mail' });
  expect(Date.now() - start).toBeLessThan(500);
});
