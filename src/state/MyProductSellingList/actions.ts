import { createAction } from '@reduxjs/toolkit';

export const GetProductNumberRequestAction = createAction('@@SellingList/GET_PRODUCT_NUMBER_REQUEST');
