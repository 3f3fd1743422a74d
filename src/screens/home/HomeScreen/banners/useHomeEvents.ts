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

/** Loads all events once, and tells those of the home screen as soon as their pictures are on the phone. */
export function useHomeEvents(): { events: BannerEvent[]; status: RequestStatus } {
  const store = useStore<RootState>();
  const stored = useCategoryEvents(useSelector(categoryEventsSelector.selector, categoryEventsSelector.equalityFn));
  // What the last start brought stays on show until the answer is there.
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
  const { ready, failed } = useDownloads(wanted);
  if (!wanted || ready) {
    return { events: (wanted && ready) ?? [], status };
  }
  return { events: [], status: failed === wanted && status !== 'REQUEST' ? 'FAILURE' : 'REQUEST' };
}

/** `ready`: the latest events whose pictures all came, so that a tap opens what the eye sees. */
function useDownloads(events?: BannerEvent[]) {
  const [ready, setReady] = useState<BannerEvent[]>();
  const [failed, setFailed] = useState<BannerEvent[]>();

  useEffect(() => {
    if (!events) {
      return;
    }
    let isCurrent = true;
    Image.prefetch(events.map(({ cover }) => cover))
      .catch(() => false)
      .then(haveCome => isCurrent && (haveCome ? setReady : setFailed)(events));
    return () => {
      isCurrent = false;
    };
  }, [events]);
  return { ready, failed };
}
