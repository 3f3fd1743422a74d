import { changePasswordService } from '@/services/signIn/signInServices';
import { carryOut } from '@/state/core/carriedOut';

import { changePasswordFailureAction, changePasswordRequestAction, changePasswordSuccessAction } from './actions';

export const changePasswordWatcher = [
  carryOut(
    changePasswordRequestAction,
    changePasswordService,
    () => changePasswordSuccessAction(),
    changePasswordFailureAction,
  ),
];
