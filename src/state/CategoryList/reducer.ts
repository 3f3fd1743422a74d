import { createReducer } from '@reduxjs/toolkit';

import type { CategoryItem } from '@/models/CategoryItem';
import type { RequestStatus } from '@/models/RequestStatus';
import type { ShippingStatus } from '@/models/ShippingStatus';
import { trackRequest } from '@/state/core/requestActions';

import {
  CategoryListActionTypes,
  CategoryListSuccessAction,
  ResetStateAction,
  ShippingStatusSuccessAction,
} from './actions';

interface CategoryListState {
  categoryList: CategoryItem[];
  shippingStatus: ShippingStatus[];
  loadingStatus?: RequestStatus;
  error?: unknown;
}

const initState: CategoryListState = { categoryList: [], shippingStatus: [] };

export const CategoryList = createReducer(initState, builder => {
  builder
    .addCase(CategoryListSuccessAction, (state, { payload }) => {
      state.categoryList = payload ?? [];
    })
    .addCase(ShippingStatusSuccessAction, (state, { payload }) => {
      state.shippingStatus = payload ?? [];
      state.loadingStatus = 'SUCCESS';
    })
    .addCase(ResetStateAction, () => initState);
  trackRequest(builder, CategoryListActionTypes.CATEGORY_LIST_REQUEST, 'loadingStatus', 'error');
});
