import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useIsAppForeground } from '@/hooks/lifecycle/useIsVisible';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { useInterval } from '@/hooks/timing/useInterval';
import { type BiddingProductsResponse } from '@/services/bidding/biddingApis';
import { getBiddingProductsService } from '@/services/bidding/biddingServices';

/** How long prices count as fresh, in ms. */
const FRESH = 30_000;

/** The last answer that came. It is asked for again when it has grown stale, but only on a focused screen. */
export function useRunningAuctions() {
  const { status = 'REQUEST', loading, result, excute } = useFetchApi(getBiddingProductsService);
  const [answer, setAnswer] = useState<BiddingProductsResponse>();
  const [hasFailed, setFailed] = useState(false);
  const [isStale, setStale] = useState(true);
  if (result && result !== answer) {
    setAnswer(result);
  }
  if (status === 'FAILURE' && !hasFailed) {
    setFailed(true);
  }
  if (loading && isStale) {
    setStale(false);
  }

  const isDue = useIsFocused() && isStale;
  useEffect(() => {
    if (isDue) {
      excute();
    }
  }, [isDue, excute]);

  const isInFront = useIsAppForeground();
  useInterval(() => setStale(true), isInFront && !loading && !isStale ? FRESH : undefined);

  const leftAt = useRef(0);
  useAppStateChanged(({ prev, current }) => {
    if (prev === 'active') {
      leftAt.current = Date.now();
    } else if (current === 'active' && Date.now() - leftAt.current >= FRESH) {
      setStale(true);
    }
  });

  return { answer, status: answer ? 'SUCCESS' : hasFailed ? 'FAILURE' : 'REQUEST' } as const;
}
