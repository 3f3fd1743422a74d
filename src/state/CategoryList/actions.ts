import { createAction } from '@reduxjs/toolkit';

import type { CategoryItem } from '@/models/CategoryItem';
import type { ShippingStatus } from '@/models/ShippingStatus';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const CategoryListActionTypes = actionTypes('@@categoryList/', [
  'CATEGORY_LIST_REQUEST',
  'CATEGORY_LIST_SUCCESS',
  'CATEGORY_LIST_FAILURE',
  'SHIPPING_STATUS_SUCCESS',
  'RESET_STATE',
]);

const [CategoryListRequestAction, CategoryListSuccessAction, CategoryListFailureAction] = requestActions<
  void,
  CategoryItem[] | undefined
>(CategoryListActionTypes.CATEGORY_LIST_REQUEST);
export { CategoryListFailureAction, CategoryListSuccessAction };
/** @unused The list loads without an action. */
export { CategoryListRequestAction };

export const ShippingStatusSuccessAction = createAction<ShippingStatus[] | undefined>(
  CategoryListActionTypes.SHIPPING_STATUS_SUCCESS,
);

export const ResetStateAction = createAction(CategoryListActionTypes.RESET_STATE);
