import { createAction } from '@reduxjs/toolkit';

import type { BoostStatistic } from '@/services/product/productTypes';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const StatisticBoostOfProductActionTypes = actionTypes('@@statisticBoostOfProduct/', [
  'GET_STATISTIC_REQUEST',
  'RESET_STATE',
]);

const T = StatisticBoostOfProductActionTypes;

/** Takes the item's id. */
export const [
  GetStatisticBoostOfProductRequestAction,
  GetStatisticBoostOfProductSuccessAction,
  GetStatisticBoostOfProductFailureAction,
] = requestActions<number, BoostStatistic | undefined>(T.GET_STATISTIC_REQUEST);

export const ResetStateAction = createAction(T.RESET_STATE);
