import { createAction } from '@reduxjs/toolkit';

import type { UnreadNotifications } from '@/services/notifications/notificationApis';
import { actionTypes } from '@/utils/actionTypes';

export const NotificationActionTypes = actionTypes('@@notification/', [
  'NOTIFICATION_FAILURE',
  'NOTIFICATION_UNREAD_REQUEST',
  'NOTIFICATION_UNREAD_SUCCESS',
  'NOTIFICATION_READ_ALL',
]);

const T = NotificationActionTypes;

export const NotificationFailureAction = createAction<unknown>(T.NOTIFICATION_FAILURE);
export const NotificationFetchUnreadAction = createAction(T.NOTIFICATION_UNREAD_REQUEST);
export const NotificationFetchUnreadSuccessAction = createAction<UnreadNotifications | undefined>(
  T.NOTIFICATION_UNREAD_SUCCESS,
);
export const NotificationReadAllAction = createAction(T.NOTIFICATION_READ_ALL);
