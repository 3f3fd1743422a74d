import { useEffect, useState } from 'react';
import type { UnknownAction } from 'redux';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import type { PagedListDefinition, PagedListState, PageRequest } from '@/state/pagedList/createPagedList';
import { AppEvents } from '@/utils/AppEvents';

/**
 * Manages a paged list; the returned functions are stable. With a `filter` it loads on mount and whenever the filter's
 * values change. Without one it waits for `load`. A first page that got no answer is asked for again when the connection
 * returns.
 */
export function usePagedList<Row, Filter extends object, Data>(
  definition: PagedListDefinition<Row, Filter, Data>,
  filter?: NoInfer<Filter>,
) {
  const [state, setState] = useState(definition.initState);
  const [{ mount, repeatLost, ...pager }] = useState(() => createPager(definition, setState));
  useEffect(mount, [mount]);
  useAppEvent(AppEvents.CONNECTION_RETURNED, repeatLost);

  const loadFilter = useEffectEvent(() => filter && pager.load(filter));
  const filterKey = JSON.stringify(filter);
  useEffect(() => loadFilter(), [filterKey]);

  return { ...state, ...pager, keyOf: definition.keyOf };
}

function createPager<Row, Filter extends object, Data>(
  definition: PagedListDefinition<Row, Filter, Data>,
  onChange: (state: PagedListState<Row, Filter, Data>) => void,
) {
  // Kept outside React's state, so that two calls before the next render see each other.
  let state = definition.initState;
  let currentFilter: Filter | undefined;
  let latestRequest: PageRequest<Row, Filter> | undefined;
  let isMounted = true;

  const dispatch = (action: UnknownAction) => onChange((state = definition.reducer(state, action)));

  async function send(request: PageRequest<Row, Filter>) {
    latestRequest = request;
    dispatch(definition.ListRequestAction(request));
    const outcome = await definition.fetchPage(request);
    if (isMounted && request === latestRequest) {
      dispatch(outcome);
      // `onEndReached` fires again only after the list grows, so continue past a page that added no rows.
      if (state.idlePages) {
        loadMore();
      }
    }
  }

  function start(action: UnknownAction | undefined, filter = currentFilter) {
    if (filter) {
      currentFilter = filter;
      if (action) {
        dispatch(action);
      }
      send(definition.firstPage(filter));
    }
  }

  const sendIfAny = (request?: PageRequest<Row, Filter>) => request && void send(request);
  const sendNextPage = (from: typeof state) => sendIfAny(definition.nextPage(from));

  const retry = () => sendNextPage(state);

  function loadMore() {
    if (state.status !== 'FAILURE') {
      retry();
    }
  }

  const editRows = (change: (rows: Row[]) => Row[]) =>
    onChange((state = definition.withRows(state, change(state.list))));

  return {
    mount() {
      isMounted = true;
      return () => void (isMounted = false);
    },
    repeatLost: () => sendIfAny(definition.lostFirstPage(state)),
    /** Loads the first page for a filter. The current rows stay until the response, and are cleared if it fails. */
    load: (filter: Filter) => start(definition.OnFistLoadAction(), filter),
    /** Loads the first page again with `refreshing` on, by default for the same filter. */
    refresh: (filter?: Filter) => start(definition.OnRefreshListAction(), filter),
    /** Loads the first page again unnoticed, as polling does: no indicator shows, and a failure keeps the rows. */
    reload: (filter?: Filter) => start(undefined, filter),
    /** Loads the next page, unless a request is running or has failed. */
    loadMore,
    /** Like `loadMore`, but after a failure it repeats the failed request. */
    retry,
    /** Like `loadMore`, but a failure doesn't stop it: for a list that shows no retry button under its rows. */
    loadNext() {
      if (state.list.length && state.status !== 'REQUEST') {
        sendNextPage({ ...state, status: 'SUCCESS' });
      }
    },
    /** Mirrors rows that were added or removed on the backend: the next page's offset moves with them. */
    editRows,
    updateRow: (key: string | number, change: (row: Row) => Row) =>
      editRows(rows => rows.map(row => (definition.keyOf(row) === key ? change(row) : row))),
  };
}
