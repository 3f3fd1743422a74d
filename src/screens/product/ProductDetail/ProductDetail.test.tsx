/*
 * Tests the product detail screen through what the user sees, with a stubbed backend. `openItem`
 * opens the screen; without an answer it leaves the request pending, so a test can reply later
 * through `backend.lastCall`. `backend.on` instead sets the answer for the calls that follow, and
 * so must come before the press or reload that triggers them. App events are emitted directly to
 * stand for other parts of the app.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { followInteractApi } from '@/services/follow/followApis';
import { getProductDetail, getProductDetailBySlug, upvoteAProductApi } from '@/services/product/productApis';
import {
  backend,
  goBack,
  navigate,
  openedScreens,
  perform,
  press,
  pullToRefresh,
  routeNames,
  toasts,
  wait,
  waitForSheet,
} from '@/testing';
import { itemAnswer, openItem, VIEWER_ID } from '@/testing/productDetail';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

/**
 * Wrapped in `perform` so that the updates it causes are handled before the next check.
 */
const reload = () => perform(() => emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD));
/**
 * The id is deliberately a string although its type says number, so the tests also prove that
 * ownership is recognised across the two types.
 */
const own = { seller: { id: String(VIEWER_ID) as unknown as number } };

test.each([
  ['no network', new ApiError(601), 'Mất kết nối!', 'Tải lại'],
  ['a refusal', { responseCode: 403, responseText: 'Không được xem' }, 'Không được xem', 'Thử lại'],
])('%s at the first load is explained, and can be retried', async (_, reply, text, retry) => {
  // An id in the form of a slug makes the screen use `getProductDetailBySlug` instead of
  // `getProductDetail`.
  await openItem(undefined, { productId: 'ghe-sofa-7' });
  await backend.lastCall(getProductDetailBySlug).reply(reply);
  expect(screen.getByText(text)).toBeOnTheScreen();

  backend.on(getProductDetailBySlug, itemAnswer());
  await press(retry);
  expect(screen.getByText('1,500,000 đ')).toBeOnTheScreen();
});

// An answer without a product is treated like a deleted item, but with the screen's own text
// because the backend gave none.
test.each([
  ['a deleted item', new ApiError(404, 'Đã bị gỡ'), 'Đã bị gỡ'],
  ['an empty answer', {}, 'Mặt hàng không còn tồn tại'],
])('%s says so, and leads back', async (_, reply, text) => {
  await openItem();
  await backend.lastCall(getProductDetail).reply(reply);
  expect(screen.getByText(text)).toBeOnTheScreen();
  await press(screen.getByText('Quay lại'));
  expect(routeNames()).not.toContain('ProductDetail');
});

test('a failed reload keeps the item, and the reload event stops with the screen', async () => {
  await openItem(itemAnswer());
  backend.on(getProductDetail, new ApiError(601));
  await pullToRefresh();
  expect(screen.getByText('1,500,000 đ')).toBeOnTheScreen();

  // Status 4 shows up as sold, which proves that the event really brought new data.
  backend.on(getProductDetail, itemAnswer({ statusId: 4 }));
  await reload();
  expect(screen.getAllByText('Đã bán')).not.toHaveLength(0);

  await goBack();
  await reload();
  // The three calls are the opening, the pull to refresh and the first reload event. The event
  // after leaving must not add a fourth.
  expect(backend.calls(getProductDetail)).toHaveLength(3);
});

test('a late answer for the previous item is dropped', async () => {
  await openItem();
  // Held on to so that it can be answered after the request for item 8, in the reverse of the
  // order sent.
  const first = backend.lastCall(getProductDetail);
  await navigate('ProductDetail', { productId: 8 });
  await backend.lastCall(getProductDetail).reply(itemAnswer({ id: 8, productName: 'Xe đạp' }));
  await first.reply(itemAnswer());
  expect(screen.getByText('Xe đạp')).toBeOnTheScreen();
  expect(screen.queryByText('Ghế sofa')).toBeNull();
});

