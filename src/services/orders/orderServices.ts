import { checked } from '@/services/checked';
import { service } from '@/services/service';

import * as apis from './orderApis';

export type CheckingKind = 'COMPLETE' | 'REFUND';

export const getOrderInfoService = checked(service(apis.getOrderInfoApi, (orderId: number) => ({ orderId })));

export const getPurchaseLinkByPaymeService = checked(service(apis.getPurchaseLinkByPaymeApi));
export const getPaymePurchaseLinkByProductIdService = checked(service(apis.getPaymePurchaseLinkByProductIdApi));
export const getPaymentTransferService = checked(service(apis.getPaymentTransferApi));

export const getCheckingConditionsService = checked(
  service(apis.getCheckingConditionsApi, (kind: CheckingKind) => ({ isGoodDeal: kind === 'COMPLETE' })),
);
export const completeTransactionService = checked(
  service(apis.completeTransactionApi, (orderId: number) => ({ orderId })),
);
export const requestRefundService = (orderId: number, reason: string) =>
  checked(service(apis.requestRefundApi))({ orderId, reason });
