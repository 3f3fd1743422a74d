import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

export const sellerRatingBuyerActionTypes = actionTypes('@@sellerRatingBuyer/', [
  'SET_ON_RATING',
  'SET_DONE_RATING',
  'SELLER_RATING_BUYER_SUCCESS',
  'GET_UNRATE_PRODUCT_SOLD_TO_BUYER_REQUEST',
]);

const T = sellerRatingBuyerActionTypes;

export const RatingSetOnAction = createAction(T.SET_ON_RATING);
export const RatingSetDoneAction = createAction(T.SET_DONE_RATING);
/** The user's rating of the other side of a sale has been sent. */
export const SellerRatingBuyerSuccessAction = createAction(T.SELLER_RATING_BUYER_SUCCESS);
/** Requests a purchase that the user hasn't rated yet. */
export const RatingGetUnrateProductSoldToBuyerAction = createAction(T.GET_UNRATE_PRODUCT_SOLD_TO_BUYER_REQUEST);
