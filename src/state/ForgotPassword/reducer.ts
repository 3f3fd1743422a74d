import { createReducer } from '@reduxjs/toolkit';

import { ResetStateAction, SentOtpAction, SetPhoneNumberVeryfiedAction } from './actions';

interface ForgotPasswordState {
  timeSentOtp?: number;
  phoneVeryfied?: string;
}

const initState: ForgotPasswordState = {};

/** State shared by the password reset screens. */
export const ForgotPassword = createReducer(initState, builder =>
  builder
    .addCase(SentOtpAction, (state, { payload }) => {
      Object.assign(state, payload);
    })
    .addCase(SetPhoneNumberVeryfiedAction, (state, { payload }) => {
      state.phoneVeryfied = payload;
    })
    .addCase(ResetStateAction, () => initState),
);
