import type { OrderStepName, OrderStepProgress, OrderStepResult, PaymentMethodType } from './OrderStep';

export interface OrderStep {
  status?: OrderStepProgress;
  result?: OrderStepResult;
  updateAt?: string | number;
  /** When a running step is cancelled or completed automatically. */
  endDate?: string | number;
  note?: string;
}

export interface OrderInfo {
  id?: number;
  /** Absent before the order has entered a step. */
  progressStep?: OrderStepName | null;
  /** Payment, delivery and checking, in that order. */
  progress?: (OrderStep | null)[];
  invoice?: {
    buyerId?: number | string;
    sellerId?: number | string;
    productName?: string;
    price?: number;
    productThumb?: string;
    paymentMethodType?: PaymentMethodType;
  };
}

const FAILED_RESULTS: (OrderStepResult | undefined)[] = ['CANCEL', 'FAILURE', 'REFUND'];

/** How the order ended, if that was without a sale. */
export const failedResultOf = (order?: OrderInfo): OrderStepResult | undefined =>
  order?.progress?.find(step => FAILED_RESULTS.includes(step?.result))?.result;

/** An entry of the completion checklist, or a reason for a refund. */
export interface CheckingCondition {
  id: number;
  title?: string;
}

export interface DirectTransferTransaction {
  /** The reference by which the operator recognises the transfer. */
  id: number | string;
  paidAmount: number;
}
