/*
 * Checks the choice of an item to attach: the mark on the current one, the paging after a failure,
 * the handover to the caller, and the empty list.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getShareableProductsApi } from '@/services/product/productApis';
import { backend, press, productPage, renderScreen, routeNames, scrollToEnd } from '@/testing';

import { ShareableProduct } from './ShareableProduct';

const callback = jest.fn();
/**
 * The ids 1 to 20 fill exactly one page, so the next must start at 20.
 */
const ids = Array.from({ length: 20 }, (_, index) => index + 1);

/**
 * Without an id no item is attached yet.
 */
const open = (selectedId?: number) =>
  renderScreen(<ShareableProduct />, { name: 'ShareableProduct', params: { selectedId, callback } });

test('marks the attached item, asks again for a page that failed, and hands over the choice', async () => {
  await open(2);
  await backend.lastCall(getShareableProductsApi).reply(productPage(ids, { limit: 20 }));
  expect(screen.getByRole('radio', { name: 'Món 2', checked: true })).toBeOnTheScreen();
  expect(screen.getByRole('radio', { name: 'Món 1', checked: false })).toBeOnTheScreen();

  await scrollToEnd();
  await backend.lastCall(getShareableProductsApi).reply(new ApiError(500));
  await scrollToEnd();
  // The failed page added no rows, so the third request repeats the offset of the second.
  expect(backend.calls(getShareableProductsApi).map(({ query }) => query)).toEqual([
    { limit: 20, offset: 0 },
    { limit: 20, offset: 20 },
    { limit: 20, offset: 20 },
  ]);

  await press('Món 1');
  expect(callback).toHaveBeenCalledWith(expect.objectContaining({ id: 1 }));
  // The choice also closes the screen, with no separate button to confirm it.
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('says so when nothing is on sale', async () => {
  backend.on(getShareableProductsApi, productPage([], { last: true }));
  await open();
  expect(screen.getByText('Không có mặt hàng đang bán')).toBeOnTheScreen();
  // The hint above the items would make no sense without any, so it must be absent.
  expect(screen.queryByText(/^Bạn chỉ có thể chọn/)).toBeNull();
});
