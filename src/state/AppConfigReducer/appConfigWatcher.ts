import { call, put } from 'typed-redux-saga';

import { getAppConfigService } from '@/services/appConfig/appConfigServices';
import { latest } from '@/state/core/watch';

import { AppConfigFailureAction, AppConfigRequestAction, AppConfigSuccessAction } from './actions';

export const appConfigWatcher = [
  latest(AppConfigRequestAction, function* () {
    try {
      const { data } = yield* call(getAppConfigService, undefined);
      yield* put(AppConfigSuccessAction(data));
    } catch (error) {
      yield* put(AppConfigFailureAction(error));
    }
  }),
];
