import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';
import type { BoostedItem, BoostsLeft } from '@/services/product/productTypes';
import { trackRequest } from '@/state/core/requestActions';

import { BoostAProductActionTypes, GetBoostProcessingSuccessAction, ResetStateAction } from './actions';

interface BoostAProductState {
  boostStatus?: RequestStatus;
  /** The last failed boost. */
  error?: { message?: string };
  getBoostProcessingStatus?: RequestStatus;
  numberOfBoosts?: BoostsLeft;
  /** The seller's items that are being boosted. */
  listProcessing: BoostedItem[];
}

const initState: BoostAProductState = { listProcessing: [] };

export const BoostAProduct = createReducer(initState, builder => {
  builder
    .addCase(GetBoostProcessingSuccessAction, (state, { payload }) => {
      state.numberOfBoosts = payload.data;
      state.listProcessing = payload.arrayData ?? [];
    })
    .addCase(ResetStateAction, () => initState);
  trackRequest(builder, BoostAProductActionTypes.BOOST_REQUEST, 'boostStatus', 'error');
  trackRequest(builder, BoostAProductActionTypes.BOOST_UNDER_PROCESS_REQUEST, 'getBoostProcessingStatus');
});
