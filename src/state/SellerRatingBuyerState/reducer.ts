import { createReducer } from '@reduxjs/toolkit';

import { RatingSetDoneAction, RatingSetOnAction } from './actions';

/** `isRating` is true while a buyer or seller rating screen is open. */
export const initState = { isRating: false };

export const SellerRatingBuyerState = createReducer(initState, builder =>
  builder
    .addCase(RatingSetOnAction, state => {
      state.isRating = true;
    })
    .addCase(RatingSetDoneAction, state => {
      state.isRating = false;
    }),
);
