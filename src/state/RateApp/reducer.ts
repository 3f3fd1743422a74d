import { createReducer } from '@reduxjs/toolkit';

import * as actions from './actions';

interface RateAppState {
  /** Starts at 2, so that the first post is the first to prompt for a rating. */
  postedCounter: number;
  /** The review sheet may open after a post. */
  ratingStatus?: true;
  /** Like `ratingStatus`, but outlives the sheet. It holds the karma prompt back. */
  threadRatingStatus?: true;
  stepRating?: actions.RatingStep;
  /** Shows the prompt at the top of the seller's lists. */
  availableReviewInsideListing?: true;
  tolvoKarmaPoint?: number;
  /** The karma at which the karma prompt last opened. */
  tolvoKarmaPointCatch: number;
  /** How much the karma must grow before that prompt opens again. */
  tolvoKarmaNeedShow: number;
}

const initState: RateAppState = { postedCounter: 2, tolvoKarmaPointCatch: 0, tolvoKarmaNeedShow: 10 };

export const RateApp = createReducer(initState, builder =>
  builder
    .addCase(actions.SetRatingStatusAction, (state, { payload }) => {
      state.ratingStatus = state.threadRatingStatus = payload;
      if (payload) {
        state.stepRating = 'HAPPY_QUESTION';
      }
    })
    .addCase(actions.UpdateStepRatingAction, (state, { payload }) => {
      state.stepRating = payload;
      if (payload === 'AGREE_RATE') {
        state.availableReviewInsideListing = undefined;
      }
    })
    .addCase(actions.SetRatingLineAction, (state, { payload }) => ({ ...state, availableReviewInsideListing: payload }))
    .addCase(actions.ResetStateAction, state => ({ ...state, ratingStatus: undefined, stepRating: undefined }))
    .addCase(actions.IncreasePostedCounter, state => ({ ...state, postedCounter: state.postedCounter + 1 }))
    .addCase(actions.SetTolvoKarmaPointAction, (state, { payload }) => ({ ...state, tolvoKarmaPoint: payload }))
    .addCase(actions.SetTolvoKarmaPointCatchAction, (state, { payload }) => ({
      ...state,
      tolvoKarmaPointCatch: payload,
    })),
);
