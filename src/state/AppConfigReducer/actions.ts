import { createAction } from '@reduxjs/toolkit';

import type { AppConfig } from '@/models/AppConfig';
import { actionTypes } from '@/utils/actionTypes';

import { requestActions } from '../requestActions';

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
