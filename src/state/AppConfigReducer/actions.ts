import { createAction } from '@reduxjs/toolkit';

import type { AppConfig } from '@/models/AppConfig';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const AppConfigActionTypes = actionTypes('@@config/', [
  'APP_CONFIG_REQUEST',
  'APP_CONFIG_SUCCESS',
  'APP_CONFIG_FAILURE',
  'RESET_STATE',
]);

export const [AppConfigRequestAction, AppConfigSuccessAction, AppConfigFailureAction] = requestActions<
  void,
  AppConfig | undefined
>(AppConfigActionTypes.APP_CONFIG_REQUEST);

export const ResetStateAction = createAction(AppConfigActionTypes.RESET_STATE);
