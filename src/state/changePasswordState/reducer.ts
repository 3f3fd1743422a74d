import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';
import { trackRequest } from '@/state/core/requestActions';

import { changePasswordActionTypes, changePasswordRequestAction } from './actions';

interface State {
  loadingStatus?: RequestStatus;
  error?: unknown;
}

const initState: State = {};

export const changePasswordState = createReducer(initState, builder => {
  builder.addCase(changePasswordRequestAction, state => {
    state.error = undefined;
  });
  trackRequest(builder, changePasswordActionTypes.CHANGE_PASSWORD_REQUEST, 'loadingStatus', 'error');
});
