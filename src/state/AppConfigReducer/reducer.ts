import { createReducer } from '@reduxjs/toolkit';

import type { AppConfig } from '@/models/AppConfig';
import type { RequestStatus } from '@/models/RequestStatus';
import { trackRequest } from '@/state/core/requestActions';

import { AppConfigActionTypes, AppConfigSuccessAction, ResetStateAction } from './actions';

interface AppConfigState {
  /** Empty until first loaded. */
  config: AppConfig;
  loadingStatus?: RequestStatus;
  error?: unknown;
}

const initState: AppConfigState = { config: {} };

export const AppConfigReducer = createReducer(initState, builder => {
  builder
    .addCase(AppConfigSuccessAction, (state, { payload }) => {
      state.config = payload ?? {};
    })
    .addCase(ResetStateAction, () => initState);
  trackRequest(builder, AppConfigActionTypes.APP_CONFIG_REQUEST, 'loadingStatus', 'error');
});
