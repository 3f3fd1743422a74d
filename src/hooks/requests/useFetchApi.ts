import { useCallback, useState } from 'react';

import type { ApiError } from '@/models/ApiError';
import type { RequestStatus } from '@/models/RequestStatus';

export interface FetchState<Result> {
  loading?: boolean;
  status?: RequestStatus;
  result?: Result;
  error?: ApiError;
}

/**
 * Calls a service and tracks the request's status. Requests are neither cancelled nor ordered: the last response to
 * arrive wins.
 */
export function useFetchApi<Args extends unknown[], Result>(service: (...args: Args) => Promise<Result>) {
  const [state, setState] = useState<FetchState<Result>>({});

  const excute = useCallback(
    (...args: Args): void => {
      setState({ loading: true, status: 'REQUEST' });
      service(...args).then(
        result => setState({ loading: false, status: 'SUCCESS', result }),
        error => setState({ loading: false, status: 'FAILURE', error }),
      );
    },
    [service],
  );

  return { ...state, excute };
}
