import { call, put } from 'typed-redux-saga';

import { ApiError, isSessionExpired } from '@/models/ApiError';
import { clearPendingVerifications, pendingFacebookToken, pendingPhone } from '@/services/profile/pendingVerifications';
import {
  getUnReadFeedbackNumberService,
  getUserProfileService,
  getUserStatusService,
  verifyFacebookService,
  verifyPhoneNumberService,
} from '@/services/profile/profileServices';
import { setToken } from '@/services/sessionHeaders';
import { signOut } from '@/services/signIn/signInServices';
import { clearSocket, disconnectSocket } from '@/services/socket/socketClient';

import { cancelOnUserChange } from '../cancelOnUserChange';
import { debounced, every, latest } from '../watch';

import {
  FeedbackUnreadNumberRequestAction,
  FeedbackUnreadNumberSuccessAction,
  ProfileFailureAction,
  ProfileRequestAction,
  ProfileStatusRequestAction,
  ProfileStatusSuccessAction,
  ProfileSuccessAction,
  SignOutFailureAction,
  SignOutRequestAction,
  SignOutSuccessAction,
  VerifyFaceBookRequestAction,
  VerifyPhoneNumberRequestAction,
} from './actions';

function* loadProfile() {
  try {
    const { data } = yield* call(getUserProfileService);
    // The launch waits for the account type.
    if (!data?.accountType) {
      throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
    }
    yield* put(ProfileSuccessAction(data));
  } catch (error) {
    yield* put(ProfileFailureAction(error));
  }
}

function* loadStatus() {
  const { data } = yield* call(getUserStatusService);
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

export function* profileWatcher() {
  yield* debounced(800, ProfileRequestAction, cancelOnUserChange(loadProfile));
  yield* latest(ProfileStatusRequestAction, cancelOnUserChange(loadStatus));
  yield* latest(FeedbackUnreadNumberRequestAction, cancelOnUserChange(countUnreadFeedback));
}

const succeeds = (request: Promise<unknown>) =>
  request.then(
    () => true,
    () => false,
  );

function* verifyPhoneNumber({ payload }: ReturnType<typeof VerifyPhoneNumberRequestAction>) {
  const isVerified = yield* call(succeeds, verifyPhoneNumberService(payload));
  yield* call(pendingPhone.keep, isVerified ? undefined : payload.phoneNumber);
}

export function* didVerifyPhoneNumberWatcher() {
  yield* latest(VerifyPhoneNumberRequestAction, cancelOnUserChange(verifyPhoneNumber));
}

function* verifyFacebook({ payload }: ReturnType<typeof VerifyFaceBookRequestAction>) {
  const isVerified = yield* call(succeeds, verifyFacebookService(payload));
  if (isVerified) {
    yield* put(ProfileRequestAction());
  }
  yield* call(pendingFacebookToken.keep, isVerified ? undefined : payload.token);
}

export function* didVerifyFacebookWatcher() {
  yield* latest(VerifyFaceBookRequestAction, cancelOnUserChange(verifyFacebook));
}

function* leave() {
  try {
    yield* call(signOut);
  } catch (error) {
    // Without a session there is nothing left to end: the answer to an earlier request may have got lost.
    if (!isSessionExpired(error)) {
      yield* put(SignOutFailureAction(error));
      return;
    }
  }
  // Before the slices are reset: nothing that follows may go out in the user's name.
  disconnectSocket();
  clearSocket();
  setToken('');
  yield* put(SignOutSuccessAction());
}

export function* signOutWatcher() {
  yield* latest(SignOutRequestAction, leave);
  // An account that is deleted ends with this action as well.
  yield* every(SignOutSuccessAction, clearPendingVerifications);
}
