/*
 * Covers local ISO text, milliseconds and the missing or unreadable values that must give an empty
 * string.
 */
import { formatDate } from './formatDate';

test.each([
  ['2026-03-09T07:05:00', 'Ngày 09.03.26'],
  [new Date(2026, 2, 9).getTime(), 'Ngày 09.03.26'],
  ['hôm qua', ''],
  ['', ''],
  [null, ''],
  [undefined, ''],
])('the date %j is shown as %j', (time, text) => expect(formatDate(time, '[Ngày] DD.MM.YY')).toBe(text));
