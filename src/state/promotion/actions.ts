import { createAction } from '@reduxjs/toolkit';

export const GetPromotionRequestAction = createAction('@@promotion/PROMOTION_REQUEST');
/** `accept`: the user pressed the popup's button. */
export const ClosePromotionRequestAction = createAction<{ accept: boolean }>('@@promotion/CLOSE_PROMOTION_REQUEST');
