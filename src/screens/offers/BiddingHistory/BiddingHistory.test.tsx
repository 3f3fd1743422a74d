/*
 * Drives the bid history screen against a stubbed backend and a stepped clock, checking what it
 * shows and how often it asks. The first test takes one screen through a failed page, an empty
 * page, polled bids and a manual refresh, so each step relies on the state left by the one before.
 * The second counts requests around a spell in the background.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getBiddingHistoryListApi, getBiddingHistoryListFromApi } from '@/services/bidding/biddingApis';
import { backend, pullToRefresh, renderScreen, setAppState, wait } from '@/testing';

import { BiddingHistory } from './BiddingHistory';

const POLL_MS = 30_000;

/**
 * The id doubles as the creation time in milliseconds, so a higher id is a newer bid.
 */
const bids = (...ids: number[]) => ({
  dataArray: ids.map(id => ({ id, fullname: `Người ${id}`, offerPrice: id, createdAt: new Date(id).toISOString() })),
});
const shown = () => screen.queryAllByText(/^Người /).map(({ props }) => props.children);
const open = () => renderScreen(<BiddingHistory />, { name: 'BiddingHistory', params: { productId: 7 } });

test('newer bids keep coming after a failed and an empty first page', async () => {
  backend.on(getBiddingHistoryListApi, new ApiError(601));
  await open();
  backend.on(getBiddingHistoryListApi, bids());
  await wait(POLL_MS);
  expect(screen.getByText('Chưa ai đấu giá mặt hàng này.')).toBeOnTheScreen();
  backend.on(getBiddingHistoryListApi, { ...bids(1), data: { maxBid: 90000 } });
  await wait(POLL_MS);
  expect(screen.getByText('90,000đ')).toBeOnTheScreen();

  // The answer repeats bid 1, which is already listed, so the expected list holds it once.
  backend.on(getBiddingHistoryListFromApi, bids(2, 1));
  await wait(POLL_MS);
  expect(shown()).toEqual(['Người 2', 'Người 1']);

  // A first page that has moved past the polled bids must still lead.
  backend.on(getBiddingHistoryListApi, bids(4, 3));
  await pullToRefresh();
  expect(shown()).toEqual(['Người 4', 'Người 3']);
});

test('polling stops in the background, and resumes at once', async () => {
  backend.on(getBiddingHistoryListApi, bids(1));
  backend.on(getBiddingHistoryListFromApi, bids());
  await open();
  await setAppState('background');
  await wait(2 * POLL_MS);
  await setAppState('active');
  // Two whole intervals passed in the background, yet the single call is the one made on return.
  expect(backend.calls(getBiddingHistoryListFromApi)).toHaveLength(1);
  await wait(POLL_MS);
  expect(backend.calls(getBiddingHistoryListFromApi)).toHaveLength(2);
});
