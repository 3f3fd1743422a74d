/*
 * Tests the auction price block through the whole item screen, with a fake backend and socket. The
 * helpers open item 7 as an auction and feed it updates through the listener that the screen
 * itself put in the room. Time is simulated, since one test waits a full hour, and most steps wait
 * a second first so that the countdown has ticked.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import type { BiddingInfo } from '@/models/BiddingInfo';
import { biddingUnWatchApi, biddingWatchApi, getProductDetail } from '@/services/product/productApis';
import { findRoom } from '@/services/socket/rooms';
import { backend, coverScreen, deferred, goBack, openedScreens, perform, press, toasts, wait } from '@/testing';
import { itemAnswer, openItem, VIEWER_ID } from '@/testing/productDetail';
import { fakeSocket } from '@/testing/socket';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

const HOUR_MS = 3600_000;
const BUY_NOW = 'Mua ngay giá 900,000 đ';

const inMs = (ms: number) => new Date(Date.now() + ms).toISOString();
/**
 * Looked up on each call, because the room exists only while the screen has joined it.
 */
const room = () => findRoom('JOIN_BIDDING', 7, 'ON_BID');
/**
 * Throws if nobody listens, so it can be used only while the item is mounted.
 */
const receive = (update: BiddingInfo) => perform(() => room()!.listeners!.ON_BID!(update));

/**
 * The auction began an hour ago and ends leftMs from now. Passing VIEWER_ID as the seller makes
 * the viewer the owner.
 */
function openAuction(leftMs: number, sellerId = 3) {
  const biddingInfo = { currentPrice: 100000, buynowPrice: 900000, startAt: inMs(-HOUR_MS), endAt: inMs(leftMs) };
  return openItem(itemAnswer({ sellingType: 'BIDDING', biddingInfo }, { seller: { id: sellerId } }));
}

test("takes its own item's live bids while it is mounted", async () => {
  await openAuction(2 * HOUR_MS);
  // Neither another item's update nor one without a product id may change the price.
  await receive({ productId: 8, currentPrice: 1 });
  await receive({ currentPrice: 2 });
  expect(screen.getByText('100,000 đ')).toBeOnTheScreen();

  await receive({ productId: 7, currentPrice: 120000, bidNumber: 4 });
  expect(screen.getByText('120,000 đ')).toBeOnTheScreen();
  await press('4 lượt đấu giá');
  expect(openedScreens()).toEqual([['BiddingHistory', { productId: 7 }]]);

  // The first step back closes the bid history, the second the item, which must leave the room.
  await goBack();
  await goBack();
  expect(room()).toBeUndefined();
});

test("a bid from before the phone was in the auction's room shows, and without one the photos stay", async () => {
  const endAt = inMs(HOUR_MS);
  const answer = (currentPrice: number, views: number) =>
    itemAnswer({ sellingType: 'BIDDING', biddingInfo: { currentPrice, endAt }, views });
  await fakeSocket.open();
  await openItem(answer(100000, 1));
  // An offset of 750 is one photo further here, so the counter goes from 1 to 2.
  fireEvent.scroll(screen.getByLabelText('Ảnh 1 trên 3'), { nativeEvent: { contentOffset: { x: 750 } } });
  expect(screen.getByText('2/3')).toBeOnTheScreen();

  // The price stays the same in this second answer: the load must happen, yet the gallery must not
  // jump back to its first photo.
  backend.on(getProductDetail, answer(100000, 2));
  await wait(1000);
  expect(backend.calls(getProductDetail)).toHaveLength(2);
  expect(screen.getByText('2/3')).toBeOnTheScreen();

  // A load that is running may have been asked for.
  const refreshed = deferred<object>();
  // Keeps the third load pending while the socket connects. The count must stay at 3 until it
  // resolves; only then does a fourth load follow and bring the price of 170,000.
  backend.on(getProductDetail, () => refreshed.promise);
  await perform(() => emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD));
  await fakeSocket.connect();
  await wait(1000);
  expect(backend.calls(getProductDetail)).toHaveLength(3);
  await refreshed.resolve(answer(100000, 3));
  backend.on(getProductDetail, answer(170000, 4));
  await wait(300);
  expect(screen.getByText('170,000 đ')).toBeOnTheScreen();
});

test('buy-now works until the last hour, and returns if a late bid moves the end', async () => {
  // Five seconds more than the hour: after 1 s the button still works, and after 6 s more about
  // 3598 s are left, so it is disabled.
  await openAuction(HOUR_MS + 5000);
  await wait(1000);
  await press(BUY_NOW);
  expect(openedScreens()).toEqual([['InvoiceByProductId', { productId: 7 }]]);
  await goBack();

  await wait(6000);
  expect(screen.getByRole('button', { name: BUY_NOW })).toBeDisabled();

  // The end passes while another screen covers this one, so the state has to be right after the
  // return.
  await coverScreen();
  await wait(HOUR_MS);
  await goBack();
  await wait(1000);
  expect(screen.getByRole('timer')).toHaveTextContent('Kết thúc');
  expect(screen.queryByText(BUY_NOW)).toBeNull();

  // With 61 s left and one second waited, the revived countdown reads one minute.
  await receive({ productId: 7, endAt: inMs(61_000) });
  await wait(1000);
  expect(screen.getByRole('timer')).toHaveTextContent('01 : 00');
});

test('a buyer watches an auction, and the list of his auctions is told', async () => {
  const onWatched = jest.fn();
  emitter.on(AppEvents.UPDATE_IS_WATCHED_STATUS, onWatched);
  await openAuction(2 * HOUR_MS);
  await wait(1000);

  await press('Theo dõi');
  // A refusal shows its text, emits nothing and leaves the button as it was, so the same label can
  // be pressed again.
  await backend.lastCall(biddingWatchApi).reply({ responseCode: 400, responseText: 'Phiên đã đóng' });
  expect([toasts(), onWatched.mock.calls]).toEqual([['Phiên đã đóng'], []]);

  await press('Theo dõi');
  await backend.lastCall(biddingWatchApi).reply();
  await press('Đang theo dõi');
  await backend.lastCall(biddingUnWatchApi).reply();
  expect(screen.getByText('Theo dõi')).toBeOnTheScreen();
  expect(onWatched.mock.calls).toEqual([[{ id: 7, isWatched: true }], [{ id: 7, isWatched: false }]]);
  emitter.off(AppEvents.UPDATE_IS_WATCHED_STATUS, onWatched);
});

test('the seller can neither buy nor watch', async () => {
  await openAuction(2 * HOUR_MS, VIEWER_ID);
  await wait(1000);
  // Two hours less the one second waited.
  expect(screen.getByRole('timer')).toHaveTextContent('1 : 59 : 59');
  expect(screen.queryByText(BUY_NOW)).toBeNull();
  expect(screen.queryByText('Theo dõi')).toBeNull();
});
