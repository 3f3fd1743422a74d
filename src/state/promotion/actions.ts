import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

const PromotionActionTypes = actionTypes('@@promotion/', ['PROMOTION_REQUEST', 'CLOSE_PROMOTION_REQUEST']);

export const GetPromotionRequestAction = createAction(PromotionActionTypes.PROMOTION_REQUEST);
/** `accept`: the user pressed the popup's button. */
export const ClosePromotionRequestAction = createAction<{ accept: boolean }>(
  PromotionActionTypes.CLOSE_PROMOTION_REQUEST,
);
