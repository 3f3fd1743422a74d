/*
 * Drives the mark-as-sold screen from the choice of a candidate through the confirmation sheet to
 * the navigation after it, against a fake backend. `open`, `answerCandidates` and `openSheet` are
 * used in that order, since the sheet can only be reached once the candidates have loaded. Answers
 * given by hand let a test act while a request is pending; registered ones apply at once. The
 * item's detail matters twice: for opening the screen, and for finding out whether a sale with a
 * lost response has arrived.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getListChatInProductDetailApi, getProductDetail, markAsSoldProduct2Api } from '@/services/product/productApis';
import { GetProductNumberRequestAction } from '@/state/MyProductSellingList/actions';
import {
  alerts,
  backend,
  coverScreen,
  dispatchedTypes,
  goBack,
  openedScreens,
  paramsOf,
  press,
  pressAlertButton,
  renderScreen,
  routeNames,
  scrollToEnd,
  toasts,
  wait,
  waitForSheet,
} from '@/testing';
import { itemAnswer } from '@/testing/productDetail';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { MySellingMarkAsSold } from './MySellingMarkAsSold';

/**
 * The conversation id and the user id differ on purpose in these tests: rows are chosen by the
 * first, while the sale must send the second.
 */
const lan = { id: 31, userId: 4, fullname: 'Lan' };
const minh = { id: 32, userId: 5, fullname: 'Minh' };

const open = (productId = 7) =>
  renderScreen(<MySellingMarkAsSold />, { name: 'MySellingMarkAsSold', params: { productId } });

/**
 * `offset` is a page number, and `last` false announces a further page.
 */
const answerCandidates = (dataArray: (typeof lan)[], offset = 0, last = true) =>
  backend.lastCall(getListChatInProductDetailApi).reply({ dataArray, pageable: { limit: 20, offset, last } });

async function openSheet() {
  await press('Xác nhận đã bán');
  await waitForSheet();
}

// A default that a test can replace by registering another answer for the same call.
beforeEach(() => backend.on(getProductDetail, itemAnswer()));

test('a sale to a chosen person needs both ticks, survives a refusal and leads to the rating', async () => {
  const emit = jest.spyOn(emitter, 'emit');
  await open();
  await answerCandidates([lan], 0, false);
  await scrollToEnd();
  // Lan's page has been answered, yet her row is not shown while the next page is outstanding.
  expect(screen.queryByText('Lan')).toBeNull();
  await answerCandidates([minh], 1);
  expect(screen.getByRole('button', { name: 'Xác nhận đã bán' })).toBeDisabled();

  await press('Minh');
  await openSheet();
  await press('Tôi đã giao hàng cho người mua.');
  expect(screen.getByRole('button', { name: 'Tôi chắc chắn' })).toBeDisabled();
  await press('Tôi đã nhận tiền từ người mua.');
  await press('Tôi chắc chắn');
  // Pressed while the sale is pending, so it must not add a request; the two bodies checked below
  // are this attempt and the later retry.
  await press('Tôi chắc chắn');
  await backend.lastCall(markAsSoldProduct2Api).reply({ responseCode: 409, responseText: 'Đang bận' });
  expect([toasts(), openedScreens()]).toEqual([['Đang bận'], []]);

  // No tick is repeated after the refusal, which proves that the sheet kept them.
  await press('Tôi chắc chắn');
  await backend.lastCall(markAsSoldProduct2Api).reply();
  // Gives the sheet time to close, as the navigation waits for that.
  await wait(1000);
  expect(backend.calls(markAsSoldProduct2Api).map(({ body }) => body)).toEqual(
    Array(2).fill({ productId: 7, buyerId: 5 }),
  );
  expect(openedScreens('replace')).toEqual([
    ['SellerRatingBuyer', { infoBuyerSelected: minh, productId: 7, ratingType: 'SELLER_RATING_BUYER' }],
  ]);
  expect(emit).toHaveBeenCalledWith(AppEvents.PRODUCT_DETAIL_RELOAD);
  expect(emit).toHaveBeenCalledWith(AppEvents.SELLING_PRODUCT_REFRESH_LIST);
  expect(dispatchedTypes()).toContain(GetProductNumberRequestAction.type);
});