test('an item with null fields and no photos still shows', async () => {
  const product = { id: 7, price: null, description: null, appendInfo: null, createdAt: null, biddingInfo: null };
  // The product has no name, so "Đèn" can only come from the route's `productLitleInfo`.
  await openItem({ data: { product, seller: null, images: null } } as never, {
    productLitleInfo: { productName: 'Đèn' },
  });
  expect(screen.getByText('Đèn')).toBeOnTheScreen();
  // A null price is displayed as zero.
  expect(screen.getByText('0 đ')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Đang tải ảnh')).toBeNull();
});

test("free bargaining shows no price, and the offer count opens the offers' list", async () => {
  const openOffers = jest.fn();
  emitter.on(AppEvents.PRODUCT_DETAIL_OPEN_FREEDOM_OFFER_LIST, openOffers);
  await openItem(itemAnswer({ sellingType: 'PUBLIC_OFFER', biddingInfo: { bidNumber: 3 } }));
  expect(screen.getByText('Thương lượng')).toBeOnTheScreen();
  // Hidden elements are included because the text may be out of view for accessibility queries.
  expect(screen.getByText('Tự do trả giá', { includeHiddenElements: true })).toBeOnTheScreen();
  await press('3 lượt trả giá');
  expect(openOffers).toHaveBeenCalledTimes(1);
});

test('a vote shows what the backend answers, and nothing after a refusal', async () => {
  await openItem(itemAnswer({ votes: 2 }));
  await press('Bình chọn lên');
  // The first vote is still unanswered, so this press must not send another request.
  await press('Bình chọn lên');
  expect(backend.calls(upvoteAProductApi)).toHaveLength(1);
  // The refusal carries 9 votes on purpose: the count has to stay at 2.
  await backend.lastCall(upvoteAProductApi).reply({ responseCode: 500, data: { votes: 9 } });
  expect(screen.getByLabelText('2 điểm bình chọn')).toBeOnTheScreen();

  backend.on(upvoteAProductApi, { data: { votes: 5, vote: 'UP' } });
  await press('Bình chọn lên');
  expect(screen.getByLabelText('5 điểm bình chọn')).toBeOnTheScreen();
  expect(screen.getByLabelText('Bỏ bình chọn lên')).toBeOnTheScreen();
});

test('following changes after a successful answer, and a reload brings the true state', async () => {
  const onChange = jest.fn();
  emitter.on(AppEvents.PRODUCT_CHANGE_FOLLOW, onChange);
  await openItem(itemAnswer());
  await press('Quan tâm');
  await backend.lastCall(followInteractApi).reply({ responseCode: 403, responseText: 'Không được' });
  // The refusal shows no toast, and the button keeps its label, as the next press relies on it.
  expect(toasts()).toEqual([]);

  await press('Quan tâm');
  await backend.lastCall(followInteractApi).reply();
  expect(screen.getByText('Bỏ quan tâm')).toBeOnTheScreen();
  // One event for two presses: the refused one must not announce a change.
  expect(onChange).toHaveBeenCalledTimes(1);

  // The stubbed item is still one that isn't followed, so the reload overrides the local change.
  await reload();
  expect(screen.getByText('Quan tâm')).toBeOnTheScreen();
});

describe('the More button', () => {
  test.each([0, 1] as const)('is hidden at status %d', async statusId => {
    await openItem(itemAnswer({ statusId }));
    expect(screen.queryByLabelText('Tuỳ chọn khác')).toBeNull();
  });

  // Each row gives the menu entry, the item's status, the seller override and the screens that
  // should open. Without an override the viewer isn't the owner. In the last row the entry is
  // there, but pressing it opens nothing.
  test.each([
    ['Báo cáo mặt hàng', 3, undefined, [['ReportProduct', { productId: 7 }]]],
    ['Chỉnh sửa mặt hàng', 3, own, [['ProductEditting', { productId: 7 }]]],
    ['Xác nhận đã bán', 3, own, [['MySellingMarkAsSold', { productId: 7 }]]],
    ['Chỉnh sửa mặt hàng', 4, own, []],
  ] as const)('offers "%s" at status %d', async (row, statusId, seller, opened) => {
    await openItem(itemAnswer({ statusId }, seller));
    // The follow button is shown to everyone but the owner, so it also confirms which role the row
    // is testing.
    expect(!!screen.queryByText('Quan tâm')).toBe(!seller);
    await press('Tuỳ chọn khác');
    await waitForSheet();
    await press(row);
    // Gives a delayed navigation time to happen. Without it the row that expects no screen could
    // pass too early.
    await wait(1000);
    expect(openedScreens()).toEqual(opened);
  });
});
