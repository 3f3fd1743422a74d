import { createAction } from '@reduxjs/toolkit';

import type { ProductCondition } from '@/services/product/productTypes';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const FilterModalActionTypes = actionTypes('@@filterModal/', [
  'ON_FIRST_LOADING',
  'FILTER_MODAL_REQUEST',
  'FILTER_MODAL_SUCCESS',
  'FILTER_MODAL_FAILURE',
  'RESET_STATE',
]);

/** The options offered by filters and forms. */
export interface FilterCollection {
  productConditions?: ProductCondition[];
}

export const [FilterModalRequestAction, FilterModalSuccessAction, FilterModalFailureAction] = requestActions<
  void,
  FilterCollection
>(FilterModalActionTypes.FILTER_MODAL_REQUEST);

export const FilterModalResetAction = createAction(FilterModalActionTypes.RESET_STATE);
