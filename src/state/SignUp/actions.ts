import { createAction } from '@reduxjs/toolkit';

import type { Session } from '@/models/Session';
import { actionTypes } from '@/utils/actionTypes';

const SignUpActionTypes = actionTypes('@@signUp/', [
  'SIGN_UP_SUCCESS',
  'SENT_OTP',
  'RESET_STATE',
  'SET_PHONE_VERYFIED',
  'SET_CONTEXT',
  'SET_AVATAR',
]);

/** A new account, or the conversion of a legacy one. */
export type SignUpContext = 'signup' | 'phone_convert' | 'social_convert';

/** The result of an OTP request. The name and avatar are suggested defaults. */
export interface SentOtp {
  timeSentOtp: number;
  defaultAvatar?: string;
  defaultUserName?: string;
}

export const SentOtpAction = createAction<SentOtp>(SignUpActionTypes.SENT_OTP);
export const SetContextAction = createAction<SignUpContext>(SignUpActionTypes.SET_CONTEXT);
/** The phone number or e-mail address that passed OTP verification. */
export const SetPhoneNumberVeryfiedAction = createAction<string>(SignUpActionTypes.SET_PHONE_VERYFIED);
export const SetAvatarAction = createAction<string>(SignUpActionTypes.SET_AVATAR);
export const ResetStateAction = createAction(SignUpActionTypes.RESET_STATE);

export const SignUpSuccessAction = createAction(
  SignUpActionTypes.SIGN_UP_SUCCESS,
  (session: Session, signUpType: string) => ({ payload: { signUpType, session } }),
);
