import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '../actionTypes';
import { requestActions } from '../requestActions';

export const LoginActionTypes = actionTypes('@@login/', [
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
]);

/** What a sign-in answered; its token goes unchanged into every later request. */
export interface Session {
  token: string;
}

export type LoginType = 'guest' | 'username/password';

export const LoginSuccessAction = createAction(
  LoginActionTypes.LOGIN_SUCCESS,
  (session: Session, type?: LoginType) => ({ payload: { session, type } }),
);

export const AuthenticatedMissingAction = createAction(LoginActionTypes.AUTHENTICATED_DATA_MISSING);

export const [UpdateFCMTokenRequestAction, UpdateFCMTokenSuccessAction, UpdateFCMTokenFailureAction] = requestActions<
  string,
  string
>(LoginActionTypes.UPDATE_FCM_TOKEN_REQUEST);
