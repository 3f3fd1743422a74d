import { createAction } from '@reduxjs/toolkit';

import type { BoostedItem, BoostsLeft } from '@/services/product/productTypes';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const BoostAProductActionTypes = actionTypes('@@BoostAProduct/', [
  'BOOST_REQUEST',
  'BOOST_UNDER_PROCESS_REQUEST',
  'RESET_STATE',
]);

const T = BoostAProductActionTypes;

/** Takes the item's id. */
export const [BoostAProductRequestAction, BoostAProductSuccessAction, BoostAProductFailureAction] =
  requestActions<number>(T.BOOST_REQUEST);

export const [GetBoostProcessingRequestAction, GetBoostProcessingSuccessAction, GetBoostProcessingFailureAction] =
  requestActions<void, { data?: BoostsLeft; arrayData?: BoostedItem[] }>(T.BOOST_UNDER_PROCESS_REQUEST);

export const ResetStateAction = createAction(T.RESET_STATE);
