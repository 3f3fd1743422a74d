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
import { USER_CHANGES } from '@/state/core/userChanges';
import { debounced, every, latest } from '@/state/core/watch';
import { requestWatcher } from '@/state/core/watchedService';
import { LoginSuccessAction, SessionRenewedAction } from '@/state/Login/actions';
import { SignUpSuccessAction } from '@/state/SignUp/actions';
import type { RootState } from '@/state/store';
import { toastFailureOf } from '@/utils/toastFailureOf';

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
  SignOutSettledAction,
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
  // A guest's profile that arrives after he has registered would make him a guest again.
  debounced(PROFILE_DEBOUNCE_MS, ProfileRequestAction, cancelOnUserChange(loadProfile, SignUpSuccessAction)),
  requestWatcher(
    ProfileReuestUpdateAction,
    updateUserProfileService,
    ProfileUpdateSuccessAction,
    ProfileUpdateFailAction,
  ),
  latest(ProfileUploadImageAvaAction, cancelOnUserChange(uploadAvatar)),
  latest(ProfileUploadImageSuccessAction, cancelOnUserChange(updateAvatar)),
  latest(ProfileStatusRequestAction, cancelOnUserChange(loadStatus)),
  latest(FeedbackUnreadNumberRequestAction, cancelOnUserChange(countUnreadFeedback)),
];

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
    toastFailureOf('Cập nhật ảnh đại diện', error as ApiError);
  }
}

const succeeds = (request: Promise<unknown>) =>
  request.then(
    () => true,
    () => false,
  );

export const didVerifyEmailWatcher = [
  requestWatcher(
    VerifyEmailRequestAction,
    verifyEmailService,
    () => VerifyEmailSuccessAction(),
    VerifyEmailFailureAction,
  ),
];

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

const selectSession = ({ AuthPersistent }: RootState) => AuthPersistent;

function* endSession(token?: string) {
  try {
    yield* call(signOut, undefined, token);
  } catch (error) {
    // A 401 means the session has already ended, for example when an earlier sign-out's response was lost.
    if (!isSessionExpired(error)) {
      throw error;
    }
  }
  yield* put(SignOutSettledAction());
}

function* endCurrentSession() {
  const { session } = yield* select(selectSession);
  try {
    yield* call(endSession, session?.token);
  } catch (error) {
    yield* put(SignOutFailureAction(error));
    return;
  }
  closeSession();
  yield* put(SignOutSuccessAction());
}

/** Tells the backend of a sign-out that was finished without it. */
function* endFormerSession() {
  const { session, endingToken } = yield* select(selectSession);
  if (endingToken && endingToken === session?.token) {
    // The user has signed in again, and the backend gave him the same token.
    yield* put(SignOutSettledAction());
  } else if (endingToken) {
    try {
      yield* call(endSession, endingToken);
    } catch {
      // The next sign-in or launch tries again.
    }
  }
}

/** At launch, finishes a sign-out that was cut off. The user's data goes at once, also without a network. */
export function* finishSignOut() {
  const { session, endingToken } = yield* select(selectSession);
  if (endingToken && endingToken === session?.token) {
    closeSession();
    yield* put(SignOutSuccessAction());
  }
  yield* call(endFormerSession);
}

export const signOutWatcher = [
  // Whoever signs in before the response has arrived wants to stay.
  latest(SignOutRequestAction, cancelOnUserChange(endCurrentSession, SessionRenewedAction)),
  every(LoginSuccessAction, endFormerSession),
  every(USER_CHANGES, clearPendingVerifications),
  every(USER_CHANGES, clearNotifications),
  // Not after a sign-in, which may have been one with Facebook.
  every(SignOutSuccessAction, logOutOfFacebook),
];
