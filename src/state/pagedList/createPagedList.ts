import { createAction } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';

import type { ApiError } from '@/models/ApiError';
import type { RequestStatus } from '@/models/RequestStatus';
import type { Pageable, ResponseEnvelope } from '@/models/ResponseEnvelope';
import { actionTypes } from '@/utils/actionTypes';

export type Paging = Omit<Pageable, 'last'>;

export interface PageRequest<Row, Filter> {
  params: Filter & Paging;
  /** The last row held, when the request is for a next page. */
  lastRow?: Row;
}

export interface PagedListState<Row, Filter = object, Data = unknown> {
  list: Row[];
  status?: RequestStatus;
  error?: ApiError;
  /** Its `offset` is where the next page begins: the records held plus the `duplicates`. */
  pageable: Pageable;
  /** The latest `data` that an answer carried beside its rows. */
  data?: Data;
  firstLoading: boolean;
  refreshing: boolean;
  /** An answer or an edit left the list without rows. */
  emptyData: boolean;
  /** What the latest request was sent with. */
  params?: Filter & Paging;
  /** How many records came a second time and were dropped. */
  duplicates: number;
  /** How many pages in a row have added no row. */
  idlePages: number;
}

const ACTION_NAMES = ['ON_FIRST_LOADING', 'LIST_REQUEST', 'LIST_SUCCESS', 'LIST_FAILURE', 'LIST_REFRESH'] as const;

export interface PagedListOptions<Row, Filter, Data> {
  /** A prefix such as "@@Followers/", or the list's own action types. */
  types: string | Record<(typeof ACTION_NAMES)[number], string>;
  limit: number;
  service: (
    params: Filter & Paging,
    lastRow?: Row,
  ) => Promise<Pick<ResponseEnvelope<Data, Row>, 'dataArray' | 'pageable' | 'data'>>;
  /** Unique within the list: a row whose key is already held is dropped. */
  keyOf: (row: Row) => string | number;
  /** Sends the answer's `atDate` with the next page, so that new records don't shift the pages. */
  sendsAtDate?: boolean;
  /** Empties the list when a refresh starts, instead of keeping the rows until the answer. */
  clearsOnRefresh?: boolean;
  /** For lists whose rows aren't one record each. */
  grouping?: {
    join: (held: Row[], page: Row[]) => { rows: Row[]; duplicates: number };
    countRecords: (rows: Row[]) => number;
  };
}

/** A backend that keeps promising more without sending new rows would otherwise be asked for ever. */
const MAX_IDLE_PAGES = 5;

