import { createReducer } from '@reduxjs/toolkit';

import * as actions from './actions';

interface SignUpState extends actions.SentOtp {
  phoneVeryfied?: string;
  context?: actions.SignUpContext;
}

const initState: SignUpState = { timeSentOtp: Date.now() };

/** State shared by the sign-up screens. */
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
