import { createAction } from '@reduxjs/toolkit';

import type { Locale, UsingLocaleMode } from '@/models/Locale';
import type { ProfileStatus } from '@/models/ProfileStatus';
import type { UserProfile } from '@/models/UserProfile';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const ProfileActionTypes = actionTypes('@@profile/', [
  'ON_FIRST_LOADING',
  'PROFILE_REQUEST',
  'PROFILE_SUCCESS',
  'PROFILE_FAILURE',
  'PROFILE_UPDATE_REQUEST',
  'PROFILE_UPDATE_SUCCESS',
  'PROFILE_UPDATE_FAILURE',
  'PROFILE_UPDATE_RESET_STATE',
  'PROFILE_UPLOAD_IMAGE_AVATAR',
  'PROFILE_UPLOAD_AVATAR_SUCCESS',
  'PROFILE_UPLOAD_AVATAR_FAILURE',
  'SIGN_OUT_REQUEST',
  'SIGN_OUT_SUCCESS',
  'SIGN_OUT_FAILURE',
  'SIGN_OUT_SETTLED',
  'VERIFY_EMAIL_REQUEST',
  'VERIFY_EMAIL_SUCCESS',
  'VERIFY_EMAIL_FAILURE',
  'VERIFY_PHONE_NUMBER_REQUEST',
  'VERIFY_FACEBOOK_REQUEST',
  'FEEDBACK_UNREAD_NUMBER_REQUEST',
  'FEEDBACK_UNREAD_NUMBER_SUCCESS',
  'PROFILE_STATUS_REQUEST',
  'PROFILE_STATUS_SUCCESS',
  'UPDATE_LOCALE',
  'UPDATE_PUBLISH_PHONE_NUMBER',
  'SET_USING_LOCALE_MODE',
  'SET_CURRENT_LOCALE_TEMP',
]);

const T = ProfileActionTypes;

export const ProfileOnfirstAction = createAction(T.ON_FIRST_LOADING);

export const [ProfileRequestAction, ProfileSuccessAction, ProfileFailureAction] = requestActions<
  void,
  UserProfile | undefined
>(T.PROFILE_REQUEST);

/** Takes only the fields to change. */
export const [ProfileReuestUpdateAction, ProfileUpdateSuccessAction, ProfileUpdateFailAction] = requestActions<
  Partial<UserProfile>,
  Partial<UserProfile>
>(T.PROFILE_UPDATE_REQUEST);

export const UpdateProfileResetStateAction = createAction(T.PROFILE_UPDATE_RESET_STATE);

export const ProfileUploadImageAvaAction = createAction<string>(T.PROFILE_UPLOAD_IMAGE_AVATAR);
export const ProfileUploadImageSuccessAction = createAction<string>(T.PROFILE_UPLOAD_AVATAR_SUCCESS);
export const ProfileUploadImageFailureAction = createAction<unknown>(T.PROFILE_UPLOAD_AVATAR_FAILURE);

export const [SignOutRequestAction, SignOutSuccessAction, SignOutFailureAction] = requestActions(T.SIGN_OUT_REQUEST);

/** The backend has ended the session: the next launch has nothing to finish. */
export const SignOutSettledAction = createAction(T.SIGN_OUT_SETTLED);

export const [VerifyEmailRequestAction, VerifyEmailSuccessAction, VerifyEmailFailureAction] = requestActions<{
  email: string;
}>(T.VERIFY_EMAIL_REQUEST);

export const VerifyPhoneNumberRequestAction = createAction<{ phoneNumber?: string }>(T.VERIFY_PHONE_NUMBER_REQUEST);
export const VerifyFaceBookRequestAction = createAction<{ token: string }>(T.VERIFY_FACEBOOK_REQUEST);

export const FeedbackUnreadNumberRequestAction = createAction(T.FEEDBACK_UNREAD_NUMBER_REQUEST);
export const FeedbackUnreadNumberSuccessAction = createAction<{ feedbackNumber: number }>(
  T.FEEDBACK_UNREAD_NUMBER_SUCCESS,
);

export const ProfileStatusRequestAction = createAction(T.PROFILE_STATUS_REQUEST);
export const ProfileStatusSuccessAction = createAction<ProfileStatus>(T.PROFILE_STATUS_SUCCESS);

/** Use `UpdateLocale`, which also updates the request header. */
export const updateLocaleAction = createAction<Locale | undefined>(T.UPDATE_LOCALE);

export const UpdatePublishPhoneNumberAction = createAction(T.UPDATE_PUBLISH_PHONE_NUMBER, (flag = false) => ({
  payload: flag,
}));

export const SetUsingLocaleModeAction = createAction<UsingLocaleMode>(T.SET_USING_LOCALE_MODE);
export const SetCurrentLocaleTempAction = createAction<Locale | undefined>(T.SET_CURRENT_LOCALE_TEMP);
