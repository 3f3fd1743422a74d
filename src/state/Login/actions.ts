import { createAction } from '@reduxjs/toolkit';

import type { ApiError } from '@/models/ApiError';
import type { Session } from '@/models/Session';
import type { SocialLoginRequest, SocialService } from '@/models/SocialLoginRequest';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';
import { logEvent } from '@/utils/analytics';

const LoginActionTypes = actionTypes('@@login/', [
  'ON_FIRST_LOADING',
  'LOGIN_REQUEST',
  'LOGIN_SOCIAL_REQUEST',
  'LOGIN_SUCCESS',
  'LOGIN_FAILURE',
  'UPDATE_FCM_TOKEN_REQUEST',
  'UPDATE_FCM_TOKEN_SUCCESS',
  'UPDATE_FCM_TOKEN_FAILURE',
  'AUTHENTICATED_DATA_MISSING',
  'LOGIN_BY_PHONE_NUMBER_REQUEST',
  'RESET_STATE',
  'SESSION_RENEWED',
]);

export type LoginType = 'guest' | 'username/password' | SocialService;

const logLoginAttempt = <Payload>(payload: Payload, type: string) => {
  logEvent({ name: 'retrieve_login', params: { type } });
  return { payload };
};

export const LoginRequestAction = createAction(LoginActionTypes.LOGIN_REQUEST, (loginRequest: object) =>
  logLoginAttempt({ loginRequest }, 'username/password'),
);
export const LoginSocialRequestAction = createAction(
  LoginActionTypes.LOGIN_SOCIAL_REQUEST,
  (loginRequest: SocialLoginRequest) => logLoginAttempt({ loginRequest }, loginRequest.loginSocialType),
);
export const LoginByPhoneNumberRequestAction = createAction(
  LoginActionTypes.LOGIN_BY_PHONE_NUMBER_REQUEST,
  (payload: object) => logLoginAttempt(payload, 'phoneNumber'),
);

export const LoginSuccessAction = createAction(
  LoginActionTypes.LOGIN_SUCCESS,
  (session: Session, type?: LoginType) => ({ payload: { session, type } }),
);
/** The same person got a new token: nothing else changes. */
export const SessionRenewedAction = createAction<Session>(LoginActionTypes.SESSION_RENEWED);
export const LoginFailureAction = createAction(LoginActionTypes.LOGIN_FAILURE, (error: ApiError) => ({
  payload: undefined,
  error,
}));
export const ResetStateAction = createAction(LoginActionTypes.RESET_STATE);

export const AuthenticatedMissingAction = createAction(LoginActionTypes.AUTHENTICATED_DATA_MISSING);

export const [UpdateFCMTokenRequestAction, UpdateFCMTokenSuccessAction, UpdateFCMTokenFailureAction] = requestActions<
  string,
  string
>(LoginActionTypes.UPDATE_FCM_TOKEN_REQUEST);
