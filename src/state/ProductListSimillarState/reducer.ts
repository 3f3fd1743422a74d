import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';
import { trackRequest } from '@/state/core/requestActions';

import * as actions from './actions';

interface State {
  productListSimillar?: unknown[];
  firstLoading: boolean;
  emptyData: boolean;
  loadingStatus?: RequestStatus;
  error?: unknown;
}

const initState: State = { firstLoading: false, emptyData: false };

export const ProductListSimillarState = createReducer(initState, builder => {
  builder
    .addCase(actions.OnFistLoadAction, state => ({ ...state, firstLoading: true }))
    .addCase(actions.ProductListSimillarRequestAction, state => ({
      ...state,
      productListSimillar: [],
      error: undefined,
    }))
    .addCase(actions.ProductListSimillarSuccessAction, (state, { payload }) => ({
      ...state,
      firstLoading: false,
      productListSimillar: payload,
      emptyData: !payload.length,
    }))
    .addCase(actions.ProductListSimillarFailureAction, state => ({ ...state, firstLoading: false }))
    .addCase(actions.ResetStateAction, () => initState);
  trackRequest(
    builder,
    actions.ProductListSimillarActionTypes.GET_PRODUCT_LIST_SIMILLAR_REQUEST,
    'loadingStatus',
    'error',
  );
});
