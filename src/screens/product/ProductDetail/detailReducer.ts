/*
 * Holds the loaded item together with the state of its loading, and reconciles two sources for the
 * auction: full answers and live updates. A request empties the buffer of updates, each update
 * then goes into both the item and the buffer, and a successful answer is merged with the buffer
 * before it replaces the item. Success and failure both rebuild the state from named fields, which
 * also ends refreshing. Asking for proof and following the seller change the loaded item in place
 * through Immer.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import type { ApiError } from '@/models/ApiError';
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ProductDetailModel, SellerProductDetailModel } from '@/models/products';
import type { ProductStatus } from '@/models/ProductStatus';
import type { RequestStatus } from '@/models/RequestStatus';
import { actionTypes } from '@/utils/actionTypes';
import { isDeepEqual } from '@/utils/isDeepEqual';

const DetailActionTypes = actionTypes('@@detail/', [
  'GET_PRODUCT_DETAIL_REQUEST',
  'GET_PRODUCT_DETAIL_SUCCESS',
  'GET_PRODUCT_DETAIL_FAILURE',
  'GET_PRODUCT_DETAIL_REFRESH',
  'ASK_PROOF_SUCCESS',
  'FOLLOW_SELLER_CHANGED',
  'UPDATE_BIDDING_INFO',
]);

const T = DetailActionTypes;

export const DetailRequestAction = createAction(T.GET_PRODUCT_DETAIL_REQUEST);
/** Any new record moves the photos back to the first one, so a quiet load brings one only if the auction has moved on. */
export const DetailSuccessAction = createAction(
  T.GET_PRODUCT_DETAIL_SUCCESS,
  (payload: ProductDetailModel, isQuiet = false) => ({ payload, meta: { isQuiet } }),
);
export const DetailFailureAction = createAction<ApiError>(T.GET_PRODUCT_DETAIL_FAILURE);
export const DetailRefreshAction = createAction(T.GET_PRODUCT_DETAIL_REFRESH);
/** Carries the item's new status, if the backend reported one. */
export const AskProofSuccessAction = createAction<ProductStatus | undefined>(T.ASK_PROOF_SUCCESS);
/**
 * A toggle without a payload: dispatching it twice for one press would flip the follow state back.
 */
export const FollowSellerChangedAction = createAction(T.FOLLOW_SELLER_CHANGED);
export const UpdateInfoAction = createAction<BiddingInfo>(T.UPDATE_BIDDING_INFO);

export interface DetailState {
  /** Missing until the first load has succeeded. */
  detail?: ProductDetailModel;
  loadingStatus?: RequestStatus;
  error?: ApiError;
  refreshing?: boolean;
  /** The auction's updates since the running load began, which its answer may be too old to contain. */
  updatesDuringLoad?: BiddingInfo;
}

export const initState: DetailState = {};

/**
 * Accepts the flag as the number 1 or the string '1'; a missing one counts as not followed.
 */
export const isFollowed = ({ youFollowedThisUser }: SellerProductDetailModel) => String(youFollowedThisUser) === '1';

/** Answers and live updates can overtake each other: one with fewer bids must not bring an old price back. */
function mergeBiddingInfo(held: BiddingInfo | undefined, update: BiddingInfo): BiddingInfo {
  // An update without a bid count is never stale, and a held record without one counts as 0. With
  // 5 bids held, an update with 3 is stale, while another with 5 is applied.
  const isStale = (update.bidNumber ?? Infinity) < (held?.bidNumber ?? 0);
  // Joining isn't undone by later bids, so a stale update may still set isJoined, though nothing
  // else.
  return isStale ? { ...held, ...(update.isJoined && { isJoined: true }) } : { ...held, ...update };
}

/**
 * The parts that decide whether a quiet load counts as news; a change elsewhere in the record
 * doesn't replace the held one.
 */
const auctionOf = ({ product: { biddingInfo, conversationId, statusId } }: ProductDetailModel) => ({
  biddingInfo,
  conversationId,
  statusId,
});

export const detailReducer = createReducer(initState, builder =>
  builder
    .addCase(DetailRequestAction, state => ({
      ...state,
      loadingStatus: 'REQUEST',
      error: undefined,
      updatesDuringLoad: undefined,
    }))
    .addCase(DetailSuccessAction, ({ detail: held, updatesDuringLoad }, { payload, meta }) => {
      // The answer plays the held side here. If it has 5 bids and the buffer 6, the buffer wins;
      // if it already has 8, its own price stays.
      const biddingInfo = updatesDuringLoad && mergeBiddingInfo(payload.product.biddingInfo, updatesDuringLoad);
      const detail = biddingInfo ? { ...payload, product: { ...payload.product, biddingInfo } } : payload;
      // Handing back the held object itself keeps its identity, so effects that depend on the
      // product don't run again.
      const isUnchanged = meta.isQuiet && held && isDeepEqual(auctionOf(held), auctionOf(detail));
      return { detail: isUnchanged ? held : detail, loadingStatus: 'SUCCESS' };
    })
    .addCase(DetailFailureAction, ({ detail }, { payload }) => ({ detail, loadingStatus: 'FAILURE', error: payload }))
    .addCase(DetailRefreshAction, state => ({ ...state, refreshing: true }))
    .addCase(AskProofSuccessAction, ({ detail }, { payload: statusId }) => {
      if (detail) {
        detail.product.proofAsked = true;
        // Status 0 is a valid answer, hence the type check; an undefined or negative one keeps the
        // present status.
        detail.product.statusId = typeof statusId === 'number' && statusId >= 0 ? statusId : detail.product.statusId;
      }
    })
    .addCase(FollowSellerChangedAction, ({ detail }) => {
      if (detail) {
        const { seller } = detail;
        const wasFollowed = isFollowed(seller);
        // A count that is missing or not numeric starts from 0, and unfollowing at 0 stays at 0
        // instead of showing -1.
        seller.numberOfFollowers = Math.max(0, (Number(seller.numberOfFollowers) || 0) + (wasFollowed ? -1 : 1));
        seller.youFollowedThisUser = wasFollowed ? '0' : '1';
      }
    })
    .addCase(UpdateInfoAction, (state, { payload }) => {
      const { detail } = state;
      // Before the first load an update is dropped entirely, buffer included, since there is no
      // item to merge it into.
      if (detail) {
        detail.product.biddingInfo = mergeBiddingInfo(detail.product.biddingInfo, payload);
        state.updatesDuringLoad = mergeBiddingInfo(state.updatesDuringLoad, payload);
      }
    }),
);
