import { call, put } from 'typed-redux-saga';

import { setToken } from '@/services/sessionHeaders';
import { putAppInfoService } from '@/services/signIn/deviceReport';
import { updateFcmTokenService } from '@/services/signIn/signInServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { debounced, every, latest } from '@/state/core/watch';
import { NavigationServices } from '@/utils/NavigationServices';

import {
  AuthenticatedMissingAction,
  LoginSuccessAction,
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

export const processAuthenticatedWatcher = [
  latest([LoginSuccessAction, SignUpSuccessAction], installToken),
  debounced(DEVICE_REPORT_DEBOUNCE_MS, [LoginSuccessAction, SignUpSuccessAction], reportDevice),
];

export const updateFCMTokenWatcher = [latest(UpdateFCMTokenRequestAction, cancelOnUserChange(reportPushToken))];

export const processSignOutWatcher = [
  latest(SignOutSuccessAction, NavigationServices.resetRoot),
  every(SignOutSuccessAction, clearPendingAction),
];
