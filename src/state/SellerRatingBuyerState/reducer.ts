import { createReducer } from '@reduxjs/toolkit';

import { RatingSetDoneAction, RatingSetOnAction } from './actions';

/** `isRating`: a screen is open on which one side of a sale rates the other. */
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
