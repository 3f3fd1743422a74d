import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

const ForgotPasswordActionTypes = actionTypes('@@forgotPassword/', ['SENT_OTP', 'RESET_STATE', 'SET_PHONE_VERYFIED']);

export const SentOtpAction = createAction<{ timeSentOtp: number }>(ForgotPasswordActionTypes.SENT_OTP);
/** The phone number or e-mail address that passed OTP verification. */
export const SetPhoneNumberVeryfiedAction = createAction<string>(ForgotPasswordActionTypes.SET_PHONE_VERYFIED);
export const ResetStateAction = createAction(ForgotPasswordActionTypes.RESET_STATE);