/** The actions and the reducer of a paged list, for `usePagedList` or for a slice of the store. */
export function createPagedList<Row, Filter extends object = object, Data = unknown>(
  options: PagedListOptions<Row, Filter, Data>,
) {
  type State = PagedListState<Row, Filter, Data>;
  type Request = PageRequest<Row, Filter>;
  const { limit, service, keyOf, sendsAtDate, clearsOnRefresh } = options;
  const types = typeof options.types === 'string' ? actionTypes(options.types, ACTION_NAMES) : options.types;
  const { join, countRecords } = options.grouping ?? oneRecordPerRow(keyOf);

  const OnFistLoadAction = createAction(types.ON_FIRST_LOADING);
  const OnRefreshListAction = createAction(types.LIST_REFRESH);
  const ListRequestAction = createAction(types.LIST_REQUEST, (payload: Request) => ({ payload }));
  const ListSuccessAction = createAction(types.LIST_SUCCESS, (rows: Row[], pagable: Pageable, data?: Data) => ({
    payload: { rows, pagable, data },
  }));
  const ListFailureAction = createAction<ApiError>(types.LIST_FAILURE);

  const initState: State = {
    list: [],
    pageable: { limit, offset: 0, last: false },
    firstLoading: false,
    refreshing: false,
    emptyData: false,
    duplicates: 0,
    idlePages: 0,
  };

  /** Replaces the rows, and moves the offset by the records that were added or removed. */
  function withRows(state: State, list: Row[]): State {
    const pageable = { ...state.pageable, offset: countRecords(list) + state.duplicates };
    return { ...state, list, pageable, emptyData: !list.length };
  }

  function withPage(state: State, page: Row[], pageable: Pageable): State {
    const before = state.params?.offset === 0 ? initState : state;
    const base = pageable.offset === 0 ? initState : before;
    const { rows, duplicates } = join(base.list, page);
    const next = withRows({ ...state, pageable, duplicates: base.duplicates + duplicates }, rows);
    const idlePages = rows.length > before.list.length ? 0 : before.idlePages + 1;
    const isStuck = next.pageable.offset === before.pageable.offset || idlePages >= MAX_IDLE_PAGES;
    return { ...next, idlePages, pageable: { ...next.pageable, last: pageable.last || isStuck } };
  }

  function reducer(state: State = initState, action: UnknownAction): State {
    const settled = { firstLoading: false, refreshing: false };
    if (OnFistLoadAction.match(action)) {
      return { ...state, firstLoading: true, refreshing: false };
    }
    if (OnRefreshListAction.match(action)) {
      return { ...state, ...(clearsOnRefresh && initState), refreshing: true };
    }
    if (ListRequestAction.match(action)) {
      return { ...state, status: 'REQUEST', error: undefined, params: action.payload.params };
    }
    if (ListSuccessAction.match(action)) {
      const { rows, pagable, data = state.data } = action.payload;
      return { ...withPage(state, rows, pagable), ...settled, status: 'SUCCESS', data };
    }
    if (ListFailureAction.match(action)) {
      // The rows of an earlier filter must not pass for the answer to this one.
      return { ...state, ...(state.firstLoading && initState), ...settled, status: 'FAILURE', error: action.payload };
    }
    return state;
  }

  const firstPage = (filter: Filter): Request => ({ params: { ...filter, limit, offset: 0 } });

  /** The request to send next: after a failure, the page that failed. None while one runs or after the last page. */
  function nextPage({ params, status, pageable, list }: State): Request | undefined {
    if (!params || status === 'REQUEST') {
      return undefined;
    }
    if (status === 'FAILURE' && params.offset === 0) {
      return { params };
    }
    const { limit, offset, atDate, last } = pageable;
    const paging = { limit, offset, ...(sendsAtDate && { atDate }) };
    return last ? undefined : { params: { ...params, ...paging }, lastRow: list.at(-1) };
  }

  /** Resolves with the success or failure action. Dropping the answer to a superseded request is up to the caller. */
  async function fetchPage({ params, lastRow }: Request) {
    try {
      const { dataArray, pageable, data } = await service(params, lastRow);
      const rows = dataArray?.filter(row => row != null) ?? [];
      // An answer without paging counts as the page that was asked for, and as the last.
      return ListSuccessAction(rows, pageable ?? { limit, offset: params.offset, last: true }, data);
    } catch (error) {
      console.log(types.LIST_FAILURE, (error as ApiError | undefined)?.message);
      return ListFailureAction(error as ApiError);
    }
  }

  return {
    OnFistLoadAction,
    OnRefreshListAction,
    ListRequestAction,
    ListSuccessAction,
    ListFailureAction,
    initState,
    reducer,
    withRows,
    firstPage,
    nextPage,
    fetchPage,
    keyOf,
  };
}

export type PagedListDefinition<Row, Filter extends object, Data> = ReturnType<
  typeof createPagedList<Row, Filter, Data>
>;

function oneRecordPerRow<Row>(keyOf: (row: Row) => string | number) {
  return {
    countRecords: (rows: Row[]) => rows.length,
    join(held: Row[], page: Row[]) {
      const seen = new Set(held.map(keyOf));
      const fresh = page.filter(row => !seen.has(keyOf(row)) && seen.add(keyOf(row)));
      return { rows: [...held, ...fresh], duplicates: page.length - fresh.length };
    },
  };
}
