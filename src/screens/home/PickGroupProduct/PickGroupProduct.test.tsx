import { act, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { share } from '@/platform/share/share';

import { callsTo, lastCall, navigation, openList, pageOf, press, pull, reachEnd } from '../listsForTests';

import { PickGroupProduct } from './PickGroupProduct';

jest.mock('@/services/restClient');
jest.mock('@/platform/share/share', () => ({ share: jest.fn(async () => {}) }));
jest.useFakeTimers();

const ITEMS = 'getPickAdsProducts';

test('shares the latest link that it has learnt, and nothing without one', async () => {
  await openList(PickGroupProduct, { id: 1 });
  await press('Chia sẻ');
  expect(share).not.toHaveBeenCalled();

  await lastCall(ITEMS).answer({ ...pageOf([1, 2]), data: { dynamicLink: 'https://link.example/1' } });
  await reachEnd();
  await lastCall(ITEMS).answer({ ...pageOf([3, 4], { offset: 2 }), data: {} });
  await press('Chia sẻ');
  expect(share).toHaveBeenLastCalledWith('https://link.example/1');

  await act(async () => navigation.navigate('List', { id: '2&limit=1', dynamicLink: 'https://link.example/2' }));
  await press('Chia sẻ');
  expect(share).toHaveBeenLastCalledWith('https://link.example/2');
  expect(lastCall(ITEMS).query).toEqual({ adId: '2&limit=1', limit: 10, offset: 0 });
  expect(screen.queryByText('Món 1')).toBeNull();
});

test('a pull waits for the page on its way; if that fails, the group starts anew', async () => {
  await openList(PickGroupProduct, { id: 1 });
  await lastCall(ITEMS).answer(pageOf([1, 2]));
  await reachEnd();
  await pull();
  await lastCall(ITEMS).fail(new ApiError(601, 'Lỗi internet'));
  expect(screen.queryByText('Món 1')).toBeNull();

  await press('Tải lại');
  expect(callsTo(ITEMS).map(({ query }) => query.offset)).toEqual([0, 2, 0]);
  expect(screen.queryByText('Danh sách trống')).toBeNull();
});
