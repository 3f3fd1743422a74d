/*
 * Wraps the invoice endpoints in `checked`. The two lookups take a bare id and build the query
 * from it, while the update passes its whole body through unchanged.
 */
import type { RouteId } from '@/models/routes/RouteId';
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import * as apis from './invoiceApis';

export const getInvoiceByOrderService = checked(
  service(apis.getInvoiceByOrderApi, (orderId: RouteId) => ({ orderId })),
);
export const getBuyNowInvoiceService = checked(
  service(apis.getBuyNowInvoiceApi, (productId: RouteId) => ({ productId })),
);
export const updatePaymentInvoiceService = checked(service(apis.updatePaymentInvoiceApi));
