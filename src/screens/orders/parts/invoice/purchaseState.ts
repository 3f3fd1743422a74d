import { type ApiError, isRejected, isSessionExpired } from '@/models/ApiError';
import type { InvoiceDetail } from '@/models/InvoiceDetail';
import { failedResultOf } from '@/models/OrderInfo';
import type { OrderStepResult } from '@/models/OrderStep';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { getBuyNowInvoiceService, getInvoiceByOrderService } from '@/services/invoice/invoiceServices';
import { getOrderInfoService } from '@/services/orders/orderServices';
import { loadProduct } from '@/services/product/loadProduct';

/** A closed purchase can no longer be paid. */
export type PurchaseState = 'OPEN' | 'PAID' | 'CLOSED';

export interface OrderInvoiceDetail extends InvoiceDetail {
  /** How the order ended, unless it runs or ended with the sale. */
  failedResult?: OrderStepResult;
}

/** Only the order tells that it was cancelled. Without it the invoice still serves: the backend refuses the payment. */
export async function loadOrderInvoice(orderId: number): Promise<ResponseEnvelope<OrderInvoiceDetail>> {
  const [answer, order] = await Promise.all([
    getInvoiceByOrderService(orderId),
    getOrderInfoService(orderId).catch(() => undefined),
  ]);
  return { ...answer, data: answer.data && { ...answer.data, failedResult: failedResultOf(order?.data) } };
}

export function orderStateOf({ payByMethod, failedResult }: OrderInvoiceDetail): PurchaseState {
  if (failedResult) {
    return 'CLOSED';
  }
  return payByMethod?.status ? 'PAID' : 'OPEN';
}

/** How a buy-now purchase stands, whose order comes into being with the payment. */
export async function loadBuyNowState(
  productId: number,
  buyerId?: number,
): Promise<{ state: PurchaseState; orderId?: number }> {
  const isOpen = await getBuyNowInvoiceService(productId).then(
    () => true,
    (error: ApiError) => {
      if (isRejected(error) && !isSessionExpired(error)) {
        return false;
      }
      throw error;
    },
  );
  // Loaded last, because the buyer's own payment also closes the purchase.
  const { winnerId, paid, orderId } = (await loadProduct(productId)).biddingInfo ?? {};
  if (paid && String(winnerId) === String(buyerId)) {
    return { state: 'PAID', orderId: Number(orderId) || undefined };
  }
  return { state: isOpen ? 'OPEN' : 'CLOSED' };
}
