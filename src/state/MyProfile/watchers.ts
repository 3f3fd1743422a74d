import { call, put, select } from 'typed-redux-saga';

import { ApiError, isSessionExpired } from '@/models/ApiError';
import { clearNotifications } from '@/platform/badge/badge';
import { logOutOfFacebook } from '@/platform/socialSignIn/facebookSignIn';
import { closeSession } from '@/services/closeSession';
import { uploadAvatarImage } from '@/services/imageUpload/imageUpload';
import { clearPendingVerifications, pendingFacebookToken, pendingPhone } from '@/services/profile/pendingVerifications';
import {
  getUnReadFeedbackNumberService,
  getUserProfileService,
  getUserStatusService,
  updateAvatarService,
  updateUserProfileService,
  verifyEmailService,
  verifyFacebookService,
  verifyPhoneNumberService,
} from '@/services/profile/profileServices';
import { signOut } from '@/services/signIn/signInServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { loadCurrent } from '@/state/core/loadCurrent';
import { debounced, every, latest } from '@/state/core/watch';

import {
  FeedbackUnreadNumberRequestAction,
  FeedbackUnreadNumberSuccessAction,
  ProfileFailureAction,
  ProfileRequestAction,
  ProfileReuestUpdateAction,
  ProfileStatusRequestAction,
  ProfileStatusSuccessAction,
  ProfileSuccessAction,
  ProfileUpdateFailAction,
  ProfileUpdateSuccessAction,
  ProfileUploadImageAvaAction,
  ProfileUploadImageFailureAction,
  ProfileUploadImageSuccessAction,
  SignOutFailureAction,
  SignOutRequestAction,
  SignOutSuccessAction,
  VerifyEmailFailureAction,
  VerifyEmailRequestAction,
  VerifyEmailSuccessAction,
  VerifyFaceBookRequestAction,
  VerifyPhoneNumberRequestAction,
} from './actions';
import { getMyProfileState } from './selectors';

const PROFILE_DEBOUNCE_MS = 800;

function* loadProfile() {
  try {
    const { data } = yield* loadCurrent(getUserProfileService, ({ MyProfile }) => [MyProfile.userProfile]);
    // The launch waits for the account type.
    if (!data?.accountType) {
      throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
    }
    // A first profile without districts starts onboarding, which would overwrite the saved ones if they hadn't loaded.
    const { userProfile, locales, profileStatusStatus } = yield* select(getMyProfileState);
    if (!userProfile.accountType && !locales?.length && profileStatusStatus === 'REQUEST') {
      yield* call(loadStatus);
    }
    yield* put(ProfileSuccessAction(data));
  } catch (error) {
    yield* put(ProfileFailureAction(error));
  }
}

function* loadStatus() {
  const { data } = yield* loadCurrent(getUserStatusService, ({ MyProfile: { locales, likeCateIds } }) => [
    locales,
    likeCateIds,
  ]);
  if (data) {
    yield* put(ProfileStatusSuccessAction(data));
  }
}

function* countUnreadFeedback() {
  const { data } = yield* call(getUnReadFeedbackNumberService);
  if (data) {
    yield* put(FeedbackUnreadNumberSuccessAction(data));
  }
}

export const profileWatcher = [
  debounced(PROFILE_DEBOUNCE_MS, ProfileRequestAction, cancelOnUserChange(loadProfile)),
  latest(ProfileReuestUpdateAction, cancelOnUserChange(updateProfile)),
  latest(ProfileUploadImageAvaAction, cancelOnUserChange(uploadAvatar)),
  latest(ProfileUploadImageSuccessAction, cancelOnUserChange(updateAvatar)),
  latest(ProfileStatusRequestAction, cancelOnUserChange(loadStatus)),
  latest(FeedbackUnreadNumberRequestAction, cancelOnUserChange(countUnreadFeedback)),
];

function* updateProfile({ payload }: ReturnType<typeof ProfileReuestUpdateAction>) {
  try {
    yield* call(updateUserProfileService, payload);
    yield* put(ProfileUpdateSuccessAction(payload));
  } catch (error) {
    yield* put(ProfileUpdateFailAction(error));
  }
}

function* uploadAvatar({ payload: path }: ReturnType<typeof ProfileUploadImageAvaAction>) {
  try {
    yield* put(ProfileUploadImageSuccessAction(yield* call(uploadAvatarImage, path)));
  } catch (error) {
    yield* put(ProfileUploadImageFailureAction(error));
  }
}

function* updateAvatar({ payload: avatar }: ReturnType<typeof ProfileUploadImageSuccessAction>) {
  try {
    yield* call(updateAvatarService, { avatarUrl: avatar });
    yield* put(ProfileUpdateSuccessAction({ avatar, verifyAvatar: true }));
  } catch (error) {
    yield* put(ProfileFailureAction(error));
  }
}

const succeeds = (request: Promise<unknown>) =>
  request.then(
    () => true,
    () => false,
  );

function* verifyEmail({ payload }: ReturnType<typeof VerifyEmailRequestAction>) {
  try {
    yield* call(verifyEmailService, payload);
    yield* put(VerifyEmailSuccessAction());
  } catch (error) {
    yield* put(VerifyEmailFailureAction(error));
  }
}

export const didVerifyEmailWatcher = [latest(VerifyEmailRequestAction, cancelOnUserChange(verifyEmail))];

function* verifyPhoneNumber({ payload }: ReturnType<typeof VerifyPhoneNumberRequestAction>) {
  const isVerified = yield* call(succeeds, verifyPhoneNumberService(payload));
  yield* call(pendingPhone.write, isVerified ? undefined : payload.phoneNumber);
}

export const didVerifyPhoneNumberWatcher = [
  latest(VerifyPhoneNumberRequestAction, cancelOnUserChange(verifyPhoneNumber)),
];

function* verifyFacebook({ payload }: ReturnType<typeof VerifyFaceBookRequestAction>) {
  const isVerified = yield* call(succeeds, verifyFacebookService(payload));
  if (isVerified) {
    yield* put(ProfileRequestAction());
  }
  yield* call(pendingFacebookToken.write, isVerified ? undefined : payload.token);
}

export const didVerifyFacebookWatcher = [latest(VerifyFaceBookRequestAction, cancelOnUserChange(verifyFacebook))];

function* endSession() {
  try {
    yield* call(signOut);
  } catch (error) {
    // A 401 means the session has already ended, for example when an earlier sign-out's response was lost.
    if (!isSessionExpired(error)) {
      yield* put(SignOutFailureAction(error));
      return;
    }
  }
  closeSession();
  yield* put(SignOutSuccessAction());
}

export const signOutWatcher = [
  latest(SignOutRequestAction, endSession),
  // Account deletion also dispatches this action.
  every(SignOutSuccessAction, clearPendingVerifications),
  every(SignOutSuccessAction, clearNotifications),
  every(SignOutSuccessAction, logOutOfFacebook),
];
