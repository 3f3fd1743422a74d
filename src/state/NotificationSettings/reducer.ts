import { createReducer } from '@reduxjs/toolkit';

import type { NotificationSettingsData } from '@/models/NotificationSettingsData';
import type { RequestStatus } from '@/models/RequestStatus';

import { trackRequest } from '../core/requestActions';

import {
  NotificationSettingsFailureAction,
  NotificationSettingsOnfirstAction,
  NotificationSettingsSuccessAction,
  NotificationSettingsTypes as T,
} from './actions';

interface NotificationSettingsState {
  /** What the backend last answered; a write never changes it. */
  settings?: NotificationSettingsData;
  getStatus?: RequestStatus;
  getError?: unknown;
  updateStatus?: RequestStatus;
  updateError?: unknown;
  onFirstLoading: boolean;
}

const initState: NotificationSettingsState = { onFirstLoading: false };

export const NotificationSettings = createReducer(initState, builder => {
  builder
    .addCase(NotificationSettingsOnfirstAction, state => {
      state.onFirstLoading = true;
    })
    .addCase(NotificationSettingsSuccessAction, (state, { payload }) => {
      state.settings = payload;
      state.onFirstLoading = false;
    })
    .addCase(NotificationSettingsFailureAction, state => {
      state.onFirstLoading = false;
    });
  trackRequest(builder, T.NOTIFICATION_SETTINGS_REQUEST, 'getStatus', 'getError');
  trackRequest(builder, T.UPDATE_NOTIFICATION_SETTINGS_REQUEST, 'updateStatus', 'updateError');
});
