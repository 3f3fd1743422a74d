import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';
import type { BoostStatistic } from '@/services/product/productTypes';
import { trackRequest } from '@/state/core/requestActions';

import {
  GetStatisticBoostOfProductSuccessAction,
  ResetStateAction,
  StatisticBoostOfProductActionTypes,
} from './actions';

interface StatisticBoostOfProductState {
  getStatisticStatus?: RequestStatus;
  /** A failed reload keeps the last figures. */
  statistic?: BoostStatistic;
  error?: { message?: string };
}

const initState: StatisticBoostOfProductState = {};

export const StatisticBoostOfProduct = createReducer(initState, builder => {
  builder
    .addCase(GetStatisticBoostOfProductSuccessAction, (state, { payload }) => {
      state.statistic = payload;
    })
    .addCase(ResetStateAction, () => initState);
  trackRequest(builder, StatisticBoostOfProductActionTypes.GET_STATISTIC_REQUEST, 'getStatisticStatus', 'error');
});
