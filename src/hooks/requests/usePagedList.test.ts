/*
 * Runs a feed list through the pager with requests that each test settles by hand, and checks what
 * is asked for and which entries end up in the rows. A request joins a queue when it is sent and
 * leaves it when it is answered, so an empty queue means that nothing is waiting. The fixed cases
 * cover paging, retries, a returning connection, stale answers and a backend that repeats itself.
 * The last test replays seeded random feeds, with failures and with posts that arrive during
 * paging.
 */
import { act, renderHook } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { FeedRecord } from '@/models/FeedBlock';
import type { Pageable } from '@/models/ResponseEnvelope';
import { feedService } from '@/services/product/feedService';
import { createFeedList } from '@/state/pagedList/createFeedList';
import { entriesOf } from '@/state/pagedList/joinPage';
import type { Paging } from '@/state/pagedList/pagedListOptions';
import { actionTypes } from '@/utils/actionTypes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { usePagedList } from './usePagedList';

const types = actionTypes('@@', ['ON_FIRST_LOADING', 'LIST_REQUEST', 'LIST_SUCCESS', 'LIST_FAILURE', 'LIST_REFRESH']);
/**
 * Plain posts with consecutive ids and no `type`: `items(4, 3)` has the ids 4, 5 and 6.
 */
const items = (from: number, length: number): FeedRecord[] => Array.from({ length }, (_, at) => ({ id: from + at }));

type Query = Paging & { order?: string };

/** Renders a list whose requests the test settles. */
function setUp(limit: number, sendsAtDate?: boolean) {
  const calls: { query: Query; resolve: (respond: unknown) => void; reject: (error: Error) => void }[] = [];
  const api = (query: Query) => new Promise((resolve, reject) => calls.push({ query, resolve, reject }));
  const list = createFeedList<{ order?: string }>({ types, limit, sendsAtDate, service: feedService(api as never) });
  const { result } = renderHook(() => usePagedList(list));

  // Answers the oldest waiting request, unless `call` picks another. The answer repeats the
  // requested offset and says that more follows, unless `pageable` overrides it; null leaves
  // `pageable` out altogether.
  const respond = (dataArray: FeedRecord[], pageable?: Partial<Pageable> | null, call = calls.shift()!) => {
    const { offset } = call.query;
    const data = { dataArray, pageable: pageable === null ? undefined : { limit, offset, last: false, ...pageable } };
    // The async `act` lets the pager handle the answer too, so a request that it sends in reply is
    // in `calls` afterwards.
    return act(async () => call.resolve(data));
  };
  return {
    calls,
    result,
    respond,
    fail: () => act(async () => calls.shift()!.reject(new Error('Mất kết nối'))),
    shown: () => entriesOf(result.current.list).map(({ data }) => data.id),
  };
}

beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

test('the next page starts after all loaded entries, with the same filter and atDate', async () => {
  const { result, calls, respond, shown } = setUp(4, true);
  act(() => result.current.load({ order: 'NEWEST' }));
  const wide: FeedRecord = { type: 'ADS', id: 50, layoutFormat: '1:2' };
  await respond([...items(1, 3), wide], { atDate: 'noon' });

  // Reaching the end twice sends one request. Its offset is 4 because the ad counts as a loaded
  // entry like the three posts.
  act(() => result.current.loadMore());
  act(() => result.current.loadMore());
  expect(calls.map(({ query }) => query)).toEqual([{ order: 'NEWEST', limit: 4, offset: 4, atDate: 'noon' }]);
  await respond(items(4, 1), { last: true });

  // The wide ad was received after 3 but is shown before it, and the five entries take three rows.
  expect(shown()).toEqual([1, 2, 50, 3, 4]);
  expect(result.current.list).toHaveLength(3);
  act(() => result.current.loadMore());
  expect(calls).toEqual([]);
});

test('a failed page is refetched only by retry, and a failed refresh restarts at offset 0', async () => {
  const { result, calls, respond, fail, shown } = setUp(3);
  act(() => result.current.load({}));
  await respond(items(1, 3));
  act(() => result.current.loadMore());
  await fail();

  // `loadMore` does nothing while the status is FAILURE, so scrolling can't repeat a failing
  // request. `retry` skips that check.
  act(() => result.current.loadMore());
  expect(calls).toEqual([]);
  act(() => result.current.retry());
  await respond(items(4, 3));
  expect(shown()).toEqual([1, 2, 3, 4, 5, 6]);

  act(() => result.current.refresh({}));
  await fail();
  expect(result.current).toMatchObject({ list: [], refreshing: false, status: 'FAILURE' });
  // The failed refresh has emptied the list, so the next page is the first one again.
  act(() => result.current.retry());
  expect(calls[0]?.query.offset).toBe(0);
});

test('only a first page without an answer is asked for again when the connection returns', async () => {
  const { result, calls, respond, fail, shown } = setUp(3);
  const reconnect = () => act(async () => void emitter.emit(AppEvents.CONNECTION_RETURNED));
  act(() => result.current.load({ order: 'NEWEST' }));
  await fail();
  // The first event already starts the request, so the second finds nothing lost and one call is
  // expected.
  await reconnect();
  await reconnect();
  expect(calls.map(({ query }) => query)).toEqual([{ order: 'NEWEST', limit: 3, offset: 0 }]);
  await respond(items(1, 3));
  expect(shown()).toEqual([1, 2, 3]);

  act(() => result.current.loadMore());
  await fail();
  // Neither a failed second page nor a 403, which is an answer, may be repeated. The empty queue
  // at the end proves both: a request sent here would be rejected in place of the next load, which
  // would then be left over.
  await reconnect();
  act(() => result.current.load({}));
  await act(async () => calls.shift()!.reject(new ApiError(403)));
  await reconnect();
  expect(calls).toEqual([]);
});

