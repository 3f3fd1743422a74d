import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';

import { NotificationFailureAction, NotificationFetchUnreadSuccessAction, NotificationReadAllAction } from './actions';

interface NotificationState {
  /** How many the user hasn't seen, as text: empty when the server counted none, "0" once all were read here. */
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
