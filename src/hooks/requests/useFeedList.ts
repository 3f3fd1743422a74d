import { useState } from 'react';
import type { UnknownAction } from 'redux';

import type { FeedBlock } from '@/models/FeedBlock';
import type { FeedList, FeedListState, Paging } from '@/state/feedList/createFeedList';

/** Holds a paged item list for a screen. Its functions stay the same as long as the screen is there. */
export function useFeedList<Filter extends object, Data>(list: FeedList<Filter, Data>) {
  const [state, setState] = useState(list.initState);
  const [pager] = useState(() => createPager(list, setState));
  return { ...state, ...pager };
}

function createPager<Filter extends object, Data>(
  list: FeedList<Filter, Data>,
  onChange: (state: FeedListState<Data>) => void,
) {
  let state = list.initState;
  /** What the first page was asked with: further pages must be of the same list. */
  let filter: Filter | undefined;
  let requests = 0;

  const dispatch = (action: UnknownAction) => onChange((state = list.reducer(state, action)));

  const ask = async (params: Filter & Paging, lastBlock?: FeedBlock) => {
    const request = ++requests;
    // An answer that a refresh has overtaken belongs to another list.
    const dispatchIfNewest = (action: UnknownAction) => request === requests && dispatch(action);
    await list.fetchList(list.ListRequestAction({ params, lastBlock }), dispatchIfNewest);
    // A list tells of its end again when it has grown, and only then.
    if (state.idlePages) {
      loadMore();
    }
  };

  const start = (action: UnknownAction) => (chosen: Filter) => {
    filter = chosen;
    dispatch(action);
    ask({ ...chosen, limit: list.initState.pageable.limit, offset: 0 });
  };

  const retry = () => {
    const { limit, offset, atDate, last } = state.pageable;
    if (filter && state.listStatus !== 'REQUEST' && !last) {
      ask({ ...filter, limit, offset, ...(list.sendsAtDate && { atDate }) }, state.productList?.at(-1));
    }
  };

  const loadMore = () => void (state.listStatus !== 'FAILURE' && retry());

  return {
    /** The first page, when the screen opens. */
    load: start(list.OnFistLoadAction()),
    /** Empties the list and asks for its first page. */
    refresh: start(list.OnRefreshListAction()),
    /** The next page, unless one is on its way or has failed. */
    loadMore,
    /** The next page, also after a failure. */
    retry,
  };
}
