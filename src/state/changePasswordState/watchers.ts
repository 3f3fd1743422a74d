import { changePasswordService } from '@/services/signIn/signInServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { carryOut } from '@/state/core/carriedOut';
import { latest } from '@/state/core/watch';

import { changePasswordFailureAction, changePasswordRequestAction, changePasswordSuccessAction } from './actions';

const changePassword = carryOut(
  changePasswordService,
  () => changePasswordSuccessAction(),
  changePasswordFailureAction,
);

export const changePasswordWatcher = [latest(changePasswordRequestAction, cancelOnUserChange(changePassword))];
