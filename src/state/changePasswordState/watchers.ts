import { changePasswordService } from '@/services/signIn/signInServices';
import { requestWatcher } from '@/state/core/watchedService';

import { changePasswordFailureAction, changePasswordRequestAction, changePasswordSuccessAction } from './actions';

export const changePasswordWatcher = [
  requestWatcher(
    changePasswordRequestAction,
    changePasswordService,
    () => changePasswordSuccessAction(),
    changePasswordFailureAction,
  ),
];
