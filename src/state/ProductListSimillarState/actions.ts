import { createAction } from '@reduxjs/toolkit';

import type { Page, WithProductId } from '@/services/product/productTypes';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const ProductListSimillarActionTypes = actionTypes('@@ProductListSimillar/', [
  'ON_FIRST_LOADING',
  'GET_PRODUCT_LIST_SIMILLAR_REQUEST',
  'GET_PRODUCT_LIST_SIMILLAR_SUCCESS',
  'GET_PRODUCT_LIST_SIMILLAR_FAILURE',
  'RESET_STATE',
]);

const T = ProductListSimillarActionTypes;

export const OnFistLoadAction = createAction(T.ON_FIRST_LOADING);
export const [ProductListSimillarRequestAction, ProductListSimillarSuccessAction, ProductListSimillarFailureAction] =
  requestActions<Page & WithProductId, unknown[]>(T.GET_PRODUCT_LIST_SIMILLAR_REQUEST);
export const ResetStateAction = createAction(T.RESET_STATE);
