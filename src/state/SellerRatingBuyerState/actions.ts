import { createAction } from '@reduxjs/toolkit';

import type { ListBadgeSellerRatingBuyerModel } from '@/models/products';
import type { BuyerConfirmDetailInfo, RatingRequest } from '@/models/Rating';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const sellerRatingBuyerActionTypes = actionTypes('@@sellerRatingBuyer/', [
  'GET_LIST_BADGE_SELLER_RATING_BUYER_REQUEST',
  'SELLER_RATING_BUYER_REQUEST',
  'GET_BUYER_CONFIRM_DETAIL_INFO_REQUEST',
  'BUYER_REJECT_RATING_REQUEST',
  'SET_ON_RATING',
  'SET_DONE_RATING',
  'GET_UNRATE_PRODUCT_SOLD_TO_BUYER_REQUEST',
]);

const T = sellerRatingBuyerActionTypes;

export const [
  getListBadgeSellerRatingBuyerRequestAction,
  getListBadgeSellerRatingBuyerSuccessAction,
  getListBadgeSellerRatingBuyerFailureAction,
] = requestActions<void, ListBadgeSellerRatingBuyerModel[]>(T.GET_LIST_BADGE_SELLER_RATING_BUYER_REQUEST);

/** Sends the user's rating of the other side of a sale, be it the buyer or the seller. */
export const [SellerRatingBuyerRequestAction, SellerRatingBuyerSuccessAction, SellerRatingBuyerFailureAction] =
  requestActions<RatingRequest>(T.SELLER_RATING_BUYER_REQUEST);

/** Takes the `conversationId`. */
export const [
  RatingGetConfirmDetailRequestAction,
  RatingGetConfirmDetailSuccessAction,
  RatingGetConfirmDetailFailureAction,
] = requestActions<number, BuyerConfirmDetailInfo>(T.GET_BUYER_CONFIRM_DETAIL_INFO_REQUEST);

/** Denies the purchase. Takes the `conversationId`. */
export const [BuyerRejectRatingAction, BuyerRejectRatingSuccessAction, BuyerRejectRatingFailureAction] =
  requestActions<number>(T.BUYER_REJECT_RATING_REQUEST);

export const RatingSetOnAction = createAction(T.SET_ON_RATING);
export const RatingSetDoneAction = createAction(T.SET_DONE_RATING);
/** Requests a purchase that the user hasn't rated yet. */
export const RatingGetUnrateProductSoldToBuyerAction = createAction(T.GET_UNRATE_PRODUCT_SOLD_TO_BUYER_REQUEST);
