/*
 * Exercises the screen and its two tabs through rendered text, presses and the requests that reach
 * a fake backend. `open` starts the watchers, registers the counters, renders and answers the
 * first list request; tests that need that request pending or failed render the screen themselves.
 * Replies go to the latest matching call, so the order of presses, events and answers matters.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import {
  deleteASellingProductApi,
  getMyProductListNumberApi,
  mySellingProductList,
} from '@/services/product/productApis';
import type { SellingRecord } from '@/services/product/productTypes';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { SetRatingLineAction } from '@/state/RateApp/actions';
import {
  backend,
  coverScreen,
  dispatch,
  getState,
  goBack,
  openedScreens,
  perform,
  press,
  renderScreen,
  scrollToEnd,
  setAppState,
  startWatchers,
  toasts,
  wait,
} from '@/testing';
import { emitter } from '@/utils/emitter';
import { isNotificationTurnOff } from '@/utils/functional/notifications';

import { MyProductList } from './MyProductList';

jest.mock('@/utils/functional/notifications');

const item = (id: number, fields?: Partial<SellingRecord>): SellingRecord => ({
  id,
  productName: `Món ${id}`,
  statusId: 3,
  ...fields,
});
/**
 * With `last` false the list knows of another page and asks for it when scrolled to the end.
 */
const answer = (dataArray: SellingRecord[], last = true) =>
  backend.lastCall(mySellingProductList).reply({ dataArray, pageable: { limit: 20, offset: 0, last } });
/**
 * The offset counts pages, not rows: the second page of 20 is requested as `SELLING 1`.
 */
const requests = () => backend.calls(mySellingProductList).map(({ query }) => `${query.type} ${query.offset}`);

/**
 * The counters must be registered before the render, which leads to their request. The short wait
 * lets the screen settle; until then no list is mounted, so there would be no call to answer.
 */
async function open(rows: SellingRecord[], last = true) {
  startWatchers();
  backend.on(getMyProductListNumberApi, { data: { selling: 100, approving: 99 } });
  await renderScreen(<MyProductList />);
  await wait(10);
  await answer(rows, last);
}

test('a row shows its item and leads to it or to taking it down', async () => {
  await open([item(1, { sellingType: 'PUBLIC_OFFER', negotiable: true, areaText: 'Quận 1, Hồ Chí Minh' })]);
  expect(screen.getByText('Quận 1')).toBeOnTheScreen();
  // The item is negotiable, but `PUBLIC_OFFER` suppresses that label.
  expect(screen.queryByText('Cho trả giá')).toBeNull();
  await press(/^Món 1, Trả giá tự do/);
  await goBack();
  await press('Gỡ bài');
  expect(openedScreens()).toMatchObject([
    ['ProductDetail', { productId: 1 }],
    ['MySellingMarkAsSold', { productId: 1 }],
  ]);
});

test('only the focused list hears its event, and each reloads on focus', async () => {
  await open([item(1)], false);
  await scrollToEnd();
  await perform(() => emitter.emit('SELLING_PRODUCT_REFRESH_LIST'));
  await press('Bị ẩn (99)');
  await perform(() => emitter.emit('SELLING_PRODUCT_REFRESH_LIST'));
  await perform(() => emitter.emit('PENDING_PRODUCT_REFRESH_LIST'));
  await press('Đang bán (99+)');
  // In order: the first page, the second after scrolling, and the reload by event. Switching tabs
  // loads `APPROVING`; the next selling event adds nothing, as losing focus removed that listener,
  // while the pending event adds the second `APPROVING`. Switching back gives the last `SELLING`.
  expect(requests()).toEqual(['SELLING 0', 'SELLING 1', 'SELLING 0', 'APPROVING 0', 'APPROVING 0', 'SELLING 0']);
});

// The cover arrives before the screen settles, so the list mounts without focus and its focus
// effect can't start the load.
test('the first load happens behind a sheet that covers the list from the start', async () => {
  await renderScreen(<MyProductList />);
  await coverScreen();
  await wait(10);
  expect(requests()).toEqual(['SELLING 0']);
});

test('a failed first load is not shown as an empty list', async () => {
  await renderScreen(<MyProductList />);
  await wait(10);
  await backend.lastCall(mySellingProductList).reply(new ApiError(601));
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  expect(screen.queryByText('Không có mặt hàng đang bán')).toBeNull();
});

test('a failed reload keeps the rows and the counts, which a sign-out empties', async () => {
  await open([item(1)]);
  backend.on(getMyProductListNumberApi, { responseCode: 500 });
  await coverScreen();
  await goBack();
  await backend.lastCall(mySellingProductList).reply(new ApiError(601));
  expect(screen.getByText('Món 1')).toBeOnTheScreen();
  // The 100 from the first answer still gives "99+", so the failed counter request has not
  // overwritten it.
  expect(screen.getByText('Đang bán (99+)')).toBeOnTheScreen();
  await press('Tải lại');
  await answer([]);
  expect(screen.getByText('Không có mặt hàng đang bán')).toBeOnTheScreen();

  await perform(() => dispatch(SignOutSuccessAction()));
  expect(getState().MyProductSellingList.myProductNumber).toEqual({});
});

test('a rejected item is deleted once, and stays when that is refused or fails', async () => {
  await open([]);
  await press('Bị ẩn (99)');
  // The two statuses differ, so at most one row offers "Xoá" and the presses below have a single
  // target.
  await answer([item(1, { statusId: 2 }), item(2, { statusId: 1 })]);
  for (const reply of [
    { responseCode: 403, responseText: 'Không xoá được' },
    new ApiError(601),
    { responseCode: 200 },
  ]) {
    await press('Xoá');
    // This press falls while the first request is pending and must not send another: six presses
    // make three calls.
    await press('Xoá');
    await backend.lastCall(deleteASellingProductApi).reply(reply);
  }
  expect(backend.calls(deleteASellingProductApi)).toHaveLength(3);
  expect(toasts()).toEqual(['Không xoá được', 'Thao tác thất bại. Vui lòng thử lại', 'Đã xoá thành công!']);
  // Only the third attempt succeeds, so only it adds a reload.
  expect(requests()).toEqual(['SELLING 0', 'APPROVING 0', 'APPROVING 0']);
});

test('the rating prompt opens the review, or goes away', async () => {
  dispatch(SetRatingLineAction(true));
  await open([item(1)]);
  await press('Đồng ý');
  expect(openedScreens()).toEqual([['OnboardReviewApp']]);
  await goBack();
  await press('Để sau');
  expect(screen.queryByText('Chúc mừng bạn đã mua bán thành công.')).toBeNull();
});

test('the notification warning follows the permission at each return to the app', async () => {
  jest.mocked(isNotificationTurnOff).mockResolvedValue(true);
  await open([]);
  // The permission is read when the app becomes active, not on mount, so the warning is still
  // absent here.
  expect(screen.queryByText('Mở thông báo')).toBeNull();
  await setAppState('background', 'active');
  await press('Mở thông báo');
  expect(openedScreens()).toEqual([['NotificationRequestPermission']]);
  await goBack();

  jest.mocked(isNotificationTurnOff).mockResolvedValue(false);
  await setAppState('background', 'active');
  expect(screen.queryByText('Mở thông báo')).toBeNull();
});
