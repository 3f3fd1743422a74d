/*
 * Runs the saved keyword list against a fake backend whose replies each test gives by hand, so the
 * state between a request and its reply can be checked. One test covers removals and their effect
 * on paging, the other failed and empty loads.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { deleteKeywordApi, getKeywordsApi } from '@/services/keywords/keywordApis';
import { backend, press, renderScreen, scrollToEnd, toasts } from '@/testing';

import { KeywordList } from './KeywordList';

const page = (ids: number[]) => ({
  dataArray: ids.map(id => ({ id, keyword: `từ ${id}` })),
  pageable: { limit: 10, offset: 0, last: false },
});

test('a removal moves the next page, and a refused one keeps its row', async () => {
  await renderScreen(<KeywordList />);
  await backend.lastCall(getKeywordsApi).reply(page([1, 2, 3]));
  await press('Bỏ thông báo từ 1');
  // The first request is still unanswered, so this second press must not send another.
  await press('Bỏ thông báo từ 1');
  expect(backend.calls(deleteKeywordApi).map(({ body }) => body)).toEqual([{ id: 1 }]);
  await backend.lastCall(deleteKeywordApi).reply();
  expect(screen.queryByText('từ 1')).toBeNull();

  await press('Bỏ thông báo từ 2');
  await backend.lastCall(deleteKeywordApi).reply({ responseCode: 403, responseText: 'Không được phép' });
  expect(screen.getByText('Không được phép')).toBeOnTheScreen();
  await press('Đóng');
  expect(screen.getByText('từ 2')).toBeOnTheScreen();
  expect(toasts()).toEqual(['Bỏ thông báo thành công.']);

  await scrollToEnd();
  // Three rows were loaded and one was removed, so the next page starts at 2. An offset of 3 would
  // skip a keyword, as the rows on the server have moved up too.
  expect(backend.lastCall(getKeywordsApi).query).toEqual({ limit: 10, offset: 2 });
});

test('each failed load opens the popup, and only a successful one shows the empty view', async () => {
  await renderScreen(<KeywordList />);
  // The second round shows that the popup opens again after having been closed once.
  for (const message of ['Lỗi một', 'Lỗi hai']) {
    await backend.lastCall(getKeywordsApi).reply(new ApiError(500, message));
    expect(screen.getByText(message)).toBeOnTheScreen();
    await press('Đóng');
    expect(screen.queryByText(/Lỗi|DANH SÁCH TRỐNG/)).toBeNull();
    await press('Tải lại');
  }
  await backend.lastCall(getKeywordsApi).reply(page([]));
  expect(screen.getByText('DANH SÁCH TRỐNG')).toBeOnTheScreen();
});
