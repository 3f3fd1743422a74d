/*
 * Loads the auctions and cycles freshness from stale through loading to fresh and back. Focus
 * gates the load, a foreground timer ends freshness, and a long absence ends it on return.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useIsAppForeground } from '@/hooks/lifecycle/useIsVisible';
import { useInterval } from '@/hooks/timing/useInterval';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { type BiddingProductsResponse } from '@/services/bidding/biddingApis';
import { getBiddingProductsService } from '@/services/bidding/biddingServices';

const STALE_AFTER_MS = 30_000;

/** The latest auctions response. Refetched when stale, but only while the screen is focused. */
export function useRunningAuctions() {
  const [response, setResponse] = useState<BiddingProductsResponse>();
  const [hasFailed, setFailed] = useState(false);
  const [freshness, setFreshness] = useState<'stale' | 'loading' | 'fresh'>('stale');
  // Leaves a running load alone, as marking it stale would start a second one beside it.
  const expire = () => setFreshness(current => (current === 'loading' ? current : 'stale'));

  const load = useEffectEvent(async () => {
    setFreshness('loading');
    try {
      setResponse(await getBiddingProductsService());
    } catch {
      setFailed(true);
    }
    // Set after a failure too, so the next attempt waits 30 seconds instead of following at once.
    setFreshness('fresh');
  });
  const isDue = useIsFocused() && freshness === 'stale';
  useEffect(() => {
    if (isDue) {
      load();
    }
  }, [isDue]);

  const isForeground = useIsAppForeground();
  useInterval(expire, isForeground && freshness === 'fresh' ? STALE_AFTER_MS : undefined);

  const leftAt = useRef(0);
  useAppStateChanged(({ prev, current }) => {
    // Going from inactive to background does not overwrite the time of leaving.
    if (prev === 'active') {
      leftAt.current = Date.now();
    } else if (current === 'active' && Date.now() - leftAt.current >= STALE_AFTER_MS) {
      expire();
    }
  });

  if (response) {
    return { response, status: 'SUCCESS' } as const;
  }
  // hasFailed is not reset, so a retry after a failed first load still reports FAILURE.
  return { response, status: hasFailed ? 'FAILURE' : 'REQUEST' } as const;
}
