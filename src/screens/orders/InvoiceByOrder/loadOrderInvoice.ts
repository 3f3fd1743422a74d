import type { InvoiceDetail } from '@/models/InvoiceDetail';
import { hasOrderFailed } from '@/models/OrderInfo';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { getInvoiceByOrderService } from '@/services/invoice/invoiceServices';
import { getOrderInfoService } from '@/services/orders/orderServices';

export interface OrderInvoiceDetail extends InvoiceDetail {
  isCancelled?: boolean;
}

/** Only the order tells that it was cancelled. Without it the invoice still serves: the backend refuses the payment. */
export async function loadOrderInvoice(orderId: number): Promise<ResponseEnvelope<OrderInvoiceDetail>> {
  const [answer, order] = await Promise.all([
    getInvoiceByOrderService(orderId),
    getOrderInfoService(orderId).catch(() => undefined),
  ]);
  return { ...answer, data: answer.data && { ...answer.data, isCancelled: hasOrderFailed(order?.data) } };
}
