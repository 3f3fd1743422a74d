/*
 * Tests sharing and reloading on the screen of one advertisement's items. Each test opens the
 * screen, answers its page requests by hand through the fake backend, and checks the shared link
 * or the offsets requested.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { share } from '@/platform/share/share';
import { getDataPickGroupProductApi } from '@/services/pickGroupProduct/pickGroupProductApis';
import { backend, navigate, press, productPage, pullToRefresh, renderScreen, scrollToEnd, wait } from '@/testing';

import { PickGroupProduct } from './PickGroupProduct';

jest.mock('@/platform/share/share', () => ({ share: jest.fn(async () => {}) }));

const ITEMS = getDataPickGroupProductApi;

/**
 * Leaves the first page request unanswered, so each test decides when and how it is answered.
 */
async function open() {
  await renderScreen(<PickGroupProduct />, { name: 'PickGroupProduct', params: { id: 1 } });
  await wait(600);
}

test('shares the latest known link, and nothing without one', async () => {
  await open();
  await press('Chia sẻ');
  expect(share).not.toHaveBeenCalled();

  await backend.lastCall(ITEMS).reply({ ...productPage([1, 2]), data: { dynamicLink: 'https://link.example/1' } });
  await scrollToEnd();
  // The second page brings no link, so the one from the first page must survive.
  await backend.lastCall(ITEMS).reply({ ...productPage([3, 4], { offset: 2 }), data: {} });
  await press('Chia sẻ');
  expect(share).toHaveBeenLastCalledWith('https://link.example/1', undefined);

  // The id contains query characters. It must arrive whole as adId, with the limit still 10.
  await navigate('PickGroupProduct', { id: '2&limit=1', dynamicLink: 'https://link.example/2' });
  await press('Chia sẻ');
  expect(share).toHaveBeenLastCalledWith('https://link.example/2', undefined);
  expect(backend.lastCall(ITEMS).query).toEqual({ adId: '2&limit=1', limit: 10, offset: 0 });
  expect(screen.queryByText('Món 1')).toBeNull();
});

test('a refresh is ignored while a page loads; if that page fails, retry starts from the first', async () => {
  await open();
  await backend.lastCall(ITEMS).reply(productPage([1, 2]));
  await scrollToEnd();
  await pullToRefresh();
  await backend.lastCall(ITEMS).reply(new ApiError(601, 'Lỗi internet'));
  expect(screen.queryByText('Món 1')).toBeNull();

  await press('Tải lại');
  // The middle refresh added no request: offset 0 is the opening, 2 the failed page and the last 0
  // the retry.
  expect(backend.calls(ITEMS).map(({ query }) => query.offset)).toEqual([0, 2, 0]);
  expect(screen.queryByText('Danh sách trống')).toBeNull();
});
