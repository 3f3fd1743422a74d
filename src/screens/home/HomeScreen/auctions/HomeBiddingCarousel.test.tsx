/*
 * Exercises the carousel against a fake backend and a controlled clock: what a tap opens, when the
 * list is refetched, and when autoplay moves. Requests are counted through the backend's call log,
 * and time advances only through wait, so the 30-second and 5-second limits can be checked from
 * both sides.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { ApiError } from '@/models/ApiError';
import {
  backend,
  coverScreen,
  deferred,
  goBack,
  openedScreens,
  press,
  renderScreen,
  setAppState,
  wait,
} from '@/testing';
import * as formatting from '@/utils/formatting';

import { BIDDING_ITEM_WIDTH } from './biddingSizes';
import { HomeBiddingCarousel } from './HomeBiddingCarousel';

/**
 * One slide: the card plus its left padding.
 */
const STEP_PX = BIDDING_ITEM_WIDTH + 16;
const lamp = { id: 7, productName: 'Đèn', imageName: 'lamp.jpg', currentPrice: 120000, bidNumber: 3 };
/**
 * Has neither an id nor bids, so a tap on it opens nothing and its card shows the text for no
 * bids.
 */
const vase = { productName: 'Bình', currentPrice: 50000, bidNumber: 0, endAt: '2099-01-01T00:00:00Z' };

const serve = (dataArray: object[], data?: object) => backend.onAny({ dataArray, data });
const loads = () => backend.calls().length;

beforeEach(() => {
  serve([lamp, vase], { biddingNumber: 21 });
});

test('a card with an id opens its item, the tile opens all auctions, and countdown ticks re-render no card', async () => {
  await renderScreen(<HomeBiddingCarousel />);
  expect(screen.getByRole('button', { name: /Đèn/ })).toHaveTextContent('3120,000đĐènĐang thắng');
  expect(screen.getByRole('button', { name: /Bình/ })).toHaveTextContent(/Chưa ai đấu giá\d+ : \d\d : \d\d$/);

  // Spied on after the first render. Each render of a card formats its price, so any later call
  // would reveal a re-render.
  const formatPrice = jest.spyOn(formatting, 'formatMoneyVND');
  await wait(3000);
  await press(/Bình/);
  await press(/Đèn/);
  await goBack();
  await press(/\+21/);
  const productLitleInfo = { id: 7, imageUrl: 'http://backend.test/pictures/md/lamp.jpg', productName: 'Đèn' };
  expect(openedScreens()).toEqual([['ProductDetail', { productId: 7, productLitleInfo }], ['BiddingListing']]);
  expect(formatPrice).not.toHaveBeenCalled();
});

test('refetches every 30 seconds: a failure keeps the cards, an empty list removes them', async () => {
  await renderScreen(<HomeBiddingCarousel />);
  backend.onAny(new ApiError(601));
  await wait(29_000);
  expect(loads()).toBe(1);
  await wait(1000);
  // Three buttons are the two cards and the tile.
  expect([loads(), screen.getAllByRole('button').length]).toEqual([2, 3]);
  backend.onAny({ responseCode: 400, responseText: 'Không được phép' });
  await wait(30_000);
  expect([loads(), screen.getAllByRole('button').length]).toEqual([3, 3]);

  serve([lamp], { biddingNumber: 0 });
  await wait(30_000);
  expect(screen.getByText('Xem\ntất\ncả')).toBeOnTheScreen();
  serve([]);
  await wait(30_000);
  expect(screen.queryByRole('button')).toBeNull();
});

test('shows no placeholder after a failed first load, even during the retry', async () => {
  // The retry gets a promise that stays pending, which freezes the hook in its second load.
  backend.onAny(() => (loads() === 1 ? new ApiError(601) : deferred<object>().promise));
  await renderScreen(<HomeBiddingCarousel />);
  await wait(30_000);
  expect([loads(), screen.queryByRole('progressbar')]).toEqual([2, null]);
});

test('does not poll while unfocused, and refetches once on focus', async () => {
  await renderScreen(<HomeBiddingCarousel />);
  await coverScreen();
  // The response goes stale after 30 seconds here, but the load waits for focus. Coming back
  // starts it at once, and 29 seconds later the next one is not yet due.
  await wait(120_000);
  expect(loads()).toBe(1);
  await goBack();
  await wait(29_000);
  expect(loads()).toBe(2);
});

// An absence of 20 seconds is under the limit of 30, so the return loads nothing and starts a full
// new wait. After 90 seconds the return itself loads.
test.each([
  [20, 1],
  [90, 2],
])('after %d seconds in the background', async (seconds, loadsAtReturn) => {
  await renderScreen(<HomeBiddingCarousel />);
  await wait(15_000);
  await setAppState('inactive');
  await setAppState('background');
  await wait(seconds * 1000);
  expect(loads()).toBe(1);
  await setAppState('active');
  expect(loads()).toBe(loadsAtReturn);
  await wait(29_000);
  expect(loads()).toBe(loadsAtReturn);
  await wait(1000);
  expect(loads()).toBe(loadsAtReturn + 1);
});

test('autoplay advances and rewinds, but not while touched, unfocused, or after a tap on the last card', async () => {
  await renderScreen(<HomeBiddingCarousel />);
  const scroller = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.mocked(scroller.instance.scrollTo as ScrollView['scrollTo']);
  // Feeds each requested offset back as a scroll event, since the mocked scrollTo moves nothing by
  // itself.
  const movesWithin = async (seconds: number) => {
    scrollTo.mockClear();
    await wait(seconds * 1000);
    const offsets = scrollTo.mock.calls.map(([to]) => (to as { x: number }).x);
    offsets.forEach(x => fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { x } } }));
    return offsets;
  };
  // Nothing after 4 seconds, one step at 5, and back to 0 at 10, as there are two slides.
  expect([await movesWithin(4), await movesWithin(1), await movesWithin(5)]).toEqual([[], [STEP_PX], [0]]);

  fireEvent(scroller, 'touchStart');
  expect(await movesWithin(6)).toEqual([]);
  fireEvent(scroller, 'touchEnd');
  await coverScreen();
  expect(await movesWithin(6)).toEqual([]);
  await goBack();
  expect(await movesWithin(5)).toEqual([STEP_PX]);

  // The carousel is at its last card now, so the next move would be the rewind that a tap turns
  // off.
  await press(/Bình/);
  expect(await movesWithin(6)).toEqual([]);
});
