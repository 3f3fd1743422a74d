import { createReducer } from '@reduxjs/toolkit';

import type { Session } from '@/models/Session';

import {
  LoginSuccessAction,
  type LoginType,
  SessionRenewedAction,
  UpdateFCMTokenSuccessAction,
} from '../Login/actions';
import {
  ProfileSuccessAction,
  SignOutFailureAction,
  SignOutRequestAction,
  SignOutSettledAction,
} from '../MyProfile/actions';
import { SignUpSuccessAction } from '../SignUp/actions';

import { GetIntroSuccessAction, type IntroSlide } from './actions';

interface AuthPersistentState {
  /** Undefined while signed out. */
  session?: Session;
  /** The token that the session began with, once it has a new one. */
  firstToken?: string;
  loginType?: LoginType;
  /** Whose session it is. Unlike the profile, it is still known after a crash. */
  userId?: number;
  /** The session that the user wants to end, until the backend has ended it. */
  endingToken?: string;
  /** The push token last registered with the backend. */
  fcmToken?: string;
  /** The slides shown before the first sign-in. */
  introList?: IntroSlide[];
}

const initState: AuthPersistentState = {};

export const AuthPersistent = createReducer(initState, builder =>
  builder
    .addCase(LoginSuccessAction, (state, { payload }) => {
      state.session = payload?.session;
      state.firstToken = undefined;
      state.loginType = payload?.type;
    })
    .addCase(SignUpSuccessAction, (state, { payload }) => {
      state.session = payload?.session;
      state.firstToken = undefined;
      state.loginType = 'username/password';
    })
    .addCase(SessionRenewedAction, (state, { payload }) => {
      state.firstToken ??= state.session?.token;
      state.session = payload;
    })
    .addCase(ProfileSuccessAction, (state, { payload }) => {
      state.userId = payload?.id ?? state.userId;
    })
    .addCase(SignOutRequestAction, state => {
      state.endingToken = state.session?.token;
    })
    // He stays signed in, so the next launch must not finish the sign-out.
    .addCase(SignOutFailureAction, state => {
      state.endingToken = undefined;
    })
    .addCase(SignOutSettledAction, state => {
      state.endingToken = undefined;
    })
    .addCase(UpdateFCMTokenSuccessAction, (state, { payload }) => {
      state.fcmToken = payload;
    })
    .addCase(GetIntroSuccessAction, (state, { payload }) => ({ ...state, introList: payload })),
);
