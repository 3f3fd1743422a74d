/*
 * Checks the birthday rules at their edges, and the way from typed digits to the stored date and
 * back.
 */
import dayjs from 'dayjs';

import { findBirthdayError, maskBirthday, showBirthday, toStoredBirthday } from './birthday';

/**
 * A fixed clock keeps the edges below from moving. At 09:00, 10/03/2026 is 9 hours old, which is 0
 * whole days and refused; 09/03/2026 is 33 hours old, which is 1 day and accepted.
 */
const now = dayjs('2026-03-10T09:00');

// 10/03/1826 is exactly 200 years back and refused, while a day later gives 199 whole years and
// passes. 1/2/1990 fails because the parsing is strict about leading zeros.
test.each([
  ['', 'Ngày sinh không được để trống.'],
  ['31/04/2019', 'Ngày sinh không đúng định dạng.'],
  ['29/02/2019', 'Ngày sinh không đúng định dạng.'],
  ['1/2/1990', 'Ngày sinh không đúng định dạng.'],
  ['29/02/2000', undefined],
  ['10/03/2026', 'Ngày sinh không hợp lệ.'],
  ['11/03/2026', 'Ngày sinh không hợp lệ.'],
  ['09/03/2026', undefined],
  ['10/03/1826', 'Năm sinh không hợp lệ.'],
  ['11/03/1826', undefined],
])('the birthday "%s" gives %s', (birthday, error) => {
  expect(findBirthdayError(birthday, now)).toBe(error);
});

// "05/" becoming "05" is what lets the user delete past a slash; a ninth digit is dropped.
test('a birthday can be typed, deleted and stored', () => {
  expect(['0', '050', '05091995', '05/09/19956', '05/', 'x'].map(maskBirthday)).toEqual([
    ...['0', '05/0', '05/09/1995', '05/09/1995', '05', ''],
  ]);
  expect(toStoredBirthday('05/09/1995')).toBe('1995-09-05');
  expect(['1995-09-05', undefined, '', 'không rõ'].map(showBirthday)).toEqual(['05/09/1995', '', '', '']);
});
