import { createAction } from '@reduxjs/toolkit';

import type { PromotionPopup } from '@/models/Promotion';
import type { PushMessage } from '@/models/PushMessage';
import { actionTypes } from '@/utils/actionTypes';

const DynamicLinkActionTypes = actionTypes('@@DynamicLinkManagement/', [
  'SET_DATA_DYNAMIC_LINK',
  'SAVE_NOTIFICATION_DATA',
  'SAVE_PROMOTION_POPUP',
]);

export const SetDataDynamicAction = createAction<string | undefined>(DynamicLinkActionTypes.SET_DATA_DYNAMIC_LINK);
export const SaveNotificationAction = createAction<PushMessage | undefined>(
  DynamicLinkActionTypes.SAVE_NOTIFICATION_DATA,
);
export const SavePromotionPopupAction = createAction<PromotionPopup>(DynamicLinkActionTypes.SAVE_PROMOTION_POPUP);
