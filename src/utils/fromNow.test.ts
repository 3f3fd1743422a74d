/*
 * Checks the Vietnamese wording against the real clock, with offsets coarse enough that the test's
 * own running time doesn't matter.
 */
import { fromNow } from './fromNow';

test('formats ISO strings and milliseconds as relative times in Vietnamese', () => {
  const threeHoursAgo = new Date(Date.now() - 3 * 60 * 60 * 1000);
  expect(fromNow(threeHoursAgo.toISOString())).toBe('3 giờ trước');
  expect(fromNow(threeHoursAgo.getTime())).toBe('3 giờ trước');
  expect(fromNow('')).toBe('');
  // A time two minutes ahead is clamped to now, so it never reads as the future.
  expect(fromNow(Date.now() + 120_000)).toBe(fromNow(Date.now()));
  expect(fromNow(Date.now())).toBe('vài giây trước');
});
