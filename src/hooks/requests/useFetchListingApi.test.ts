/*
 * Feeds the paged list hook one prepared response per call and checks the list, paging and status
 * that it renders. The cases cover joining pages, replacing the list, failures, a page overtaken
 * by a refresh, and edits made by the screen itself.
 */
import { act, renderHook } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { deferred } from '@/testing/time';

import { useFetchListingApi } from './useFetchListingApi';

type PageResponse = ResponseEnvelope<string, number>;

const failure = new ApiError(500, 'Máy chủ gặp sự cố');

/**
 * `offset` accepts any type so that a test can send it as a string, and a page may come without
 * its `dataArray`.
 */
const page = (offset: unknown, dataArray?: number[], last = false) =>
  ({ responseCode: 200, dataArray, pageable: { limit: 2, offset, last } }) as PageResponse;

function openList() {
  const service = jest.fn<Promise<PageResponse>, []>();
  const { result } = renderHook(() => useFetchListingApi(service));
  const load = (outcome: Promise<PageResponse>) => {
    service.mockReturnValueOnce(outcome);
    return act(async () => result.current.excute());
  };
  return { result, load };
}

it('appends pages and advances the offset; the first page replaces the list', async () => {
  const { result, load } = openList();
  await load(Promise.resolve(page(0, [1, 2])));
  await load(Promise.resolve(page(2, [3], true)));
  // The offset advances by the items received, 2 + 1 = 3, not by the limit, which would give 4.
  expect(result.current).toMatchObject({ list: [1, 2, 3], pageable: { limit: 2, offset: 3, last: true } });

  // Only the number 0 marks a first page: the string '0' makes the hook append 4 instead of
  // starting over.
  await load(Promise.resolve(page('0', [4])));
  expect(result.current).toMatchObject({ list: [1, 2, 3, 4], emptyData: false });

  await load(Promise.resolve(page(0)));
  expect(result.current).toMatchObject({ list: [], emptyData: true, pageable: { offset: 0, last: false } });
});

it('keeps the list on screen through a failure and a reload', async () => {
  const { result, load } = openList();
  await load(Promise.resolve(page(0, [1, 2])));

  await load(Promise.reject(failure));
  expect(result.current).toMatchObject({ list: [1, 2], status: 'FAILURE', loading: false, error: failure });

  // A promise that never settles holds the hook in mid-request, where the old error is already
  // cleared but the items remain.
  await load(new Promise(() => undefined));
  expect(result.current).toMatchObject({ list: [1, 2], status: 'REQUEST', loading: true, error: undefined });
});

it('ignores a stale page after a refresh', async () => {
  const { result, load } = openList();
  const stale = deferred<PageResponse>();
  await load(Promise.resolve(page(0, [1, 2])));
  await load(stale.promise);
  await load(Promise.resolve(page(0, [7, 8])));

  // This page continues the list from before the refresh; accepting it would put 3 and 4 after 7
  // and 8.
  await act(async () => stale.resolve(page(2, [3, 4])));

  expect(result.current).toMatchObject({ list: [7, 8], pageable: { offset: 2 } });
});

it('treats an undefined response as a failure', async () => {
  const { result, load } = openList();
  await load(Promise.resolve(undefined as unknown as PageResponse));
  // Reading the missing response throws, and the error must end up in the state instead of leaving
  // the list loading.
  expect(result.current).toMatchObject({ status: 'FAILURE', error: expect.any(TypeError) });
});

it('deepChanged edits the rendered state, even through a reference from the first render', async () => {
  const { result, load } = openList();
  const { deepChanged } = result.current;
  await load(Promise.resolve(page(0, [1, 2])));

  act(() => {
    deepChanged(({ list }) => ({ list: list?.map(item => item * 10), emptyData: true }));
    deepChanged(({ list }) => ({ list: list?.slice(1) }));
  });

  // Both edits start from the rendered [1, 2], so the second gives [2]; building on the first
  // would give [20]. `emptyData` survives because an edit replaces only the fields it returns.
  expect(result.current).toMatchObject({ list: [2], emptyData: true, status: 'SUCCESS' });
});
