import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '../actionTypes';
import { requestActions } from '../requestActions';

import type { AppConfig } from './AppConfig';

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
