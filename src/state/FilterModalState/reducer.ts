import { createReducer } from '@reduxjs/toolkit';

import type { CategoryItem } from '@/models/CategoryItem';
import { BUILT_IN_CONDITIONS } from '@/models/conditions';
import type { RequestStatus } from '@/models/RequestStatus';
import { trackRequest } from '@/state/core/requestActions';

import {
  type FilterCollection,
  FilterModalActionTypes,
  FilterModalResetAction,
  FilterModalSuccessAction,
} from './actions';

/** @unused No picker offers all categories as one option. */
export const CATEGORY_ALL_ITEM: CategoryItem = { id: 0, name: 'Tất cả' };

interface State {
  filterCollection: FilterCollection;
  fetchListFilterStatus?: RequestStatus;
  error?: unknown;
}

const initState: State = { filterCollection: { productConditions: BUILT_IN_CONDITIONS } };

export const FilterModalState = createReducer(initState, builder => {
  builder
    .addCase(FilterModalSuccessAction, (state, { payload }) => {
      state.filterCollection = payload;
    })
    .addCase(FilterModalResetAction, () => initState);
  trackRequest(builder, FilterModalActionTypes.FILTER_MODAL_REQUEST, 'fetchListFilterStatus', 'error');
});
