import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useIsAppForeground } from '@/hooks/lifecycle/useIsVisible';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { useInterval } from '@/hooks/timing/useInterval';
import { type BiddingProductsResponse } from '@/services/bidding/biddingApis';
import { getBiddingProductsService } from '@/services/bidding/biddingServices';

const STALE_AFTER_MS = 30_000;

/** The latest auctions response. Refetched when stale, but only while the screen is focused. */
export function useRunningAuctions() {
  const { status = 'REQUEST', loading, result, excute } = useFetchApi(getBiddingProductsService);
  const [response, setAnswer] = useState<BiddingProductsResponse>();
  const [hasFailed, setFailed] = useState(false);
  const [isStale, setStale] = useState(true);
  if (result && result !== response) {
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

  const isForeground = useIsAppForeground();
  useInterval(() => setStale(true), isForeground && !loading && !isStale ? STALE_AFTER_MS : undefined);

  const leftAt = useRef(0);
  useAppStateChanged(({ prev, current }) => {
    if (prev === 'active') {
      leftAt.current = Date.now();
    } else if (current === 'active' && Date.now() - leftAt.current >= STALE_AFTER_MS) {
      setStale(true);
    }
  });

  return { response, status: response ? 'SUCCESS' : hasFailed ? 'FAILURE' : 'REQUEST' } as const;
}
