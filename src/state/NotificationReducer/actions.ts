import { createAction } from '@reduxjs/toolkit';

export const NotificationFetchUnreadAction = createAction('@@notification/NOTIFICATION_UNREAD_REQUEST');
