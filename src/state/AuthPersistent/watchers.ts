import { put } from 'typed-redux-saga';

import { setToken } from '@/services/restClient';
import { NavigationServices } from '@/utils/NavigationServices';

import { AuthenticatedMissingAction, LoginSuccessAction } from '../Login/actions';
import { SignOutSuccessAction } from '../MyProfile/actions';
import { SignUpSuccessAction } from '../SignUp/actions';
import { latest } from '../watch';

type Authenticated = ReturnType<typeof LoginSuccessAction> | ReturnType<typeof SignUpSuccessAction>;

function* installToken(action: Authenticated) {
  const token = action.payload?.session?.token;
  const isMissing = LoginSuccessAction.match(action) ? !token?.trim() : !token;
  if (isMissing) {
    yield* put(AuthenticatedMissingAction());
  } else {
    setToken(token);
  }
}

export function* processAuthenticatedWatcher() {
  yield* latest([LoginSuccessAction, SignUpSuccessAction], installToken);
}

export function* processSignOutWatcher() {
  yield* latest(SignOutSuccessAction, NavigationServices.resetRoot);
}
