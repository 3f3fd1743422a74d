import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

export const sellerRatingBuyerActionTypes = actionTypes('@@sellerRatingBuyer/', [
  'SET_ON_RATING',
  'SET_DONE_RATING',
  'GET_UNRATE_PRODUCT_SOLD_TO_BUYER_REQUEST',
]);

const T = sellerRatingBuyerActionTypes;

export const RatingSetOnAction = createAction(T.SET_ON_RATING);
export const RatingSetDoneAction = createAction(T.SET_DONE_RATING);
/** Requests a purchase that the user hasn't rated yet. */
export const RatingGetUnrateProductSoldToBuyerAction = createAction(T.GET_UNRATE_PRODUCT_SOLD_TO_BUYER_REQUEST);
