/*
 * Fetches one item's detail and keeps it in a reducer. Mount, a changed product id, the reload
 * event, reopening and a block all lead to the same load function, which dispatches a request and
 * then a success or a failure. The fetch is layered: the plain request, then item marks, then
 * syncing of the follow toggle, and finally newestOnly around the whole.
 */
import { useCallback, useEffect, useMemo, useReducer, useState } from 'react';

import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useReopened } from '@/hooks/navigation/useReopened';
import { useReloadAfterBlock } from '@/hooks/people/useReloadAfterBlock';
import { withItemMarks } from '@/hooks/product/itemMarks';
import { ApiError } from '@/models/ApiError';
import type { BiddingInfo } from '@/models/BiddingInfo';
import { completeDetail, type ProductDetailModel } from '@/models/products';
import type { ProductStatus } from '@/models/ProductStatus';
import type { RouteId } from '@/models/routes/RouteId';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { checked } from '@/services/checked';
import { getProductDetail_v2 } from '@/services/product/productServices';
import type { Position, WithProductId } from '@/services/product/productTypes';
import { syncToggles } from '@/state/Toggles/syncToggles';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { newestOnly } from '@/utils/newestOnly';

import {
  AskProofSuccessAction,
  DetailFailureAction,
  detailReducer,
  DetailRefreshAction,
  DetailRequestAction,
  DetailSuccessAction,
  FollowSellerChangedAction,
  initState,
  isFollowed,
  UpdateInfoAction,
} from './detailReducer';

export const ITEM_NOT_FOUND = 'Mặt hàng không còn tồn tại';

async function fetchDetail(query: WithProductId & Position): Promise<ProductDetailModel> {
  // A falsy id skips the request and ends in the same 404 as an answer that has no product id.
  const data = query.productId ? (await checked(getProductDetail_v2)(query)).data : undefined;
  if (!data?.product?.id) {
    throw new ApiError(404, ITEM_NOT_FOUND);
  }
  return completeDetail(data);
}

const fetchWithMarks = withItemMarks(fetchDetail);

/**
 * The last callback maps the seller's id to whether the viewer follows them, such as { 12: true };
 * without a seller id the map is empty.
 */
const loadDetail = (query: WithProductId & Position) =>
  syncToggles(
    'follow',
    () => fetchWithMarks(query),
    ({ seller }) => (seller.id ? { [seller.id]: isFollowed(seller) } : {}),
  );

/** Loads an item and returns its state, with the stable operations that change it. */
export function useProductDetail(productId: RouteId) {
  const [state, dispatch] = useReducer(detailReducer, initState);
  const locale = useCurrentLocale();
  // Created once per mounted hook, so successive loads pass through the same newestOnly wrapper. A
  // new one at each render couldn't relate one load to another.
  const [loadNewest] = useState(() => newestOnly(loadDetail));

  const load = useLatestCallback((isQuiet: boolean) => {
    dispatch(DetailRequestAction());
    // Both handlers go to a single then, so an error thrown while dispatching the success isn't
    // reported as a failed load. isQuiet travels with the success alone.
    loadNewest({ productId, lat: locale?.lat, lng: locale?.lng }).then(
      detail => dispatch(DetailSuccessAction(detail, isQuiet)),
      error => dispatch(DetailFailureAction(error)),
    );
  });
  const reload = useCallback(() => load(false), [load]);
  /** Loads what the auction's room hasn't brought, unless a load is running that somebody may have asked for. */
  const catchUp = useLatestCallback(() => {
    const isIdle = state.loadingStatus !== 'REQUEST';
    if (isIdle) {
      load(true);
    }
    // Tells the caller whether a load was started; false means one was already running.
    return isIdle;
  });
  // productId is listed because reload reads it through load and doesn't itself change with it.
  useEffect(reload, [reload, productId]);
  useAppEvent(AppEvents.PRODUCT_DETAIL_RELOAD, reload);
  useReopened(reload);
  useReloadAfterBlock(reload);

  const operations = useMemo(
    () => ({
      reload,
      catchUp,
      // Dispatches the refresh before the request, so the reducer sees the two in that order.
      refresh() {
        dispatch(DetailRefreshAction());
        reload();
      },
      // Announces the change to the rest of the app and updates this page's own state without
      // loading again.
      onFollowChanged() {
        emitter.emit(AppEvents.PRODUCT_CHANGE_FOLLOW);
        dispatch(FollowSellerChangedAction());
      },
      onAskProofingChanged: (statusId?: ProductStatus) => dispatch(AskProofSuccessAction(statusId)),
      onUpdateBiddingInfo: (fields: BiddingInfo) => dispatch(UpdateInfoAction(fields)),
    }),
    [catchUp, reload],
  );

  return { ...state, operations };
}
