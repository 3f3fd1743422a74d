import type { InvoiceDetail } from '@/models/InvoiceDetail';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { RouteId } from '@/models/routes/RouteId';
import { get } from '@/services/endpoint';

export const getInvoiceByOrderApi = get<ResponseEnvelope<InvoiceDetail>, { orderId: RouteId }>(
  '/private/payment/getOrderInvoice',
);
export const getBuyNowInvoiceApi = get<ResponseEnvelope<InvoiceDetail>, { productId: RouteId }>(
  '/private/bidding/getBuyNowInvoice',
);
