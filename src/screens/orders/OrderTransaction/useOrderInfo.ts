/*
 * Keeps an order's data, error and loading status in a reducer and reloads them through one load
 * function. Gaining focus, news about orders and the caller's own retry all lead to that function.
 * A load dispatches a request action and then either a success or a failure, and a response
 * without data counts as a failure.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useReducer, useState } from 'react';

import { useOrderNews } from '@/hooks/orders/useOrderNews';
import type { ApiError } from '@/models/ApiError';
import type { OrderInfo } from '@/models/OrderInfo';
import type { RequestStatus } from '@/models/RequestStatus';
import { getOrderInfoService } from '@/services/orders/orderServices';
import { unusableAnswer } from '@/services/unusableAnswer';
import { newestOnly } from '@/utils/newestOnly';

interface OrderInfoState {
  loadingStatus?: RequestStatus;
  error?: ApiError;
  orderInfo?: OrderInfo;
}

const OrderInfoTypes = {
  GET_INFO_REQUEST: '@@orderInfo/GET_INFO_REQUEST',
  GET_INFO_SUCCESS: '@@orderInfo/GET_INFO_SUCCESS',
  GET_INFO_FAILURE: '@@orderInfo/GET_INFO_FAILURE',
} as const;

const OrderInfoRequestAction = () => ({ type: OrderInfoTypes.GET_INFO_REQUEST });
const OrderInfoSuccessAction = (payload: OrderInfo) => ({ type: OrderInfoTypes.GET_INFO_SUCCESS, payload });
const OrderInfoFailureAction = (payload: ApiError) => ({ type: OrderInfoTypes.GET_INFO_FAILURE, payload });

type Action = ReturnType<typeof OrderInfoRequestAction | typeof OrderInfoSuccessAction | typeof OrderInfoFailureAction>;

/**
 * A request clears the error but keeps the order, so a reload doesn't blank the screen. Success
 * builds the state afresh, which drops an old error. Failure sets the error beside the old order,
 * and the caller decides which of them to show.
 */
function orderInfoReducer(state: OrderInfoState, action: Action): OrderInfoState {
  switch (action.type) {
    case OrderInfoTypes.GET_INFO_REQUEST:
      return { ...state, loadingStatus: 'REQUEST', error: undefined };
    case OrderInfoTypes.GET_INFO_SUCCESS:
      return { loadingStatus: 'SUCCESS', orderInfo: action.payload };
    case OrderInfoTypes.GET_INFO_FAILURE:
      return { ...state, loadingStatus: 'FAILURE', error: action.payload };
  }
}

/**
 * Loads the order whenever the screen gains focus, and when the order may have changed. The last order stays during a load
 * and after a failed one.
 */
export function useOrderInfo(orderId?: number) {
  const [state, dispatch] = useReducer(orderInfoReducer, {});
  // A slow response from before a payment mustn't bring back the unpaid order.
  const [getOrderInfo] = useState(() => newestOnly(getOrderInfoService));

  // Must keep its identity between renders, because useFocusEffect runs again when its callback
  // changes, and a new function after each dispatch would load in a loop. It returns nothing,
  // since a returned value would be taken for a cleanup function.
  const load = useCallback(() => {
    if (orderId) {
      dispatch(OrderInfoRequestAction());
      getOrderInfo(orderId).then(
        ({ data }) => dispatch(data ? OrderInfoSuccessAction(data) : OrderInfoFailureAction(unusableAnswer())),
        (error: ApiError) => dispatch(OrderInfoFailureAction(error)),
      );
    }
  }, [getOrderInfo, orderId]);
  useFocusEffect(load);
  useOrderNews(load);

  return { ...state, load };
}
