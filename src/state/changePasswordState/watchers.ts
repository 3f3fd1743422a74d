import { call, put } from 'typed-redux-saga';

import { changePasswordService } from '@/services/signIn/signInServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { latest } from '@/state/core/watch';

import { changePasswordFailureAction, changePasswordRequestAction, changePasswordSuccessAction } from './actions';

function* changePassword({ payload }: ReturnType<typeof changePasswordRequestAction>) {
  try {
    yield* call(changePasswordService, payload);
    yield* put(changePasswordSuccessAction());
  } catch (error) {
    yield* put(changePasswordFailureAction(error));
  }
}

export const changePasswordWatcher = [latest(changePasswordRequestAction, cancelOnUserChange(changePassword))];
