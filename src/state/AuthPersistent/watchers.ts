import { call, put, select } from 'typed-redux-saga';

import { setToken } from '@/services/sessionHeaders';
import { putAppInfoService } from '@/services/signIn/deviceReport';
import { updateFcmTokenService } from '@/services/signIn/signInServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { debounced, every, latest } from '@/state/core/watch';
import type { RootState } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import {
  AuthenticatedMissingAction,
  LoginSuccessAction,
  SessionRenewedAction,
  UpdateFCMTokenFailureAction,
  UpdateFCMTokenRequestAction,
  UpdateFCMTokenSuccessAction,
} from '../Login/actions';
import { SignOutSuccessAction } from '../MyProfile/actions';
import { SignUpSuccessAction } from '../SignUp/actions';

import { clearPendingAction } from './interruptedAction';

type Authenticated = ReturnType<typeof LoginSuccessAction> | ReturnType<typeof SignUpSuccessAction>;

const DEVICE_REPORT_DEBOUNCE_MS = 1500;

function* installToken(action: Authenticated) {
  const token = action.payload?.session?.token;
  const isMissing = LoginSuccessAction.match(action) ? !token?.trim() : !token;
  if (isMissing) {
    yield* put(AuthenticatedMissingAction());
  } else {
    setToken(token);
  }
}

/** Failures are ignored because the next launch reports again. */
const reportDevice = () => putAppInfoService().catch(() => undefined);

function* reportPushToken({ payload: fcmToken }: ReturnType<typeof UpdateFCMTokenRequestAction>) {
  try {
    yield* call(updateFcmTokenService, { fcmToken });
    yield* put(UpdateFCMTokenSuccessAction(fcmToken));
  } catch {
    yield* put(UpdateFCMTokenFailureAction(undefined));
  }
}

/** The backend keeps the push token with the session. */
function* reportPushTokenAgain() {
  const fcmToken = yield* select((state: RootState) => state.AuthPersistent.fcmToken);
  if (fcmToken) {
    yield* put(UpdateFCMTokenRequestAction(fcmToken));
  }
}

export const processAuthenticatedWatcher = [
  latest([LoginSuccessAction, SignUpSuccessAction], installToken),
  debounced(DEVICE_REPORT_DEBOUNCE_MS, [LoginSuccessAction, SignUpSuccessAction], reportDevice),
];

export const updateFCMTokenWatcher = [
  latest(UpdateFCMTokenRequestAction, cancelOnUserChange(reportPushToken)),
  latest(SessionRenewedAction, reportPushTokenAgain),
];

export const processSignOutWatcher = [
  latest(SignOutSuccessAction, NavigationServices.resetRoot),
  every(SignOutSuccessAction, clearPendingAction),
];
