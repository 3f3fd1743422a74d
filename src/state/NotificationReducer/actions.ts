import { createAction } from '@reduxjs/toolkit';

import type { UnreadNotifications } from '@/services/notifications/notificationApis';
import { actionTypes } from '@/utils/actionTypes';

export const NotificationActionTypes = actionTypes('@@notification/', [
  'ON_FIRST_LOADING',
  'NOTIFICATION_REQUEST',
  'NOTIFICATION_SUCCESS',
  'NOTIFICATION_FAILURE',
  'NOTIFICATION_UNREAD_REQUEST',
  'NOTIFICATION_UNREAD_SUCCESS',
  'NOTIFICATION_READ_ALL',
  'NOTIFICATION_CLICK_ALL',
  'MASK_AS_READ_A_NOTIFICATION',
]);

const T = NotificationActionTypes;

export const NotificationFetchUnreadAction = createAction(T.NOTIFICATION_UNREAD_REQUEST);
export const NotificationFetchUnreadSuccessAction = createAction<UnreadNotifications | undefined>(
  T.NOTIFICATION_UNREAD_SUCCESS,
);

/** Marks everything as seen, which clears the bell. */
export const NotificationReadAllAction = createAction(T.NOTIFICATION_READ_ALL);

/** Marks every entry as opened. */
export const NotificationClickAllAction = createAction(T.NOTIFICATION_CLICK_ALL);
/** Marks the entry with this id as opened. */
export const MaskAsReadANotificationAction = createAction<number>(T.MASK_AS_READ_A_NOTIFICATION);
