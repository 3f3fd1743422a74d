import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '../actionTypes';
import type { Session } from '../Login/actions';

export const SignUpActionTypes = actionTypes('@@signUp/', [
  'SIGN_UP_SUCCESS',
  'SENT_OTP',
  'RESET_STATE',
  'SET_PHONE_VERYFIED',
  'SET_CONTEXT',
  'SET_AVATAR',
]);

export const SignUpSuccessAction = createAction(
  SignUpActionTypes.SIGN_UP_SUCCESS,
  (session: Session, signUpType: string) => ({ payload: { signUpType, session } }),
);
