import { createReducer } from '@reduxjs/toolkit';

import type { ApiError } from '@/models/ApiError';
import type { RequestStatus } from '@/models/RequestStatus';
import type { Session } from '@/models/Session';

import * as actions from './actions';

interface LoginState {
  session?: Session;
  loginStatus?: RequestStatus | 'REQUEST_FACEBOOK' | 'REQUEST_GOOGLE' | 'REQUEST_APPLE';
  loginType?: 'username/password' | 'phoneNumber';
  error?: ApiError;
}

const initState: LoginState = {};

const SOCIAL_STATUSES = { apple: 'REQUEST_APPLE', fb: 'REQUEST_FACEBOOK', gg: 'REQUEST_GOOGLE' } as const;

/** The status of the latest sign-in request. */
export const Login = createReducer(initState, builder =>
  builder
    .addCase(actions.LoginRequestAction, state => {
      Object.assign(state, { session: undefined, loginStatus: 'REQUEST', loginType: 'username/password' });
    })
    .addCase(actions.LoginByPhoneNumberRequestAction, state => {
      Object.assign(state, { session: undefined, loginStatus: 'REQUEST', loginType: 'phoneNumber' });
    })
    .addCase(actions.LoginSocialRequestAction, (state, { payload }) => {
      state.session = undefined;
      state.loginStatus = SOCIAL_STATUSES[payload.loginRequest.loginSocialType];
    })
    .addCase(actions.LoginSuccessAction, (state, { payload }) => {
      state.session = payload?.session;
      state.loginStatus = 'SUCCESS';
    })
    .addCase(actions.LoginFailureAction, (state, { error }) => {
      state.loginStatus = 'FAILURE';
      state.error = error;
    })
    .addCase(actions.ResetStateAction, () => initState),
);
