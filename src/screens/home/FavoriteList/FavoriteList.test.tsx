import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getFavoriteProductListApi, getFavoriteProductNumberApi } from '@/services/product/productApis';
import {
  backend,
  currentRoute,
  press,
  productPage,
  pullToRefresh,
  renderScreen,
  scrollToEnd,
  setState,
  wait,
} from '@/testing';

import { FavoriteList } from './FavoriteList';

const ITEMS = getFavoriteProductListApi;
const COUNT = getFavoriteProductNumberApi;

beforeEach(async () => {
  await renderScreen(<FavoriteList />, { name: 'FavoriteList', below: ['MainTabbar', 'FAQs'] });
  await wait(600);
});

test('the count ignores failed and stale responses, and can drop to 0', async () => {
  await backend.lastCall(ITEMS).reply(productPage([1, 2]));
  await backend.lastCall(COUNT).reply({ data: 2 });
  await pullToRefresh();
  await backend.lastCall(COUNT).reply({ responseCode: 201, data: 5 });
  await pullToRefresh();
  await backend.lastCall(COUNT).reply(new ApiError(601));
  expect(screen.getByText('2 mặt hàng')).toBeOnTheScreen();

  await pullToRefresh();
  const late = backend.lastCall(COUNT);
  await pullToRefresh();
  await backend.lastCall(COUNT).reply({ data: 0 });
  await late.reply({ data: 1 });
  expect(screen.getByText('0 mặt hàng')).toBeOnTheScreen();
});

test('hides the empty view during a refresh', async () => {
  await backend.lastCall(ITEMS).reply(productPage([], { last: true }));
  expect(screen.getByText('DANH SÁCH TRỐNG')).toBeOnTheScreen();
  await pullToRefresh();
  expect(screen.queryByText('DANH SÁCH TRỐNG')).toBeNull();
});

test('keeps its own page size, whatever limit the backend returns', async () => {
  await backend.lastCall(ITEMS).reply(productPage([1, 2, 3], { limit: 50 }));
  await scrollToEnd();
  expect(backend.lastCall(ITEMS).query).toEqual({ offset: 3, limit: 8 });
});

test('the next page skips no favourite after one has been given up', async () => {
  await backend.lastCall(ITEMS).reply(productPage([1, 2, 3]));
  setState({ Toggles: { favourite: { 1: { isLiked: false, likes: 0 }, 2: { isLiked: true, likes: 1 } } } });
  await scrollToEnd();
  expect(backend.lastCall(ITEMS).query.offset).toBe(2);
});

test('back pops all the way to the tabs', async () => {
  await press('Quay lại');
  expect(currentRoute().name).toBe('MainTabbar');
});
