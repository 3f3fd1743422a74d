import { call, put } from 'typed-redux-saga';

import { getBoostStatisticOfProductService } from '@/services/product/productServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { latest } from '@/state/core/watch';

import * as actions from './actions';

function* loadStatistic({ payload }: ReturnType<typeof actions.GetStatisticBoostOfProductRequestAction>) {
  try {
    const { data } = yield* call(getBoostStatisticOfProductService, payload);
    yield* put(actions.GetStatisticBoostOfProductSuccessAction(data));
  } catch (error) {
    yield* put(actions.GetStatisticBoostOfProductFailureAction(error));
  }
}

export const GetStatisticBoostOfProductWacher = [
  latest(actions.GetStatisticBoostOfProductRequestAction, cancelOnUserChange(loadStatistic, actions.ResetStateAction)),
];
