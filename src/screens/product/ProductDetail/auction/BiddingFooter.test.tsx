/*
 * Runs the auction footer through the whole product screen, with a faked backend and socket
 * messages delivered by hand. Each test opens item 7 from the answer built by `auction`, then
 * presses buttons by their visible names, pushes bids or events, and checks requests, toasts and
 * opened screens. Time matters throughout: the waits step past sheet animations, delayed
 * navigation, the end of an auction and the one-minute reload.
 */
import { screen } from '@testing-library/react-native';

import type { BiddingInfo } from '@/models/BiddingInfo';
import { getOrderInfoApi } from '@/services/orders/orderApis';
import { biddingBidApi, getProductDetail, submitShareFacebookApi } from '@/services/product/productApis';
import { confirmUseAppRemoteConfigApi, getAppRemoteConfigApi } from '@/services/remoteConfig/remoteConfigApis';
import { findRoom } from '@/services/socket/rooms';
import {
  backend,
  getState,
  goBack,
  openedScreens,
  paramsOf,
  perform,
  press,
  pullToRefresh,
  routeNames,
  setState,
  toasts,
  wait,
  waitForSheet,
} from '@/testing';
import { itemAnswer, openItem, VIEWER_ID } from '@/testing/productDetail';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

const CONSENT = 'Tôi đã đọc và đồng ý với luật đấu giá';

/**
 * A negative offset gives a moment in the past, and 0 one that has passed by the time the screen
 * reads it.
 */
const inMs = (ms: number) => new Date(Date.now() + ms).toISOString();
/**
 * Calls the listener the screen registered for item 7, as a pushed bid would. If the screen never
 * joined that room, the lookup fails and so does the test.
 */
const receive = (update: BiddingInfo) =>
  perform(() => findRoom('JOIN_BIDDING', 7, 'ON_BID')!.listeners!.ON_BID!({ productId: 7, ...update }));
const joined = (productId: number) =>
  perform(() => emitter.emit(AppEvents.BIDDING_SUBMIT_INVOICE_SUCCESS, { productId, isJoined: true }));

/**
 * By default the auction began an hour ago and ends in an hour, and the viewer has joined but user
 * 9 leads, so the bid button shows. `fields` is spread last and overrides any of this.
 */
function auction(fields?: BiddingInfo) {
  const running = { startAt: inMs(-3600_000), endAt: inMs(3600_000), isJoined: true, isMet: true };
  const biddingInfo = { ...running, currentPrice: 100000, stepPrice: 50000, bidNumber: 1, winnerId: 9, ...fields };
  return itemAnswer({ sellingType: 'BIDDING', dynamicLink: 'https://item/7', biddingInfo });
}

async function openSheet(name: string) {
  await press(name);
  await waitForSheet();
}
/**
 * The wait lets the sheet finish closing, together with what follows from that.
 */
const closeSheet = (name: string) => press(name, { waitMs: 2000 });

// Marks the help as seen; otherwise it would open over the screen one second after the footer
// appears.
beforeEach(() => setState({ TooltipManagement: { biddingHelpAllTip: true } }));

// The price moves to 150000 while the sheet is open, yet the request must carry the 100000 it was
// opened with. The double press must still send one request.
test('a quick bid is made once, from the price that was shown, and a refusal reloads the item', async () => {
  await openItem(auction());
  await openSheet('+ 50K');
  await receive({ currentPrice: 150000, bidNumber: 2 });
  expect(screen.getByText('150,000đ')).toBeOnTheScreen();
  await press(['Tôi đồng ý', 'Tôi đồng ý'], { waitMs: 2000 });
  expect(backend.calls(biddingBidApi)).toMatchObject([{ body: { productId: 7, currentPrice: 100000 } }]);

  await backend.lastCall(biddingBidApi).reply({ responseCode: 400, responseText: 'Giá đã thay đổi' });
  expect(toasts()).toEqual(['Giá đã thay đổi']);
  // One load from opening the screen and one from the refusal.
  expect(backend.calls(getProductDetail)).toHaveLength(2);
});

// A bid and a refresh are both left unanswered while a third bid is pushed. Their answers then
// arrive late with bid number 2, and the 200,000 from number 3 must stay.
test('answers that a live bid has overtaken bring no old leader back', async () => {
  await openItem(auction());
  await openSheet('+ 50K');
  await closeSheet('Tôi đồng ý');
  // A promise that never settles keeps the refresh open until the test replies to it.
  backend.on(getProductDetail, () => new Promise(() => {}));
  await pullToRefresh();
  await receive({ currentPrice: 200000, bidNumber: 3, winnerId: 9 });

  const mine = { currentPrice: 150000, bidNumber: 2, winnerId: VIEWER_ID };
  await backend.lastCall(biddingBidApi).reply({ data: { biddingInfo: mine } });
  await backend.lastCall(getProductDetail).reply(auction(mine));
  expect(screen.getByText('ra giá cao nhất 200,000đ')).toBeOnTheScreen();
});

