import { call, put } from 'typed-redux-saga';

import { boostAProductService, getBoostProcessingService } from '@/services/product/productServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { latest } from '@/state/core/watch';

import * as actions from './actions';

function* boost({ payload }: ReturnType<typeof actions.BoostAProductRequestAction>) {
  try {
    yield* call(boostAProductService, payload);
    yield* put(actions.BoostAProductSuccessAction());
  } catch (error) {
    yield* put(actions.BoostAProductFailureAction(error));
  }
}

function* loadBoosts() {
  try {
    const { data, dataArray } = yield* call(getBoostProcessingService, undefined);
    yield* put(actions.GetBoostProcessingSuccessAction({ data, arrayData: dataArray }));
  } catch (error) {
    yield* put(actions.GetBoostProcessingFailureAction(error));
  }
}

export const BoostAProductProductWacher = [
  latest(actions.BoostAProductRequestAction, cancelOnUserChange(boost)),
  // Once the screen has closed, an answer would fill its next opening.
  latest(actions.GetBoostProcessingRequestAction, cancelOnUserChange(loadBoosts, actions.ResetStateAction)),
];
