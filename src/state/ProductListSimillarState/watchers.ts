import { call, put } from 'typed-redux-saga';

import { getProductListSimillar } from '@/services/product/productServices';
import { latest } from '@/state/core/watch';

import {
  ProductListSimillarFailureAction,
  ProductListSimillarRequestAction,
  ProductListSimillarSuccessAction,
} from './actions';

// No screen dispatches this.
export const getProductListSimillarWatcher = [
  latest(ProductListSimillarRequestAction, function* ({ payload }) {
    try {
      const { dataArray } = yield* call(getProductListSimillar, payload);
      yield* put(ProductListSimillarSuccessAction(dataArray ?? []));
    } catch (error) {
      yield* put(ProductListSimillarFailureAction(error));
    }
  }),
];