test('a sale whose response was lost goes on to the rating, but not without a chosen buyer', async () => {
  await open();
  await answerCandidates([lan]);
  await press('Lan');
  await openSheet();
  await press(['Tôi đã giao hàng cho người mua.', 'Tôi đã nhận tiền từ người mua.']);
  backend.on(markAsSoldProduct2Api, new ApiError(601, 'Mất mạng'));
  // The sale request fails in both attempts, so the item's status decides: with 6 the error is
  // shown, with 4 the sale counts as done and the rating opens.
  backend.on(getProductDetail, itemAnswer({ statusId: 6 }));
  await press('Tôi chắc chắn');
  expect(toasts()).toEqual(['Mất mạng']);

  backend.on(getProductDetail, itemAnswer({ statusId: 4 }));
  await press('Tôi chắc chắn');
  await wait(1000);
  expect(routeNames()).toEqual(['MainTabbar', 'SellerRatingBuyer']);
});

test('a lost sale that has arrived leads to the rating of its own buyer, whoever is chosen afterwards', async () => {
  await open(8);
  await answerCandidates([lan, minh]);
  await press('Lan');
  await openSheet();
  await press(['Tôi đã giao hàng cho người mua.', 'Tôi đã nhận tiền từ người mua.']);
  backend.on(markAsSoldProduct2Api, new ApiError(601, 'Mất mạng'));
  // With the detail failing as well, the first attempt can't tell whether the sale arrived, and
  // the error is shown.
  backend.on(getProductDetail, new ApiError(601, 'Mất mạng'));
  await press('Tôi chắc chắn');
  expect(toasts()).toEqual(['Mất mạng']);

  await press('Minh');
  backend.on(getProductDetail, itemAnswer({ statusId: 4 }));
  await press('Tôi chắc chắn');
  await wait(1000);
  // The second confirmation finds the sale in the item's detail and sends nothing for Minh. The
  // rating and the toast therefore belong to Lan, who was sent first.
  expect(backend.calls(markAsSoldProduct2Api)).toHaveLength(1);
  expect(paramsOf('SellerRatingBuyer')).toMatchObject({ infoBuyerSelected: lan });
  expect(toasts().at(-1)).toBe('Mặt hàng đã được xác nhận bán cho Lan trước đó.');
});

// Without candidates the sale can be confirmed straight away; with some, the outside row has to be
// chosen first.
test.each([[[]], [[lan]]])('a sale outside the app sends no buyer (candidates: %j)', async candidates => {
  backend.on(markAsSoldProduct2Api, {});
  await open();
  await answerCandidates(candidates);
  if (candidates.length) {
    await press('Tôi bán bên ngoài ứng dụng');
  }
  await openSheet();
  await press('Tôi chắc chắn', { waitMs: 100 });
  await wait(1000);
  // `toStrictEqual` also rejects a `buyerId` key that is present but undefined.
  expect(backend.lastCall(markAsSoldProduct2Api).body).toStrictEqual({ productId: 7 });
  expect([toasts(), routeNames()]).toEqual([['Thành công!'], ['MainTabbar']]);
});

test('a sale that is confirmed under another screen goes on when the seller is back', async () => {
  await open();
  await answerCandidates([]);
  await openSheet();
  await press('Tôi chắc chắn');
  await coverScreen();
  await backend.lastCall(markAsSoldProduct2Api).reply();
  await wait(1000);
  // The sale is confirmed by now, but the covering screen must stay on top until the seller leaves
  // it.
  expect(routeNames().at(-1)).toBe('Cover');
  await goBack();
  expect(routeNames()).not.toContain('MySellingMarkAsSold');
});

test('candidates that failed to load are an error, not an empty list', async () => {
  await open();
  await backend.lastCall(getListChatInProductDetailApi).reply({ responseCode: 403, responseText: 'Đang bận' });
  expect(screen.getByText('Đang bận')).toBeOnTheScreen();
  // An empty list allows confirming an outside sale, so a failed load must not offer the same
  // button.
  expect(screen.queryByText('Xác nhận đã bán')).toBeNull();
  await press('Thử lại');
  await answerCandidates([lan]);
  expect(screen.getByText('Lan')).toBeOnTheScreen();
});

test('an item that fails to load closes the screen', async () => {
  backend.on(getProductDetail, new ApiError(404));
  await open();
  expect(alerts()).toEqual([['Lỗi', 'Xảy ra lỗi tải dữ liệu. Vui lòng thử lại.']]);
  await pressAlertButton('OK');
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('without an item nothing is requested', async () => {
  // A row whose item has no id leads here with 0.
  await open(0);
  expect(backend.calls()).toEqual([]);
  expect(screen.getByText('Không tìm thấy người mua')).toBeOnTheScreen();
});
