import { call, put } from 'typed-redux-saga';

import { boostAProductService, getBoostProcessingService } from '@/services/product/productServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { latest } from '@/state/core/watch';
import { requestWatcher } from '@/state/core/watchedService';

import * as actions from './actions';

function* loadBoosts() {
  try {
    const { data, dataArray } = yield* call(getBoostProcessingService, undefined);
    yield* put(actions.GetBoostProcessingSuccessAction({ data, arrayData: dataArray }));
  } catch (error) {
    yield* put(actions.GetBoostProcessingFailureAction(error));
  }
}

export const BoostAProductProductWacher = [
  requestWatcher(
    actions.BoostAProductRequestAction,
    boostAProductService,
    () => actions.BoostAProductSuccessAction(),
    actions.BoostAProductFailureAction,
  ),
  // Once the screen has closed, an answer would fill its next opening.
  latest(actions.GetBoostProcessingRequestAction, cancelOnUserChange(loadBoosts, actions.ResetStateAction)),
];
