import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import type { ApiError } from '@/models/ApiError';
import type { ListBadgeSellerRatingBuyerModel } from '@/models/products';
import type { BuyerConfirmDetailInfo } from '@/models/Rating';
import type { RequestStatus } from '@/models/RequestStatus';
import { trackRequest } from '@/state/core/requestActions';

import {
  BuyerRejectRatingAction,
  getListBadgeSellerRatingBuyerRequestAction,
  getListBadgeSellerRatingBuyerSuccessAction,
  RatingGetConfirmDetailSuccessAction,
  RatingSetDoneAction,
  RatingSetOnAction,
  sellerRatingBuyerActionTypes as T,
  SellerRatingBuyerRequestAction,
} from './actions';

interface State {
  /** True while a rating or confirmation screen is open. */
  isRating: boolean;
  listBadgeSellerRatingBuyer?: ListBadgeSellerRatingBuyerModel[];
  /** Of the badge request. */
  loadingStatus?: RequestStatus;
  /** Of the badge request or of the buyer's denial. */
  error?: ApiError;
  loadingStatusRating?: RequestStatus;
  errorRating?: ApiError;
  buyerConfirmDetaiLoadingStatus?: RequestStatus;
  buyerConfirmDetailInfo?: BuyerConfirmDetailInfo;
  errorConfirmDetail?: ApiError;
  rejectRatingRequestStatus?: RequestStatus;
}

const initState: State = { isRating: false };

export const SellerRatingBuyerState = createReducer(initState, builder => {
  builder
    .addCase(RatingSetOnAction, state => {
      state.isRating = true;
    })
    .addCase(RatingSetDoneAction, state => {
      state.isRating = false;
    })
    .addCase(getListBadgeSellerRatingBuyerSuccessAction, (state, { payload }) => {
      state.listBadgeSellerRatingBuyer = payload;
    })
    .addCase(SellerRatingBuyerRequestAction, state => {
      state.errorRating = undefined;
    })
    .addCase(RatingGetConfirmDetailSuccessAction, (state, { payload }) => {
      state.buyerConfirmDetailInfo = payload;
    })
    .addMatcher(isAnyOf(getListBadgeSellerRatingBuyerRequestAction, BuyerRejectRatingAction), state => {
      state.error = undefined;
    });
  trackRequest<State>(builder, T.GET_LIST_BADGE_SELLER_RATING_BUYER_REQUEST, 'loadingStatus', 'error');
  trackRequest<State>(builder, T.SELLER_RATING_BUYER_REQUEST, 'loadingStatusRating', 'errorRating');
  trackRequest<State>(
    builder,
    T.GET_BUYER_CONFIRM_DETAIL_INFO_REQUEST,
    'buyerConfirmDetaiLoadingStatus',
    'errorConfirmDetail',
  );
  trackRequest<State>(builder, T.BUYER_REJECT_RATING_REQUEST, 'rejectRatingRequestStatus', 'error');
});
