import type { PasswordChange } from '@/services/signIn/signInApis';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const changePasswordActionTypes = actionTypes('@@changePassword/', [
  'CHANGE_PASSWORD_REQUEST',
  'CHANGE_PASSWORD_SUCCESS',
  'CHANGE_PASSWORD_FAILURE',
]);

export const [changePasswordRequestAction, changePasswordSuccessAction, changePasswordFailureAction] =
  requestActions<PasswordChange>(changePasswordActionTypes.CHANGE_PASSWORD_REQUEST);
