import { call, put } from 'typed-redux-saga';

import type { ApiError } from '@/models/ApiError';
import {
  getNotificationSettingsService,
  updateNotificationSettingsService,
} from '@/services/notifications/notificationServices';
import { toastFailureOf } from '@/utils/toastFailureOf';

import { cancelOnUserChange } from '../core/cancelOnUserChange';
import { latest } from '../core/watch';

import * as actions from './actions';

function* loadSettings() {
  try {
    const { data } = yield* call(() => getNotificationSettingsService());
    yield* put(actions.NotificationSettingsSuccessAction(data));
  } catch (error) {
    yield* put(actions.NotificationSettingsFailureAction(error));
  }
}

function* saveSettings({ payload }: ReturnType<typeof actions.UpdateNotificationSettingsRequestAction>) {
  try {
    yield* call(updateNotificationSettingsService, payload);
    yield* put(actions.UpdateNotificationSettingsSuccessAction());
  } catch (error) {
    yield* put(actions.UpdateNotificationSettingsFailureAction(error));
    toastFailureOf('Lưu cài đặt thông báo', error as ApiError);
  }
}

export const getNotificationSettingsWatcher = [
  latest(actions.NotificationSettingsRequestAction, cancelOnUserChange(loadSettings)),
];

export const updateNotificationSettingsWatcher = [
  latest(actions.UpdateNotificationSettingsRequestAction, cancelOnUserChange(saveSettings)),
  // An earlier write may have reached the backend before a later one failed.
  latest(
    [actions.UpdateNotificationSettingsSuccessAction, actions.UpdateNotificationSettingsFailureAction],
    function* () {
      yield* put(actions.NotificationSettingsRequestAction());
    },
  ),
];