test('ignores stale responses after a refresh', async () => {
  const { result, calls, respond, shown } = setUp(2);
  act(() => result.current.load({}));
  await respond(items(1, 2));
  act(() => result.current.loadMore());
  act(() => result.current.refresh({ order: 'NEAREST' }));
  act(() => result.current.refresh({ order: 'PRICE_LOW_TO_HIGH' }));

  // Three requests wait: page two, then the two refreshes. The newest is answered first, and the
  // older two arrive late and must change nothing.
  await respond(items(30, 2), {}, calls.pop());
  await respond(items(3, 2));
  await respond(items(20, 2));

  expect(shown()).toEqual([30, 31]);
});

test.each<[string, FeedRecord[], Partial<Pageable> | null, number]>([
  ['an empty page', [], {}, 1],
  ['a page without pageable', items(1, 4), null, 1],
  ['the first page again', items(1, 4), { offset: 0 }, 1],
  ['the same items under any offset', items(1, 4), {}, 5],
])('stops paging when the backend returns %s', async (_, records, pageable, requestCount) => {
  const { result, calls, respond, shown } = setUp(4);
  act(() => result.current.load({}));
  await respond(items(1, 4));
  act(() => result.current.loadMore());

  // The count is exact. With fewer requests `respond` would find no call and throw, and with more
  // the queue wouldn't be empty. Repeated items add no rows, so the pager goes on by itself until
  // the fifth such page ends the list.
  for (let page = 0; page < requestCount; page++) {
    await respond(records, pageable);
  }

  expect(calls).toEqual([]);
  expect(result.current.pageable.last).toBe(true);
  expect(shown()).toEqual([1, 2, 3, 4]);
});

test.each([1, 2, 3, 4])('no item is duplicated or lost, for any feed and any failures (seed %i)', async seed => {
  let state = seed;
  // A seeded generator, so a failing round can be repeated. Seed 1 first gives 48271, and 48271 %
  // 60 makes a feed of 31 records. The product stays far below 2^53, so it is exact.
  const randomBelow = (count: number) => (state = (state * 48271) % 2147483647) % count;

  for (let round = 0; round < 60; round++) {
    const records = Array.from({ length: randomBelow(60) }, (_, index): FeedRecord => {
      // Ad and card ids can collide with item ids.
      const id = 1 + randomBelow(9);
      const others: FeedRecord[] = [
        { type: 'ADS', id, layoutFormat: '1:1' },
        { type: 'ADS', id, layoutFormat: '1:2' },
        { type: 'ADS', id },
        { type: 'THREAD_NEW', data: { id } },
      ];
      // Four of the nine draws pick an ad or a card; the other five fall through to a post, whose
      // id is its position.
      return others[randomBelow(9)] ?? { id: index + 1 };
    });
    // Taken before new posts are pushed in, so it holds the original posts in feed order.
    const expected = records.flatMap(record => (record.type ? [] : [record.id]));
    const limit = 3 + randomBelow(8);
    const { result, calls, respond, fail } = setUp(limit);
    act(() => result.current.load({}));

    while (calls.length) {
      // If the answer leaves this count unchanged, the test doesn't call `loadMore` for it. The
      // pager must then go on by itself, or the loop ends early and posts are missing.
      const rows = result.current.list.length;
      // The user stays at the end of the list, even while a page is loading.
      act(() => result.current.loadMore());
      expect(calls).toHaveLength(1);
      if (!randomBelow(6)) {
        await fail();
        act(() => result.current.retry());
        continue;
      }
      const { offset } = calls[0]!.query;
      // New posts shift the records by up to a whole page, so loaded items are sent again.
      const pushed = result.current.idlePages || randomBelow(3) ? 0 : Math.min(offset, 1 + randomBelow(limit));
      // The ids go on from the feed's length, so they stay unique: 3 posts pushed onto 20 records
      // get 1020 to 1022, and the next one gets 1023.
      records.unshift(...items(1000 + records.length, pushed));
      // A page may be one record short although more follow, so only `last` may end the list, not
      // the page's length.
      const page = records.slice(offset, offset + limit - randomBelow(2));
      await respond(page, { last: offset + page.length >= records.length });
      // `onEndReached` fires once per content length.
      if (result.current.list.length !== rows) {
        act(() => result.current.loadMore());
      }
    }

    const { list, pageable } = result.current;
    // Ads, cards and pushed posts are left out, since only the original posts must each appear
    // once and in order.
    const shown = entriesOf(list).flatMap(({ type, data }) => (type || data.id >= 1000 ? [] : [data.id]));
    expect(shown).toEqual(expected);
    expect(pageable.last).toBe(true);
    expect(new Set(list.map(({ id }) => id)).size).toBe(list.length);
    // Only the last row may still have `lostItems`, as no later page can complete it.
    expect(list.slice(0, -1).filter(({ lostItems }) => lostItems)).toEqual([]);
  }
});
