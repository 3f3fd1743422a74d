/*
 * Serves invoices for orders and for buy-now purchases that have no order yet, and lets a buyer
 * correct the delivery details before paying. Both kinds of invoice are built by
 * `invoiceDetailOf`; an order's adds its id and how it was paid. `orderOf`, `payableOrderOf` and
 * `buyNowTermsOf` throw for anybody without the right, so they run before anything is built or
 * stored.
 */
import type { InvoiceDetail, InvoicePaymentMethod } from '@/models/InvoiceDetail';
import { getBuyNowInvoiceApi, getInvoiceByOrderApi, updatePaymentInvoiceApi } from '@/services/invoice/invoiceApis';

import type { Backend, Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { invoiceOf } from '../chat/cards/details';
import { storeReceipt } from '../offers/receipts';
import { pictureUrl } from '../pictures/links';

import { buyNowTermsOf } from './buyNow';
import { orderOf, payableOrderOf, resultOf } from './orders';
import type { Order } from './records';
import { PAYMENT_METHOD_TYPES, paymentMethodOf } from './sums';

/**
 * What an order and a purchase without one have in common, which is enough to build an invoice.
 */
type Purchase = Pick<Order, 'itemId' | 'buyerId' | 'sellerId' | 'price'>;

function invoiceDetailOf(backend: Backend, purchase: Purchase): InvoiceDetail {
  const { itemId, buyerId, price } = purchase;
  const invoice = invoiceOf(backend.db, purchase, price);
  // The spread comes first so that the picture links below replace the values from `invoiceOf`.
  return {
    ...invoice,
    productId: itemId,
    buyerId,
    productThumb: pictureUrl(backend, invoice.productThumb),
    sellerAvatar: pictureUrl(backend, invoice.sellerAvatar),
    paymentMethods: PAYMENT_METHOD_TYPES.map(type => paymentMethodOf(price, type)),
  };
}

/** The money of an order that has failed goes back, so it no longer counts as paid. */
function paymentStatusOf(order: Order): InvoicePaymentMethod['status'] {
  // An order that ended in CANCEL, FAILURE or REFUND gets no status.
  if (!['NONE', 'SUCCESS'].includes(resultOf(order))) {
    return undefined;
  }
  // A deposit is DEPOSITED until the delivery succeeds, which happens when the order moves on to
  // CHECKING. Full payment is FINISHED at once.
  return order.paidWith === 'DEPOSIT' && order.steps.DELIVERY.result !== 'SUCCESS' ? 'DEPOSITED' : 'FINISHED';
}

/** An order has one invoice, which shares its id. */
export const invoiceRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, getInvoiceByOrderApi, ({ query, me }) => {
    const order = orderOf(db, query.orderId, me);
    const { id, price, paidWith } = order;
    // Until the order is paid, `paidWith` is undefined and so is `payByMethod`.
    const payByMethod = paidWith && { ...paymentMethodOf(price, paidWith), status: paymentStatusOf(order) };
    return ok({ ...invoiceDetailOf(backend, order), id, payByMethod });
  });

  route(app, getBuyNowInvoiceApi, ({ query, me }) => {
    const { item, price } = buyNowTermsOf(db, query.productId, me);
    return ok(invoiceDetailOf(backend, { itemId: item.id, buyerId: me.id, sellerId: item.sellerId, price }));
  });

  route(app, updatePaymentInvoiceApi, ({ body, me }) => {
    const { itemId } = payableOrderOf(db, body.invoiceId, me);
    // The receipt is stored by item, so the form must name the order's own item.
    if (Number(body.productId) !== itemId) {
      throw new Refusal(400, 'Thông tin nhận hàng không hợp lệ');
    }
    storeReceipt(db, itemId, me.id, body);
    const { buyerName, buyerAddress, buyerPhone } = body;
    return ok({ buyerName, buyerAddress, buyerPhone });
  });
};
