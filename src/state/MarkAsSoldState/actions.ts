import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const MarkAsSoldActionTypes = actionTypes('@@MarkAsSold/', [
  'MARK_AS_SOLD_REQUEST',
  'MARK_AS_SOLD_SUCCESS',
  'MARK_AS_SOLD_FAILURE',
]);

export const [MarkAsSoldRequestAction, MarkAsSoldSuccessAction, MarkAsSoldFailureAction] = requestActions<{
  productId: number;
  buyerId?: number;
}>(MarkAsSoldActionTypes.MARK_AS_SOLD_REQUEST);
