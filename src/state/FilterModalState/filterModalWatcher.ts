import { call, put } from 'typed-redux-saga';

import { getCategoriesService } from '@/services/category/categoryServices';
import { getProductConditions } from '@/services/product/productServices';
import { getShippingStatusService } from '@/services/shipping/shippingServices';
import { latest } from '@/state/core/watch';

import {
  CategoryListFailureAction,
  CategoryListSuccessAction,
  ShippingStatusSuccessAction,
} from '../CategoryList/actions';

import { FilterModalFailureAction, FilterModalRequestAction, FilterModalSuccessAction } from './actions';

/** All three lists are stored, or none of them. */
function* fetchData() {
  try {
    const { dataArray: categories } = yield* call(getCategoriesService, undefined);
    const { dataArray: productConditions } = yield* call(getProductConditions, undefined);
    const { dataArray: shippings } = yield* call(getShippingStatusService, undefined);
    yield* put(CategoryListSuccessAction([...(categories ?? [])]));
    yield* put(FilterModalSuccessAction({ productConditions }));
    yield* put(ShippingStatusSuccessAction(shippings ?? []));
  } catch (error) {
    yield* put(FilterModalFailureAction(error));
    yield* put(CategoryListFailureAction(error));
  }
}

export const filterModalWatcher = [latest(FilterModalRequestAction, fetchData)];
