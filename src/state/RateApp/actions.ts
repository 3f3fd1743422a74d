import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

/** A page of the review sheet, or the answer that closed it. */
export type RatingStep =
  'HAPPY_QUESTION' | 'NOT_HAPPY' | 'HAPPY' | 'NOT_RATE' | 'AGREE_RATE' | 'NOT_FEEDBACK' | 'AGREE_FEEDBACK';

const RateAppTypes = {
  ...actionTypes('@@rateApp/', [
    'SET_STATUS',
    'UPDATE_STEP_PREFER',
    'SET_RATING_LINE',
    'RESET_STATE',
    'CONSIDER_RATING',
    'INCREASE_POSTED_COUNTER',
  ]),
  SET_TOLVO_KARMA_POINT: '@@rateApp/SET_TOLVO_KAMA_POINT',
  SET_TOLVO_KARMA_POINT_CATCH: '@@rateApp/SET_TOLVO_KAMA_POINT_CATCH',
} as const;

const T = RateAppTypes;

export const ConsiderRatingAppAction = createAction(T.CONSIDER_RATING);
export const IncreasePostedCounter = createAction(T.INCREASE_POSTED_COUNTER);
export const ResetStateAction = createAction(T.RESET_STATE);
export const SetRatingLineAction = createAction<true | undefined>(T.SET_RATING_LINE);
export const SetRatingStatusAction = createAction<true | undefined>(T.SET_STATUS);
export const UpdateStepRatingAction = createAction<RatingStep>(T.UPDATE_STEP_PREFER);
export const SetTolvoKarmaPointAction = createAction<number>(T.SET_TOLVO_KARMA_POINT);
export const SetTolvoKarmaPointCatchAction = createAction<number>(T.SET_TOLVO_KARMA_POINT_CATCH);
