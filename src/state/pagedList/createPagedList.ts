import { createAction } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';

import { type ApiError, isRejected } from '@/models/ApiError';
import type { RequestStatus } from '@/models/RequestStatus';
import type { Pageable } from '@/models/ResponseEnvelope';
import { actionTypes } from '@/utils/actionTypes';

import {
  ACTION_NAMES,
  type GroupedListOptions,
  oneRecordPerRow,
  type Paging,
  type PlainListOptions,
} from './pagedListOptions';

export interface PageRequest<Row, Filter> {
  params: Filter & Paging;
  /** The last loaded row; set only for a next page. */
  lastRow?: Row;
}

export interface PagedListState<Row, Filter = object, Data = unknown> {
  list: Row[];
  status?: RequestStatus;
  error?: ApiError;
  /** Its `offset` is where the next page starts: the loaded records plus `duplicates`. */
  pageable: Pageable;
  /** The latest `data` sent alongside the rows. */
  data?: Data;
  firstLoading: boolean;
  refreshing: boolean;
  /** True when a response or an edit left the list empty. */
  emptyData: boolean;
  /** The latest request's parameters. */
  params?: Filter & Paging;
  /** The number of duplicate records dropped. */
  duplicates: number;
  /** The number of consecutive pages that added no row. */
  idlePages: number;
}

/** Prevents endless requests when the backend reports more pages but sends no new rows. */
const MAX_IDLE_PAGES = 5;

/** The actions and the reducer of a paged list, for `usePagedList` or for a slice of the store. */
export function createPagedList<Row, Filter extends object = object, Data = unknown>(
  options: PlainListOptions<Row, Filter, Data> | GroupedListOptions<Row, Filter, Data>,
) {
  type State = PagedListState<Row, Filter, Data>;
  type Request = PageRequest<Row, Filter>;
  const { limit, keyOf, sendsAtDate, clearsOnRefresh } = options;
  const types = typeof options.types === 'string' ? actionTypes(options.types, ACTION_NAMES) : options.types;
  const { join, countRecords, countListed } = options.grouping ?? oneRecordPerRow(keyOf, options.isListed);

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

  /** Adds a loaded page. The first page replaces the rows, also if the backend sends it in place of another. */
  function withPage(state: State, page: Row[], pageable: Pageable): State {
    const before = state.params?.offset === 0 ? initState : state;
    const kept = pageable.offset === 0 ? initState : before;
    const { rows, duplicates } = join(kept.list, page);
    const next = withRows({ ...state, pageable, duplicates: kept.duplicates + duplicates }, rows);

    const idlePages = rows.length > before.list.length ? 0 : before.idlePages + 1;
    // Otherwise the same page would be requested again.
    const isStuck = next.pageable.offset === before.pageable.offset;
    const last = pageable.last || isStuck || idlePages >= MAX_IDLE_PAGES;
    return { ...next, idlePages, pageable: { ...next.pageable, last } };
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
      // Don't show the previous filter's rows as the result of this one.
      return { ...state, ...(state.firstLoading && initState), ...settled, status: 'FAILURE', error: action.payload };
    }
    return state;
  }

  const firstPage = (filter: Filter): Request => ({ params: { ...filter, limit, offset: 0 } });

  /** The first page's request again, if it had no answer and isn't about to be sent anyway. */
  function lostFirstPage({ params, status, error, firstLoading }: State): Request | undefined {
    const isLost = status === 'FAILURE' && !firstLoading && params?.offset === 0 && !(error && isRejected(error));
    return isLost ? { params } : undefined;
  }

  /** The next page's request, or the failed one again. Undefined while loading or after the last page. */
  function nextPage({ params, status, pageable, list }: State): Request | undefined {
    if (!params || status === 'REQUEST') {
      return undefined;
    }
    if (status === 'FAILURE' && params.offset === 0) {
      return { params };
    }
    const { limit, offset, atDate, last } = pageable;
    const removed = countRecords(list) - countListed(list);
    const paging = { limit, offset: offset - removed, ...(sendsAtDate && { atDate }) };
    return last ? undefined : { params: { ...params, ...paging }, lastRow: list.at(-1) };
  }

  /** Resolves with the success or failure action. The caller must ignore stale responses. */
  async function fetchPage({ params, lastRow }: Request) {
    try {
      // A plain service would take a second argument for the session token.
      const request = options.grouping ? options.service(params, lastRow) : options.service(params);
      const { dataArray, pageable, data } = await request;
      const rows = dataArray ?? [];
      // A response without `pageable` counts as the requested page, and as the last one.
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
    lostFirstPage,
    nextPage,
    fetchPage,
    keyOf,
  };
}

export type PagedListDefinition<Row, Filter extends object, Data> = ReturnType<
  typeof createPagedList<Row, Filter, Data>
>;
