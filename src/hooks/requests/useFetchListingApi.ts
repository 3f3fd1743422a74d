import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';

import type { ApiError } from '@/models/ApiError';
import type { RequestStatus } from '@/models/RequestStatus';
import type { Pageable, ResponseEnvelope } from '@/models/ResponseEnvelope';
import { newestOnly } from '@/utils/newestOnly';

export interface ListingState<Item, Data = unknown> {
  list?: Item[];
  /** Its `offset` is the number of loaded items, which is where the next page starts. */
  pageable?: Pageable;
  data?: Data;
  emptyData?: boolean;
  loading?: boolean;
  status?: RequestStatus;
  error?: ApiError;
}

/**
 * Like `useFetchApi`, for a screen that builds each page's request itself. Stale responses are ignored. `usePagedList`
 * also does the paging.
 */
export function useFetchListingApi<Args extends unknown[], Item, Data = unknown>(
  service: (...args: Args) => Promise<ResponseEnvelope<Data, Item>>,
) {
  type State = ListingState<Item, Data>;
  const [state, setState] = useState<State>({});
  const rendered = useRef(state);

  useLayoutEffect(() => {
    rendered.current = state;
  }, [state]);

  const fetchPage = useMemo(() => newestOnly(service), [service]);
  const excute = useCallback(
    (...args: Args): void => {
      setState(previous => ({ ...previous, loading: true, status: 'REQUEST', error: undefined }));
      fetchPage(...args)
        .then(({ dataArray, pageable, data }) =>
          setState(previous => ({
            ...addPage(previous, dataArray ?? [], pageable),
            data,
            loading: false,
            status: 'SUCCESS',
          })),
        )
        .catch(error => setState(previous => ({ ...previous, loading: false, status: 'FAILURE', error })));
    },
    [fetchPage],
  );

  /** Merges in the fields that `change` returns for the rendered state. */
  const deepChanged = useCallback((change: (state: State) => Partial<State>): void => {
    const fields = change(rendered.current);
    setState(previous => ({ ...previous, ...fields }));
  }, []);

  return { ...state, excute, deepChanged };
}

function addPage<Item, Data>(previous: ListingState<Item, Data>, page: Item[], pageable?: Pageable) {
  const list = pageable?.offset === 0 ? page : [...(previous.list ?? []), ...page];
  return {
    list,
    pageable: { ...previous.pageable, ...pageable, offset: list.length } as Pageable,
    emptyData: list.length === 0,
  };
}
