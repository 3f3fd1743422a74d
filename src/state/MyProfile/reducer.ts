import { createReducer } from '@reduxjs/toolkit';

import type { Locale, UsingLocaleMode } from '@/models/Locale';
import type { RequestStatus } from '@/models/RequestStatus';
import type { UserProfile } from '@/models/UserProfile';
import { trackRequest } from '@/state/core/requestActions';

import { SessionRenewedAction } from '../Login/actions';
import { SetRatingStatusAction } from '../RateApp/actions';
import { SignUpSuccessAction } from '../SignUp/actions';

import * as actions from './actions';

interface MyProfileState {
  userProfile: UserProfile;
  /** The user's saved districts. */
  locales?: Locale[];
  usingLocaleMode: UsingLocaleMode;
  /** The district detected from the device's position. */
  currentLocaleTemp?: Locale;
  likeCateIds?: number[];
  /** Unread replies to the user's feedback. */
  feedbackUnread?: number;
  /** True during the first profile request. */
  firstLoading: boolean;
  loadingStatus?: RequestStatus;
  editInfoStatus?: RequestStatus;
  uploadAvaStatus?: RequestStatus;
  profileStatusStatus?: RequestStatus;
  error?: unknown;
  signoutStatus?: RequestStatus;
  signoutError?: unknown;
  verifyEmailStatus?: RequestStatus;
  verifyEmailError?: unknown;
}

export const initState: MyProfileState = {
  userProfile: {
    id: 0,
    fullname: '',
    email: '',
    numberOfFollowers: '0',
    numberOfFollowing: '0',
    joinedDate: '',
    gender: '',
    verifyEmail: false,
    verifyAvatar: false,
    verifyPhoneNumber: false,
    verifyFacebook: false,
  },
  locales: [],
  usingLocaleMode: 'CURRENT_LOCALE',
  firstLoading: false,
};

const T = actions.ProfileActionTypes;

export const MyProfile = createReducer(initState, builder => {
  builder
    .addCase(actions.ProfileOnfirstAction, state => {
      state.firstLoading = true;
    })
    .addCase(actions.ProfileSuccessAction, (state, { payload }) => {
      state.firstLoading = false;
      state.userProfile = payload ?? state.userProfile;
    })
    .addCase(actions.ProfileFailureAction, state => {
      state.firstLoading = false;
    })
    .addCase(actions.ProfileUpdateSuccessAction, (state, { payload }) => {
      Object.assign(state.userProfile, payload);
    })
    .addCase(actions.UpdateProfileResetStateAction, state => {
      state.editInfoStatus = undefined;
    })
    .addCase(actions.ProfileUploadImageAvaAction, state => {
      state.uploadAvaStatus = 'REQUEST';
    })
    .addCase(actions.ProfileUploadImageSuccessAction, state => {
      state.uploadAvaStatus = 'SUCCESS';
    })
    .addCase(actions.ProfileUploadImageFailureAction, (state, { payload }) => {
      state.uploadAvaStatus = 'FAILURE';
      state.error = payload;
    })
    .addCase(actions.VerifyPhoneNumberRequestAction, ({ userProfile }, { payload }) => {
      userProfile.verifyPhoneNumber = true;
      userProfile.phoneNumber = payload.phoneNumber ?? userProfile.phoneNumber;
    })
    .addCase(actions.FeedbackUnreadNumberSuccessAction, (state, { payload }) => {
      state.feedbackUnread = payload.feedbackNumber;
    })
    .addCase(actions.ProfileStatusSuccessAction, (state, { payload }) => {
      if ('likeCateIds' in payload) {
        state.likeCateIds = payload.likeCateIds;
      }
      if ('locales' in payload) {
        state.locales = payload.locales;
      }
    })
    .addCase(actions.updateLocaleAction, (state, { payload }) => {
      state.locales = state.locales?.map(locale => (payload && locale.id === payload.id ? payload : locale));
    })
    .addCase(actions.UpdatePublishPhoneNumberAction, (state, { payload }) => {
      state.userProfile.publishPhoneNumber = payload;
    })
    .addCase(actions.SetUsingLocaleModeAction, (state, { payload }) => {
      state.usingLocaleMode = payload;
    })
    .addCase(actions.SetCurrentLocaleTempAction, (state, { payload }) => {
      state.currentLocaleTemp = payload;
    })
    .addCase(SignUpSuccessAction, state => {
      state.userProfile.accountType = 'PHONE_DUSKLEAF';
    })
    .addCase(SessionRenewedAction, state => {
      state.signoutStatus = undefined;
    })
    .addCase(SetRatingStatusAction, (state, { payload }) => {
      if (payload) {
        state.userProfile.appRatingStatus = { android: true, ios: true };
      }
    });
  trackRequest(builder, T.PROFILE_REQUEST, 'loadingStatus', 'error');
  trackRequest(builder, T.PROFILE_UPDATE_REQUEST, 'editInfoStatus', 'error');
  trackRequest(builder, T.PROFILE_STATUS_REQUEST, 'profileStatusStatus');
  trackRequest(builder, T.SIGN_OUT_REQUEST, 'signoutStatus', 'signoutError');
  trackRequest(builder, T.VERIFY_EMAIL_REQUEST, 'verifyEmailStatus', 'verifyEmailError');
});
