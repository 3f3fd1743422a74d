import { createAction } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';

import type { ApiError } from '@/models/ApiError';
import type { FeedBlock, FeedPage } from '@/models/FeedBlock';
import type { RequestStatus } from '@/models/RequestStatus';
import type { Pageable } from '@/models/ResponseEnvelope';

import { entriesOf, joinPage } from './joinPage';

export type Paging = Omit<Pageable, 'last'>;

export interface FeedListState<Data = unknown> {
  listStatus?: RequestStatus;
  productList?: FeedBlock[];
  /** Its `offset` counts the entries held and the `repeats`: it is where the next page begins. */
  pageable: Pageable;
  /** How many items came a second time, and were left out. */
  repeats: number;
  /** How many pages in a row have added no row. */
  idlePages: number;
  refreshing: boolean;
  firstLoading: boolean;
  /** The latest answer left the list without rows. */
  emptyData: boolean;
  /** What the latest answer carried beside its rows. */
  data?: Data;
  error?: ApiError;
}

interface FeedListOptions<Filter, Data> {
  types: Record<'ON_FIRST_LOADING' | 'LIST_REQUEST' | 'LIST_SUCCESS' | 'LIST_FAILURE' | 'LIST_REFRESH', string>;
  limit: number;
  /** A further page names the time of the first, so that what is posted meanwhile doesn't push the pages apart. */
  sendsAtDate?: boolean;
  service: (params: Filter & Paging, lastBlock?: FeedBlock) => Promise<FeedPage<Data>>;
}

/** The actions and the reducer of a paged item list; a screen holds the state itself, see `useFeedList`. */
export function createFeedList<Filter extends object, Data = unknown>({
  types,
  limit,
  sendsAtDate,
  service,
}: FeedListOptions<Filter, Data>) {
  const OnFistLoadAction = createAction(types.ON_FIRST_LOADING);
  const ListRequestAction = createAction(
    types.LIST_REQUEST,
    (payload: { params: Filter & Paging; lastBlock?: FeedBlock }) => ({ payload }),
  );
  const ListSuccessAction = createAction(
    types.LIST_SUCCESS,
    (products: FeedBlock[], pagable: Pageable, data?: Data) => ({ payload: { products, pagable, data } }),
  );
  const ListFailureAction = createAction<ApiError>(types.LIST_FAILURE);
  const OnRefreshListAction = createAction(types.LIST_REFRESH);

  const initState: FeedListState<Data> = {
    pageable: { limit, offset: 0, last: false },
    repeats: 0,
    idlePages: 0,
    refreshing: false,
    firstLoading: false,
    emptyData: false,
  };

  function reducer(state: FeedListState<Data>, action: UnknownAction): FeedListState<Data> {
    const answered = { ...state, firstLoading: false, refreshing: false };
    if (ListSuccessAction.match(action)) {
      const { products, pagable, data = state.data } = action.payload;
      return { ...answered, ...withPage(state, products, pagable), listStatus: 'SUCCESS', data };
    }
    if (ListFailureAction.match(action)) {
      return { ...answered, listStatus: 'FAILURE', error: action.payload };
    }
    switch (action.type) {
      case types.ON_FIRST_LOADING:
        return { ...state, firstLoading: true };
      case types.LIST_REQUEST:
        return { ...state, listStatus: 'REQUEST', error: undefined };
      case types.LIST_REFRESH:
        return { ...state, ...initState, refreshing: true, productList: [] };
      default:
        return state;
    }
  }

  async function fetchList(action: ReturnType<typeof ListRequestAction>, dispatch: (action: UnknownAction) => void) {
    const { params, lastBlock } = action.payload;
    dispatch(action);
    try {
      const { dataArray = [], pageable, data } = await service(params, lastBlock);
      // An answer that doesn't say where it stands is the page that was asked for, and the last.
      dispatch(ListSuccessAction(dataArray, pageable ?? { limit, offset: params.offset, last: true }, data));
    } catch (error) {
      console.log(types.LIST_FAILURE, (error as ApiError).message);
      dispatch(ListFailureAction(error as ApiError));
    }
  }

  return {
    OnFistLoadAction,
    ListRequestAction,
    ListSuccessAction,
    ListFailureAction,
    OnRefreshListAction,
    initState,
    reducer,
    fetchList,
    sendsAtDate,
  };
}

export type FeedList<Filter extends object, Data> = ReturnType<typeof createFeedList<Filter, Data>>;

const MOST_IDLE_PAGES = 5;

function withPage(state: FeedListState, page: FeedBlock[], pagable: Pageable) {
  const held = state.firstLoading ? [] : (state.productList ?? []);
  const isFirst = pagable.offset === 0 || !held.length;
  const joined = joinPage(isFirst ? [] : held, page);
  const productList = joined.rows;
  const repeats = joined.repeats + (isFirst ? 0 : state.repeats);
  const offset = entriesOf(productList).length + repeats;
  const idlePages = productList.length > held.length ? 0 : state.idlePages + 1;
  // A backend that promises more and brings nothing would be asked for ever.
  const isStuck = offset === (held.length && state.pageable.offset) || idlePages >= MOST_IDLE_PAGES;
  const pageable = { ...pagable, offset, last: pagable.last || isStuck };
  return { productList, pageable, repeats, idlePages, emptyData: !productList.length };
}
