/*
 * Describes the calls that read and submit an invoice. It can be looked up by order or by item,
 * with the same answer type. The submit call leaves both `invoiceId` and `productId` optional, so
 * the compiler accepts a body with neither.
 */
import type { InvoiceDetail } from '@/models/InvoiceDetail';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { RouteId } from '@/models/routes/RouteId';
import type { ReceiptRequest } from '@/services/bidding/biddingApis';
import { get, post } from '@/services/endpoint';

export const getInvoiceByOrderApi = get<ResponseEnvelope<InvoiceDetail>, { orderId: RouteId }>(
  '/private/payment/getOrderInvoice',
);
/**
 * Keyed by the item, for a purchase at the buy-now price.
 */
export const getBuyNowInvoiceApi = get<ResponseEnvelope<InvoiceDetail>, { productId: RouteId }>(
  '/private/bidding/getBuyNowInvoice',
);
/** Answers with the invoice's changed fields. */
export const updatePaymentInvoiceApi = post<
  ResponseEnvelope<InvoiceDetail>,
  Omit<ReceiptRequest, 'productId'> & { invoiceId?: number; productId?: number }
>('/private/payment/submitInvoice');
