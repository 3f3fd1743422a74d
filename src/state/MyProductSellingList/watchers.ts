import { call, put } from 'typed-redux-saga';

import { getMyProductListNumberService } from '@/services/product/productServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { latest } from '@/state/core/watch';

import { GetProductNumberRequestAction, GetProductNumberSuccessAction } from './actions';

function* countProducts() {
  const { data } = yield* call(() => getMyProductListNumberService());
  yield* put(GetProductNumberSuccessAction(data));
}

export const SellingMyProductListRequestWatcher = [
  latest(GetProductNumberRequestAction, cancelOnUserChange(countProducts)),
];
