import { createAction } from '@reduxjs/toolkit';

import type { NotificationSettingsData } from '@/models/NotificationSettingsData';
import { actionTypes } from '@/utils/actionTypes';

import { requestActions } from '../core/requestActions';

export const NotificationSettingsTypes = actionTypes('@@notificationSettings/', [
  'ON_FIRST_LOADING',
  'NOTIFICATION_SETTINGS_REQUEST',
  'UPDATE_NOTIFICATION_SETTINGS_REQUEST',
]);

const T = NotificationSettingsTypes;

/** Shows the placeholder until the next fetch ends. */
export const NotificationSettingsOnfirstAction = createAction(T.ON_FIRST_LOADING);

export const [NotificationSettingsRequestAction, NotificationSettingsSuccessAction, NotificationSettingsFailureAction] =
  requestActions<void, NotificationSettingsData | undefined>(T.NOTIFICATION_SETTINGS_REQUEST);

/** Takes the whole record to store. */
export const [
  UpdateNotificationSettingsRequestAction,
  UpdateNotificationSettingsSuccessAction,
  UpdateNotificationSettingsFailureAction,
] = requestActions<NotificationSettingsData>(T.UPDATE_NOTIFICATION_SETTINGS_REQUEST);