// The stored ids are ':77', which contains a 7. A plain substring search would take item 7 as
// shared already; the test expects the offer, and ':77:7' afterwards.
test('sharing is offered once per item, also when a longer id contains its own', async () => {
  const biddingPromo = { background: 'https://promo.png', hashtag: '#a', quote: '' };
  setState({
    AppConfigReducer: { config: { biddingPromo } },
    ProductShareFacebookReducer: { productShareFacebook: ':77' },
  });
  await openItem(auction());
  await openSheet('+ 50K');
  await closeSheet('Huỷ');
  expect(paramsOf('ShareFacebook')).toMatchObject({ shareLinkContent: { contentUrl: 'https://item/7' } });
  await perform(() => paramsOf('ShareFacebook')!.onCallBack(true));
  await backend.lastCall(submitShareFacebookApi).reply({});
  expect(toasts()).toEqual(['Chia sẻ thành công']);

  await goBack();
  await openSheet('+ 50K');
  await closeSheet('Huỷ');
  expect(routeNames()).not.toContain('ShareFacebook');
  expect(getState().ProductShareFacebookReducer.productShareFacebook).toBe(':77:7');
});

// An empty question list and unreadable JSON must both skip the quiz, not block joining.
test.each(['[]', '{broken'])('with the quiz %s the rules lead to the receipt, and that to the bid', async data => {
  backend.on(getAppRemoteConfigApi, { data });
  await openItem(auction({ isJoined: false, auctionType: 'EBAY' }));
  await openSheet('Tham gia');
  expect(screen.getByRole('button', { name: 'Tham gia đấu giá' })).toBeDisabled();
  await press(CONSENT);
  await closeSheet('Tham gia đấu giá');
  expect(paramsOf('BiddingConfirmInformation')).toMatchObject({ receiptInfo: { productId: 7, sellerName: 'Thu Hà' } });

  await goBack();
  // An event for another item must open nothing. The full second waited here is longer than the
  // 700 ms in which the right event opens the bid screen below.
  await joined(8);
  await wait(1000);
  expect(routeNames()).not.toContain('PlaceBidEbay');
  await joined(7);
  await wait(700);
  expect(paramsOf('PlaceBidEbay')).toMatchObject({ productId: 7, currentPrice: 100000, stepPrice: 50000 });
});

test('only the right answer passes the quiz, which is then confirmed', async () => {
  // `correctAnswer` counts from zero, so 1 means the second answer, shown as 'B. Đúng'.
  const questions = [{ question: {}, answers: ['Sai', 'Đúng'], correctAnswer: 1, guide: 'Nghĩ lại nhé' }];
  backend.on(getAppRemoteConfigApi, { data: JSON.stringify(questions) });
  await openItem(auction({ isJoined: false }));
  await openSheet('Tham gia');
  // The wrong answer must bring up the guide text and keep the quiz on this question.
  for (const name of [CONSENT, 'Tiếp tục', 'Bắt đầu', 'A. Sai', 'Tiếp tục']) await press(name);
  expect(screen.getByText('Nghĩ lại nhé')).toBeOnTheScreen();
  await press('B. Đúng');
  expect(screen.queryByText('Nghĩ lại nhé')).toBeNull();
  await press('Tiếp tục');
  await closeSheet('Bắt đầu');
  expect(backend.calls(confirmUseAppRemoteConfigApi)).toHaveLength(1);
  expect(routeNames()).toContain('BiddingConfirmInformation');
});

test('a winner whose order was cancelled is no longer congratulated', async () => {
  backend.on(getOrderInfoApi, { data: { progress: [{ result: 'NONE' }] } });
  await openItem(auction({ winnerId: VIEWER_ID, endAt: inMs(0), orderId: 31 }));
  expect(screen.getByText(/^Chúc mừng bạn đấu giá/)).toBeOnTheScreen();

  // The order's new state is only picked up after the inbox event, so the answer is replaced
  // first.
  backend.on(getOrderInfoApi, { data: { progress: [{ result: 'CANCEL' }] } });
  await perform(() => emitter.emit(AppEvents.INBOX_CHANGED));
  await wait(300);
  expect(screen.queryByText(/^Chúc mừng/)).toBeNull();
  expect(screen.getByText(/giao dịch không thành công/)).toBeOnTheScreen();
});

// The end moves from 5 to 10 seconds. After 7 seconds the viewer must still be leading, and after
// 11 the auction is over.
test('the clock follows a moved end, and the winner waits for the order with a single reload', async () => {
  await openItem(auction({ winnerId: VIEWER_ID, endAt: inMs(5000) }));
  await receive({ endAt: inMs(10_000) });
  await wait(7000);
  expect(screen.getByText(/^Bạn đang là người đấu giá/)).toBeOnTheScreen();
  await wait(4000);

  backend.on(getProductDetail, auction({ winnerId: VIEWER_ID, endAt: inMs(0), orderId: '31', paid: false }));
  // Pressed twice to show that just one reload is scheduled: after 61 seconds the count is 2, the
  // opening load and that reload.
  await press('Liên hệ');
  await press('Liên hệ');
  await wait(61_000);
  expect(backend.calls(getProductDetail)).toHaveLength(2);
  await press('Thanh toán');
  expect(openedScreens()).toContainEqual(['InvoiceByOrder', { orderId: 31, editable: true }]);

  // Once the order is paid, the inbox event must bring a reload that removes the pay button.
  backend.on(getProductDetail, auction({ winnerId: VIEWER_ID, endAt: inMs(0), orderId: '31', paid: true }));
  await perform(() => emitter.emit(AppEvents.INBOX_CHANGED));
  await wait(300);
  await goBack();
  expect(screen.queryByText('Thanh toán')).toBeNull();
});
