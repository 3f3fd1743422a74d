/*
 * Checks the countdown around its limits: exactly one hour is still in progress, one second less
 * is the last hour.
 */
import '@/testing/time';

import { getBiddingTimeRemaining } from './biddingTime';

const HOUR_S = 3600;

// In the first row, 429 seconds are 7 minutes and 9 seconds.
test.each([
  [40 * 24 * HOUR_S + 5 * HOUR_S + 429, 'IN_PROGRESS', '40 ngày 5 : 07 : 09'],
  [HOUR_S, 'IN_PROGRESS', '1 : 00 : 00'],
  [HOUR_S - 1, 'IN_1HOUR_REMAINING', '59 : 59'],
  [0, 'ENDED', 'Kết thúc'],
])('%d seconds before the end', (seconds, state, result) => {
  expect(getBiddingTimeRemaining(new Date(Date.now() + seconds * 1000).toISOString())).toEqual({ state, result });
});

test.each([undefined, 'soon'])('an end of %s has passed', endAt => {
  expect(getBiddingTimeRemaining(endAt).state).toBe('ENDED');
});
