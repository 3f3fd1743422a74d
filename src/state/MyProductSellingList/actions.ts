import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

export interface ProductNumbers {
  selling?: number;
  approving?: number;
}

const SellingListActionTypes = actionTypes('@@SellingList/', [
  'GET_PRODUCT_NUMBER_REQUEST',
  'GET_PRODUCT_NUMBER_SUCCESS',
]);

const T = SellingListActionTypes;

export const GetProductNumberRequestAction = createAction(T.GET_PRODUCT_NUMBER_REQUEST);
export const GetProductNumberSuccessAction = createAction<ProductNumbers | undefined>(T.GET_PRODUCT_NUMBER_SUCCESS);
