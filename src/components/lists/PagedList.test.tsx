/*
 * Tests the paged list view together with its real hook and state, replacing only the service.
 * Each request lands in `calls` with a promise that the test settles by hand, so a test can
 * inspect the screen while a page is still loading. The helpers act on the latest request, so the
 * order of scrolling, refreshing and responding matters. Offsets in the recorded queries then show
 * which page was asked for.
 */
import { render, screen } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';
import { Text } from 'react-native';

import { usePagedList } from '@/hooks/requests/usePagedList';
import { ApiError } from '@/models/ApiError';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { createPagedList } from '@/state/pagedList/createPagedList';
import type { Paging } from '@/state/pagedList/pagedListOptions';
import { deferred, perform, press, pullToRefresh, scrollToEnd, simulateListLayout } from '@/testing';

import { PagedList } from './PagedList';

type Person = { id: number; name: string };
type Filter = { keyword: string };

/**
 * One entry per request, oldest first: the query that was sent and the means to resolve or reject
 * it.
 */
let calls: ({ query: Filter & Paging } & ReturnType<typeof deferred<ResponseEnvelope<unknown, Person>>>)[];

const peopleList = createPagedList<Person, Filter>({
  types: '@@People/',
  limit: 2,
  // Rows with the same id count as duplicates, and the first one shown stays.
  keyOf: ({ id }) => id,
  service: query => {
    calls.push({ query, ...deferred() });
    return calls.at(-1)!.promise;
  },
});

/**
 * A mock, so that a test can count how many rows were rendered again.
 */
const renderRow = jest.fn(({ name }: Person) => <Text>{name}</Text>);
/**
 * Exposes the hook's result, so that tests can edit rows without any UI for it.
 */
const people = createRef<ReturnType<typeof usePagedList<Person, Filter, unknown>>>();

function People({ keyword = '' }) {
  const source = usePagedList(peopleList, { keyword });
  useImperativeHandle(people, () => source);
  return <PagedList source={source} renderRow={renderRow} emptyView={<Text>Trống</Text>} />;
}

const lastQuery = () => calls.at(-1)!.query;
/**
 * Finds rows by the "#" that starts each name, which keeps labels and buttons out of the result.
 */
const shown = () => screen.queryAllByText(/^#/).map(({ props }) => props.children);
const fail = () => perform(() => calls.at(-1)!.reject(new ApiError(500)));
function respond(ids: number[]) {
  const dataArray = ids.map(id => ({ id, name: `#${id}` }));
  // `last: false` announces more pages, whatever the number of ids, so a short page does not end
  // the list.
  const pageable = { ...lastQuery(), last: false };
  return perform(() => calls.at(-1)!.resolve({ responseCode: 200, dataArray, pageable }));
}

beforeEach(() => {
  calls = [];
  jest.spyOn(console, 'log').mockImplementation();
});

test('shows loading, an error with its reload, and the empty view', async () => {
  render(<People />);
  expect(screen.getByLabelText('Đang tải')).toBeOnTheScreen();
  await fail();
  // The list is empty here too, but a failure must not pass for an empty result.
  expect(screen.queryByText('Trống')).toBeNull();

  await press('Tải lại');
  await respond([]);
  expect(screen.getByText('Trống')).toBeOnTheScreen();
});

test('a failed next page keeps the rows and waits for a manual retry; duplicate rows show once', async () => {
  render(<People />);
  await respond([1, 2]);
  await scrollToEnd();
  expect(screen.getByLabelText('Đang tải')).toBeOnTheScreen();
  await fail();
  // Scrolling again after the failure must not send a third request.
  await scrollToEnd();
  expect(calls).toHaveLength(2);

  await press('Tải tiếp');
  await respond([2, 3]);
  await scrollToEnd();
  expect(shown()).toEqual(['#1', '#2', '#3']);
  // The retry repeats offset 2. The next offset is 4 although three rows are shown, because the
  // dropped duplicate still counts as received.
  expect(calls.map(({ query }) => query.offset)).toEqual([0, 2, 2, 4]);
});

test('a failed refresh keeps the rows and is retried from the start; a failed new filter drops them', async () => {
  render(<People />);
  await respond([1, 2]);
  await pullToRefresh();
  await fail();
  expect(shown()).toEqual(['#1', '#2']);
  await press('Tải tiếp');
  await respond([5, 1]);
  // Row 2 is gone and 5 comes first: the retry replaced the rows and did not append to them.
  expect(shown()).toEqual(['#5', '#1']);

  screen.rerender(<People keyword="an" />);
  expect(lastQuery()).toEqual({ keyword: 'an', limit: 2, offset: 0 });
  await fail();
  expect(shown()).toEqual([]);
});

test('an edit re-renders one row, and a removal adjusts the next offset', async () => {
  render(<People />);
  await respond([1, 2, 3]);
  renderRow.mockClear();

  await perform(() => people.current!.updateRow(2, person => ({ ...person, name: '#two' })));
  await perform(() => people.current!.editRows(rows => rows.slice(1)));
  await scrollToEnd();

  expect(shown()).toEqual(['#two', '#3']);
  expect(renderRow).toHaveBeenCalledTimes(1);
  // Three rows were received and one was removed, so the next page starts at 3 - 1 = 2.
  expect(lastQuery().offset).toBe(2);
});

test('a page of duplicates triggers the next page, but not after unmount', async () => {
  render(<People />);
  await respond([1, 2]);
  await scrollToEnd();
  await respond([1, 2]);
  // The second page added no row, yet offset 4 is requested without another scroll.
  expect(lastQuery().offset).toBe(4);

  screen.unmount();
  await respond([1, 2]);
  expect(calls).toHaveLength(3);
});

test('pages that are shorter than the screen keep loading, also after a refresh', async () => {
  render(<People />);
  const layOut = simulateListLayout(50);
  await layOut();
  await respond([1, 2]);
  await layOut();
  await pullToRefresh();
  await layOut();
  await respond([1, 2]);
  await layOut();
  await respond([3, 4]);
  await layOut();

  // The second request is still pending when the refresh starts again at 0. After that, the short
  // pages lead on to 2 and 4.
  expect(calls.map(({ query }) => query.offset)).toEqual([0, 2, 0, 2, 4]);
});
