import { call, put } from 'typed-redux-saga';

import { boostAProductService, getBoostProcessingService } from '@/services/product/productServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { carryOut } from '@/state/core/carriedOut';
import { every, latest } from '@/state/core/watch';

import * as actions from './actions';

const boost = carryOut(
  boostAProductService,
  () => actions.BoostAProductSuccessAction(),
  actions.BoostAProductFailureAction,
);

function* loadBoosts() {
  try {
    const { data, dataArray } = yield* call(getBoostProcessingService, undefined);
    yield* put(actions.GetBoostProcessingSuccessAction({ data, arrayData: dataArray }));
  } catch (error) {
    yield* put(actions.GetBoostProcessingFailureAction(error));
  }
}

export const BoostAProductProductWacher = [
  // Two items can be boosted at the same time, and each has its own outcome to tell.
  every(actions.BoostAProductRequestAction, cancelOnUserChange(boost)),
  // Once the screen has closed, an answer would fill its next opening.
  latest(actions.GetBoostProcessingRequestAction, cancelOnUserChange(loadBoosts, actions.ResetStateAction)),
];
