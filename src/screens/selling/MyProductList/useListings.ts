import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useOnceEffect } from '@/hooks/lifecycle/useOnceEffect';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { MySellingListModel } from '@/models/products';
import { getMySellingProductList } from '@/services/product/productServices';
import { GetProductNumberRequestAction } from '@/state/MyProductSellingList/actions';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

const REFRESH_EVENTS = {
  SELLING: AppEvents.SELLING_PRODUCT_REFRESH_LIST,
  APPROVING: AppEvents.PENDING_PRODUCT_REFRESH_LIST,
} as const;

type ListingType = keyof typeof REFRESH_EVENTS;

const listings = createPagedList<MySellingListModel, { type: ListingType }>({
  types: '@@MyListings/',
  limit: 20,
  keyOf: ({ id }) => String(id),
  service: getMySellingProductList,
});

/** One of the seller's lists. It reloads, with the counters, on focus and on its event while focused. */
export function useListings(type: ListingType) {
  const dispatch = useDispatch();
  const { isFocused } = useNavigation();
  const { refresh: loadFirstPage, ...source } = usePagedList(listings);
  // A reload on focus keeps the rows like a refresh, but doesn't pull the list down.
  const [isQuiet, setQuiet] = useState(true);

  const reload = useCallback(
    (quietly: boolean) => {
      setQuiet(quietly);
      loadFirstPage({ type });
      dispatch(GetProductNumberRequestAction());
    },
    [type, loadFirstPage, dispatch],
  );
  const refresh = useCallback(() => reload(false), [reload]);

  useFocusEffect(
    useCallback(() => {
      reload(true);
      emitter.on(REFRESH_EVENTS[type], refresh);
      return () => emitter.off(REFRESH_EVENTS[type], refresh);
    }, [type, reload, refresh]),
  );

  // A sheet may already cover the list when it mounts, as after a first post.
  useOnceEffect(() => isFocused() || reload(true), true);

  return { ...source, refresh, refreshing: source.refreshing && !isQuiet };
}
