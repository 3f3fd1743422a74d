import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';

import type { ApiError } from '@/models/ApiError';
import type { RequestStatus } from '@/models/RequestStatus';
import type { Pageable, ResponseEnvelope } from '@/models/ResponseEnvelope';
import { newestOnly } from '@/utils/newestOnly';

export interface ListingState<Item, Data = unknown> {
  list?: Item[];
  /** Its `offset` counts the items held: it is where the next page begins. */
  pageable?: Pageable;
  data?: Data;
  emptyData?: boolean;
  loading?: boolean;
  status?: RequestStatus;
  error?: ApiError;
}

/**
 * Like `useFetchApi`, for a screen that builds each page's request itself. The answer to a superseded call is dropped.
 * `usePagedList` also does the paging.
 */
export function useFetchListingApi<Args extends unknown[], Item, Data = unknown>(
  service: (...args: Args) => Promise<ResponseEnvelope<Data, Item>>,
) {
  type State = ListingState<Item, Data>;
  const [state, setState] = useState<State>({});
  const shown = useRef(state);

  useLayoutEffect(() => {
    shown.current = state;
  }, [state]);

  const fetchPage = useMemo(() => newestOnly(service), [service]);
  const excute = useCallback(
    (...args: Args): void => {
      setState(held => ({ ...held, loading: true, status: 'REQUEST', error: undefined }));
      fetchPage(...args)
        .then(({ dataArray, pageable, data }) =>
          setState(held => ({ ...addPage(held, dataArray ?? [], pageable), data, loading: false, status: 'SUCCESS' })),
        )
        .catch(error => setState(held => ({ ...held, loading: false, status: 'FAILURE', error })));
    },
    [fetchPage],
  );

  /** Replaces the fields that `change` returns for the state on screen. */
  const deepChanged = useCallback((change: (state: State) => Partial<State>): void => {
    const fields = change(shown.current);
    setState(held => ({ ...held, ...fields }));
  }, []);

  return { ...state, excute, deepChanged };
}

function addPage<Item, Data>(held: ListingState<Item, Data>, page: Item[], pageable?: Pageable) {
  const list = pageable?.offset === 0 ? page : [...(held.list ?? []), ...page];
  return {
    list,
    pageable: { ...held.pageable, ...pageable, offset: list.length } as Pageable,
    emptyData: list.length === 0,
  };
}
