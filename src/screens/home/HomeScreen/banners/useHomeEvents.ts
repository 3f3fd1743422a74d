import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import { useMount } from '@/hooks/lifecycle/useMount';
import { useCategoryEvents } from '@/hooks/product/useCategoryEvents';
import type { BannerEvent } from '@/models/Promotion';
import type { RequestStatus } from '@/models/RequestStatus';
import { getBannerHomeService } from '@/services/bannerHome/bannerHomeServices';
import {
  EventsForCategoryFailureAction,
  EventsForCategoryRequestAction,
  EventsForCategorySuccessAction,
} from '@/state/EventsReducer/actions';
import { categoryEventsSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';

/** Loads all events once, and returns the home screen's when their images have been prefetched. */
export function useHomeEvents(): { events: BannerEvent[]; status: RequestStatus } {
  const store = useStore<RootState>();
  const stored = useCategoryEvents(useSelector(categoryEventsSelector.selector, categoryEventsSelector.equalityFn));
  // Cached events stay visible until the response arrives.
  const [isStoredValid, setStoredValid] = useState(() => store.getState().EventsReducer.status === 'SUCCESS');
  const [status, setStatus] = useState<RequestStatus>('REQUEST');

  useMount(async () => {
    store.dispatch(EventsForCategoryRequestAction());
    try {
      const { dataArray } = await getBannerHomeService();
      if (dataArray?.length) {
        store.dispatch(EventsForCategorySuccessAction(dataArray));
      }
      setStoredValid(!!dataArray?.length);
      setStatus('SUCCESS');
    } catch (error) {
      store.dispatch(EventsForCategoryFailureAction(error));
      setStoredValid(false);
      setStatus('FAILURE');
    }
  });

  const wanted = isStoredValid && stored.length ? stored : undefined;
  const { ready, failed } = usePrefetchedEvents(wanted);
  if (!wanted) {
    return { events: [], status };
  }
  if (ready) {
    return { events: ready, status };
  }
  // Without their images the events can't be shown, even if they have loaded themselves.
  const hasFailed = failed === wanted && status !== 'REQUEST';
  return { events: [], status: hasFailed ? 'FAILURE' : 'REQUEST' };
}

/** `ready` is the latest list whose images all loaded, so that a tap always opens the event that is visible. */
function usePrefetchedEvents(events?: BannerEvent[]) {
  const [ready, setReady] = useState<BannerEvent[]>();
  const [failed, setFailed] = useState<BannerEvent[]>();

  useEffect(() => {
    if (!events) {
      return;
    }
    let isCurrent = true;
    // One event without a picture must not hide the others.
    const pictured = events.filter(({ cover }) => cover);
    Image.prefetch(pictured.map(({ cover }) => cover))
      .catch(() => false)
      .then(didLoad => isCurrent && (didLoad ? setReady(pictured) : setFailed(events)));
    return () => {
      isCurrent = false;
    };
  }, [events]);
  return { ready, failed };
}
