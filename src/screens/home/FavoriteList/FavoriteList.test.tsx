import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';

import { lastCall, navigation, openList, pageOf, press, pull, reachEnd } from '../listsForTests';

import { FavoriteList } from './FavoriteList';

jest.mock('@/services/restClient');
jest.useFakeTimers();

const ITEMS = 'getFavoriteProducts';
const COUNT = 'getFavoriteProductNumber';

beforeEach(() => openList(FavoriteList));

test('the number stays when a count fails or comes late, and goes down to 0', async () => {
  await lastCall(ITEMS).answer(pageOf([1, 2]));
  await lastCall(COUNT).answer({ data: 2 });
  await pull();
  await lastCall(COUNT).answer({ responseCode: 201, data: 5 });
  await pull();
  await lastCall(COUNT).fail(new ApiError(601));
  expect(screen.getByText('2 mặt hàng')).toBeOnTheScreen();

  await pull();
  const late = lastCall(COUNT);
  await pull();
  await lastCall(COUNT).answer({ data: 0 });
  await late.answer({ data: 1 });
  expect(screen.getByText('0 mặt hàng')).toBeOnTheScreen();
});

test('the empty view goes while the list loads again', async () => {
  await lastCall(ITEMS).answer(pageOf([], { last: true }));
  expect(screen.getByText('DANH SÁCH TRỐNG')).toBeOnTheScreen();
  await pull();
  expect(screen.queryByText('DANH SÁCH TRỐNG')).toBeNull();
});

test('pages keep their own size, whatever the backend names', async () => {
  await lastCall(ITEMS).answer(pageOf([1, 2, 3], { limit: 50 }));
  await reachEnd();
  expect(lastCall(ITEMS).query).toEqual({ offset: 3, limit: 8 });
});

test('back leads to the tabs, past what lies between', async () => {
  await press('Quay lại');
  expect(navigation.getCurrentRoute()?.name).toBe('Tabs');
});
