import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';

import { NotificationFailureAction, NotificationFetchUnreadSuccessAction, NotificationReadAllAction } from './actions';

interface NotificationState {
  /** The unseen count as a string: empty if the server returned zero, "0" after marking all as read. */
  notifyBadge?: string;
  notifyStatus?: RequestStatus;
  error?: unknown;
}

export const initState: NotificationState = {};

export const NotificationReducer = createReducer(initState, builder =>
  builder
    .addCase(NotificationFetchUnreadSuccessAction, (state, { payload }) => {
      state.notifyBadge = String(Number(payload?.numberUnreadNotification) || '');
    })
    .addCase(NotificationReadAllAction, state => {
      state.notifyBadge = '0';
    })
    .addCase(NotificationFailureAction, (state, { payload }) => {
      state.notifyStatus = 'FAILURE';
      state.error = payload;
    }),
);
