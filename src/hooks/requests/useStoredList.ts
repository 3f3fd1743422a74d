import { useMemo } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { UnknownAction } from 'redux';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { PagedListDefinition, PagedListState, PageRequest } from '@/state/pagedList/createPagedList';
import type { RootState } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';

/** `usePagedList` for a list that a slice holds. The returned functions are stable as long as the arguments are. */
export function useStoredList<Row, Filter extends object, Data>(
  definition: PagedListDefinition<Row, Filter, Data>,
  select: (state: RootState) => PagedListState<Row, Filter, Data>,
) {
  const store = useStore<RootState>();
  const state = useSelector(select);

  const pager = useMemo(() => {
    const current = () => select(store.getState());

    function start(action: UnknownAction, filter: Filter | undefined = current().params) {
      if (filter) {
        const { limit } = current().pageable;
        store.dispatch(action);
        store.dispatch(definition.ListRequestAction({ params: { ...filter, limit, offset: 0 } }));
      }
    }

    const sendIfAny = (request?: PageRequest<Row, Filter>) =>
      request && void store.dispatch(definition.ListRequestAction(request));
    const loadMore = () => sendIfAny(definition.nextPage(current()));

    return {
      load: (filter: Filter) => start(definition.OnFistLoadAction(), filter),
      refresh: () => start(definition.OnRefreshListAction()),
      /** Repeats a failed request too, so a failure must not make the list report its end again. */
      loadMore,
      retry: loadMore,
      /** Asks for the first page again if it got no answer. Runs by itself when the connection returns. */
      repeatLost: () => sendIfAny(definition.lostFirstPage(current())),
    };
  }, [definition, select, store]);
  useAppEvent(AppEvents.CONNECTION_RETURNED, pager.repeatLost);

  return { ...state, ...pager, keyOf: definition.keyOf };
}
