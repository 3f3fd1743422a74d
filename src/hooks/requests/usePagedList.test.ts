import { act, renderHook } from '@testing-library/react-native';

import type { FeedRecord } from '@/models/FeedBlock';
import type { Pageable } from '@/models/ResponseEnvelope';
import { feedService } from '@/services/product/feedService';
import { createFeedList } from '@/state/pagedList/createFeedList';
import type { Paging } from '@/state/pagedList/createPagedList';
import { entriesOf } from '@/state/pagedList/joinPage';
import { actionTypes } from '@/utils/actionTypes';

import { usePagedList } from './usePagedList';

const types = actionTypes('@@', ['ON_FIRST_LOADING', 'LIST_REQUEST', 'LIST_SUCCESS', 'LIST_FAILURE', 'LIST_REFRESH']);
const items = (from: number, length: number): FeedRecord[] => Array.from({ length }, (_, at) => ({ id: from + at }));

type Query = Paging & { order?: string };

/** A list whose calls wait until the test answers them. */
function setUp(limit: number, sendsAtDate?: boolean) {
  const calls: { query: Query; resolve: (answer: unknown) => void; reject: (error: Error) => void }[] = [];
  const api = (query: Query) => new Promise((resolve, reject) => calls.push({ query, resolve, reject }));
  const list = createFeedList<{ order?: string }>({ types, limit, sendsAtDate, service: feedService(api as never) });
  const { result } = renderHook(() => usePagedList(list));

  const answer = (dataArray: FeedRecord[], pageable?: Partial<Pageable> | null, call = calls.shift()!) => {
    const { offset } = call.query;
    const data = { dataArray, pageable: pageable === null ? undefined : { limit, offset, last: false, ...pageable } };
    return act(async () => call.resolve(data));
  };
  return {
    calls,
    result,
    answer,
    fail: () => act(async () => calls.shift()!.reject(new Error('Mất kết nối'))),
    shown: () => entriesOf(result.current.list).map(({ data }) => data.id),
  };
}

beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

test('a next page goes on behind all entries held, with the choices and the time of the first', async () => {
  const { result, calls, answer, shown } = setUp(4, true);
  act(() => result.current.load({ order: 'NEWEST' }));
  const wide: FeedRecord = { type: 'ADS', id: 50, layoutFormat: '1:2' };
  await answer([...items(1, 3), wide], { atDate: 'noon' });

  act(() => result.current.loadMore());
  act(() => result.current.loadMore());
  expect(calls.map(({ query }) => query)).toEqual([{ order: 'NEWEST', limit: 4, offset: 4, atDate: 'noon' }]);
  await answer(items(4, 1), { last: true });

  expect(shown()).toEqual([1, 2, 50, 3, 4]);
  expect(result.current.list).toHaveLength(3);
  act(() => result.current.loadMore());
  expect(calls).toEqual([]);
});

test('a failed page is asked for again only on purpose, and a failed refresh from the start', async () => {
  const { result, calls, answer, fail, shown } = setUp(3);
  act(() => result.current.load({}));
  await answer(items(1, 3));
  act(() => result.current.loadMore());
  await fail();

  act(() => result.current.loadMore());
  expect(calls).toEqual([]);
  act(() => result.current.retry());
  await answer(items(4, 3));
  expect(shown()).toEqual([1, 2, 3, 4, 5, 6]);

  act(() => result.current.refresh({}));
  await fail();
  expect(result.current).toMatchObject({ list: [], refreshing: false, status: 'FAILURE' });
  act(() => result.current.retry());
  expect(calls[0]?.query.offset).toBe(0);
});

test('answers that a refresh has overtaken are dropped', async () => {
  const { result, calls, answer, shown } = setUp(2);
  act(() => result.current.load({}));
  await answer(items(1, 2));
  act(() => result.current.loadMore());
  act(() => result.current.refresh({ order: 'NEAREST' }));
  act(() => result.current.refresh({ order: 'PRICE_LOW_TO_HIGH' }));

  await answer(items(30, 2), {}, calls.pop());
  await answer(items(3, 2));
  await answer(items(20, 2));

  expect(shown()).toEqual([30, 31]);
});

test.each<[string, FeedRecord[], Partial<Pageable> | null, number]>([
  ['an empty page', [], {}, 1],
  ['a page that does not say where it stands', items(1, 4), null, 1],
  ['the first page again', items(1, 4), { offset: 0 }, 1],
  ['the same items under any offset', items(1, 4), {}, 5],
])('a backend that answers with %s is not asked for ever', async (_, records, pageable, asked) => {
  const { result, calls, answer, shown } = setUp(4);
  act(() => result.current.load({}));
  await answer(items(1, 4));
  act(() => result.current.loadMore());

  for (let page = 0; page < asked; page++) {
    await answer(records, pageable);
  }

  expect(calls).toEqual([]);
  expect(result.current.pageable.last).toBe(true);
  expect(shown()).toEqual([1, 2, 3, 4]);
});

test.each([1, 2, 3, 4])('no item comes twice or is lost, whatever the mix and the network (seed %i)', async seed => {
  let state = seed;
  const below = (count: number) => (state = (state * 48271) % 2147483647) % count;

  for (let round = 0; round < 60; round++) {
    const records = Array.from({ length: below(60) }, (_, index): FeedRecord => {
      // Advertisements and cards count their ids apart from the items.
      const id = 1 + below(9);
      const others: FeedRecord[] = [
        { type: 'ADS', id, layoutFormat: '1:1' },
        { type: 'ADS', id, layoutFormat: '1:2' },
        { type: 'ADS', id },
        { type: 'THREAD_NEW', data: { id } },
      ];
      return others[below(9)] ?? { id: index + 1 };
    });
    const expected = records.flatMap(record => (record.type ? [] : [record.id]));
    const limit = 3 + below(8);
    const { result, calls, answer, fail } = setUp(limit);
    act(() => result.current.load({}));

    while (calls.length) {
      const rows = result.current.list.length;
      // The reader is at the end all the time, also while a page is on its way.
      act(() => result.current.loadMore());
      expect(calls).toHaveLength(1);
      if (!below(6)) {
        await fail();
        act(() => result.current.retry());
        continue;
      }
      const { offset } = calls[0]!.query;
      // What is posted meanwhile pushes the records back, up to a whole page: what was read comes again.
      const pushed = result.current.idlePages || below(3) ? 0 : Math.min(offset, 1 + below(limit));
      records.unshift(...items(1000 + records.length, pushed));
      const page = records.slice(offset, offset + limit - below(2));
      await answer(page, { last: offset + page.length >= records.length });
      // A list tells of its end once for each length that it has.
      if (result.current.list.length !== rows) {
        act(() => result.current.loadMore());
      }
    }

    const { list, pageable } = result.current;
    const shown = entriesOf(list).flatMap(({ type, data }) => (type || data.id >= 1000 ? [] : [data.id]));
    expect(shown).toEqual(expected);
    expect(pageable.last).toBe(true);
    expect(new Set(list.map(({ id }) => id)).size).toBe(list.length);
    expect(list.slice(0, -1).filter(({ lostItems }) => lostItems)).toEqual([]);
  }
});
