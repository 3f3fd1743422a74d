/*
 * Makes the order endpoints callable, all of them through `checked`. Reading an order bypasses
 * `service` to keep its step list intact, and the others use it.
 */
import type { OrderInfo } from '@/models/OrderInfo';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { checked } from '@/services/checked';
import { apiRequest } from '@/services/restClient';
import { service } from '@/services/service';

import * as apis from './orderApis';

export type CheckingKind = 'COMPLETE' | 'REFUND';

/** Not a `service`, which drops null entries: the order's steps go by position. */
export const getOrderInfoService = checked(async (orderId: number) => {
  const { path, method } = apis.getOrderInfoApi;
  // The id is the fifth argument, so the two `undefined` values must stay to hold its place.
  // `data` is the whole envelope, not the order within it, which gives `checked` a response to
  // examine.
  const { data } = await apiRequest<ResponseEnvelope<OrderInfo>>(path, method, undefined, undefined, { orderId });
  return data;
});

export const getPurchaseLinkByPaymeService = checked(service(apis.getPurchaseLinkByPaymeApi));
export const getPaymePurchaseLinkByProductIdService = checked(service(apis.getPaymePurchaseLinkByProductIdApi));
export const getPaymentTransferService = checked(service(apis.getPaymentTransferApi));

/**
 * `'COMPLETE'` sends `isGoodDeal: true` and `'REFUND'` sends false.
 */
export const getCheckingConditionsService = checked(
  service(apis.getCheckingConditionsApi, (kind: CheckingKind) => ({ isGoodDeal: kind === 'COMPLETE' })),
);
export const completeTransactionService = checked(
  service(apis.completeTransactionApi, (orderId: number) => ({ orderId })),
);
/**
 * Takes two plain arguments and builds the body from them.
 */
export const requestRefundService = (orderId: number, reason: string) =>
  checked(service(apis.requestRefundApi))({ orderId, reason });
