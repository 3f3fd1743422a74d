/*
 * Runs getBiddingUserState over a table of auctions as seen by viewer 42 and checks the state
 * returned for each. A row's fields are spread last over a joined auction that began 1000 minutes
 * ago, so a row can override the join flag or even the end time.
 */
import '@/testing/time';

import type { BiddingInfo } from '@/models/BiddingInfo';

import { type BiddingUserState, getBiddingUserState } from './biddingUserState';

const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
/**
 * Has no floorPrice, so the reserve counts as unmet whatever isMet says, unless a row adds one.
 */
const ebay = { auctionType: 'EBAY', currentPrice: 100 };

test.each<[minutesLeft: number, BiddingInfo, BiddingUserState]>([
  [0, { isMet: true, winnerId: '42', isJoined: false }, 'END_ME_WIN'],
  [0, { isMet: true, winnerId: 5 }, 'END_ME_NO_WIN'],
  [0, { isMet: true }, 'END_NO_WINNER'],
  [0, { winnerId: 42 }, 'END_NO_WIN'],
  [0, { ...ebay, isMet: true, winnerId: 42 }, 'END_NO_WIN'],
  [0, { ...ebay, floorPrice: 100, winnerId: 42 }, 'END_ME_WIN'],
  [500, { endAt: undefined }, 'END_NO_WIN'],
  [500, { isJoined: undefined, winnerId: 42 }, 'NOT_PARTICIPATE'],
  [5, { bidNumber: 0 }, 'DOING_NO_BIDDING'],
  [100, { winnerId: 42 }, 'SOON_NO_MET'],
  [100, { ...ebay, winnerId: 42 }, 'DOING_ME_WIN'],
  [59, { ...ebay, winnerId: 42 }, 'SOON_NO_MET'],
  [100, { isMet: true, winnerId: 5 }, 'DOING_ME_NO_WIN'],
])('%d minutes before the end, %j is %s', (minutesLeft, fields, state) => {
  const info = { isJoined: true, startAt: inMinutes(-1000), endAt: inMinutes(minutesLeft), ...fields };
  expect(getBiddingUserState(info, 42)).toBe(state);
});
