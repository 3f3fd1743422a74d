/*
 * Describes the calls that take an order from payment to its end: reading it, getting a purchase
 * link or transfer details, then confirming the deal or asking for a refund. Payment calls also
 * name the payment method.
 */
import type { CheckingCondition, DirectTransferTransaction, OrderInfo } from '@/models/OrderInfo';
import type { PaymentMethodType } from '@/models/OrderStep';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

/**
 * `url` is optional, so test for it before opening the link.
 */
export type PurchaseLinkResponse = ResponseEnvelope<{ url?: string }>;

export const getOrderInfoApi = get<ResponseEnvelope<OrderInfo>, { orderId: number }>('/private/payment/getOrder');

export const getPurchaseLinkByPaymeApi = post<
  PurchaseLinkResponse,
  { orderId: number; paymentMethodType: PaymentMethodType }
>('/private/payment/getPurchaseUrl');

/**
 * Gives the same kind of link as the call above, but for an item bought directly, where the caller
 * has a product id and no order id.
 */
export const getPaymePurchaseLinkByProductIdApi = post<
  PurchaseLinkResponse,
  { productId: number; paymentMethodType: PaymentMethodType }
>('/private/payment/getBuyNowPurchaseUrl');

/**
 * Unlike the purchase links, this call also accepts an empty payment method.
 */
export const getPaymentTransferApi = get<
  ResponseEnvelope<DirectTransferTransaction>,
  { orderId: number; paymentMethodType: PaymentMethodType | '' }
>('/private/payment/getDirectTransferTransactionId');

/** The completion checklist, or the reasons for a refund. */
export const getCheckingConditionsApi = get<ResponseEnvelope<CheckingCondition[]>, { isGoodDeal: boolean }>(
  '/public/payment/getCheckingConditions',
);

export const completeTransactionApi = post<ResponseEnvelope, { orderId: number }>('/private/payment/confirmGoodDeal');

export const requestRefundApi = post<ResponseEnvelope, { orderId: number; reason: string }>(
  '/private/payment/requestRefund',
);
