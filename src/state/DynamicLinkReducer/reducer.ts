import { createReducer } from '@reduxjs/toolkit';

import type { PromotionPopup } from '@/models/Promotion';
import type { PushMessage } from '@/models/PushMessage';

import { ClosePromotionRequestAction } from '../promotion/actions';

import { SaveNotificationAction, SavePromotionPopupAction, SetDataDynamicAction } from './actions';

export interface DynamicLinkState {
  /** A link received before the app could open it. */
  dataDynamicLink?: string;
  /** A push message that opened the app. */
  initialNotification?: PushMessage;
  promotionPopup?: PromotionPopup;
}

const initState: DynamicLinkState = {};

/** Holds links, push messages and popups, also across restarts, until the tabs mount. */
export const DynamicLinkReducer = createReducer(initState, builder =>
  builder
    .addCase(SetDataDynamicAction, (state, { payload }) => {
      state.dataDynamicLink = payload;
    })
    .addCase(SaveNotificationAction, (state, { payload }) => {
      state.initialNotification = payload;
    })
    .addCase(SavePromotionPopupAction, (state, { payload }) => {
      state.promotionPopup = payload;
    })
    .addCase(ClosePromotionRequestAction, state => {
      state.promotionPopup = undefined;
    }),
);
