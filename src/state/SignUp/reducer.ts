import { createReducer } from '@reduxjs/toolkit';

import * as actions from './actions';

interface SignUpState extends actions.SentOtp {
  phoneVeryfied?: string;
  context?: actions.SignUpContext;
}

export const initState: SignUpState = { timeSentOtp: Date.now() };

/** What the screens of a sign-up hand on to each other. */
export const SignUp = createReducer(initState, builder =>
  builder
    .addCase(actions.SentOtpAction, (state, { payload }) => {
      Object.assign(state, payload);
    })
    .addCase(actions.SetPhoneNumberVeryfiedAction, (state, { payload }) => {
      state.phoneVeryfied = payload;
    })
    .addCase(actions.SetContextAction, (state, { payload }) => {
      state.context = payload;
    })
    .addCase(actions.SetAvatarAction, (state, { payload }) => {
      state.defaultAvatar = payload;
    })
    .addCase(actions.ResetStateAction, () => initState),
);
