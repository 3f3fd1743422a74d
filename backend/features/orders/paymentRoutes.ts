/*
 * Opens checkouts for an order or a buy-now purchase, gives out transfer references, and serves
 * the payment pages reached through a checkout's token. The API routes check the purchase and the
 * method type, then either store a checkout in db.checkouts and return its URL, or find or create
 * a transfer. The page routes share one step that looks the checkout up by token, settles its
 * outcome at most once and redirects to a result page. Paying goes through charge, which marks the
 * order paid or buys the item.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyReply, FastifyRequest } from 'fastify';

import {
  getPaymentTransferApi,
  getPaymePurchaseLinkByProductIdApi,
  getPurchaseLinkByPaymeApi,
  type PurchaseLinkResponse,
} from '@/services/orders/orderApis';

import type { Backend, Routes } from '../../core/backend';
import { nextId } from '../../core/db';
import { phoneOf } from '../../core/outside';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { buyNow } from '../bidding/ending';

import { buyNowTermsOf } from './buyNow';
import { markPaid, payableOrderOf } from './orders';
import { checkoutPage, noticePage } from './paymentPage';
import type { Checkout } from './records';
import { amountDue, checkedMethodType, paymentMethodOf } from './sums';

type CheckoutRequest = FastifyRequest<{ Params: { token: string } }>;

/** Checks again that the purchase is open: it may have been paid, cancelled or outbid since the page was opened. */
function charge(backend: Backend, { buyerId, orderId, itemId, type }: Checkout): Checkout['outcome'] {
  const { db } = backend;
  // The pages are reached by token alone, so the buyer comes from the checkout; the checks below
  // need the whole person, not just the id.
  const buyer = db.people.find(({ id }) => id === buyerId)!;
  try {
    if (orderId) {
      markPaid(backend, payableOrderOf(db, orderId, buyer), type);
    } else {
      buyNow(backend, buyNowTermsOf(db, itemId, buyer).auction, buyerId, type);
    }
    return 'success';
  } catch (error) {
    // A refusal becomes the outcome 'failure', which the caller stores for good. Any other error
    // is rethrown before the outcome is set, so the same checkout can be tried again.
    if (error instanceof Refusal) {
      return 'failure';
    }
    throw error;
  }
}

/**
 * The same address shows the form at first and redirects once the checkout has ended, so a cached
 * copy could offer a payment that is already settled.
 */
const sendPage = (reply: FastifyReply, html: string) =>
  reply.type('text/html; charset=utf-8').header('Cache-Control', 'no-store').send(html);

/** Payment links and transfer references, and a stand-in for the payment provider's pages. */
export const paymentRoutes: Routes = (app, backend) => {
  const { db, faults } = backend;

  function openCheckout(
    request: FastifyRequest,
    purchase: Pick<Checkout, 'orderId' | 'itemId' | 'price' | 'type'>,
  ): PurchaseLinkResponse {
    const token = randomUUID();
    db.checkouts.push({ ...purchase, token, buyerId: request.me.id, phone: phoneOf(request) });
    // The app recognises the result pages only under the host name by which it knows the backend.
    return ok({ url: `${request.protocol}://${request.host}/checkout/${token}` });
  }

  route(app, getPurchaseLinkByPaymeApi, request => {
    const { id: orderId, itemId, price } = payableOrderOf(db, request.body.orderId, request.me);
    return openCheckout(request, { orderId, itemId, price, type: checkedMethodType(request.body.paymentMethodType) });
  });

  route(app, getPaymePurchaseLinkByProductIdApi, request => {
    const { item, price } = buyNowTermsOf(db, request.body.productId, request.me);
    return openCheckout(request, { itemId: item.id, price, type: checkedMethodType(request.body.paymentMethodType) });
  });

  route(app, getPaymentTransferApi, ({ query, me }) => {
    const order = payableOrderOf(db, query.orderId, me);
    const type = checkedMethodType(query.paymentMethodType);
    // Asking again for the same order and type gives the same reference, while the other type gets
    // a transfer of its own.
    let transfer = db.transfers.find(each => each.orderId === order.id && each.type === type);
    if (!transfer) {
      transfer = { id: Math.max(nextId(db.transfers), 100_001), orderId: order.id, type };
      db.transfers.push(transfer);
    }
    return ok({ id: transfer.id, paidAmount: amountDue(order.price, type) });
  });

  /** A checkout ends once; after that each of its addresses leads to its result page. */
  const checkoutStep =
    (decide?: (checkout: Checkout) => Checkout['outcome']) => (request: CheckoutRequest, reply: FastifyReply) => {
      const checkout = db.checkouts.find(({ token }) => token === request.params.token);
      if (!checkout) {
        return sendPage(reply.status(404), noticePage('Liên kết thanh toán không hợp lệ'));
      }
      // The frame sends no referrer, so the general network switch can't tell which phone this is.
      if (faults.networkOf(checkout.phone).offline) {
        // Taking the reply away from Fastify and destroying the socket gives the client a broken
        // connection instead of an HTTP error. The outcome isn't touched.
        return void reply.hijack().raw.destroy();
      }
      // Decides only while no outcome is stored, so a repeated pay or decline neither charges
      // again nor overturns the result. The GET route passes no decide, so an open checkout stays
      // open and its form is shown.
      checkout.outcome ??= decide?.(checkout);
      const { token, outcome, itemId, price, type } = checkout;
      if (outcome) {
        // Status 303 makes the browser continue with a GET even after a POST, so reloading the
        // result page doesn't send the payment again.
        return reply.redirect(`/payment/${outcome}?transaction=${token}`, 303);
      }
      const description = `${paymentMethodOf(price, type).name}: ${db.items.find(({ id }) => id === itemId)?.name}`;
      return sendPage(reply, checkoutPage({ token, amount: amountDue(price, type), description }));
    };

  app.get('/checkout/:token', checkoutStep());
  app.post(
    '/checkout/:token/pay',
    checkoutStep(checkout => charge(backend, checkout)),
  );
  app.post(
    '/checkout/:token/decline',
    checkoutStep(() => 'failure'),
  );
  app.get('/payment/success', (_request, reply) => sendPage(reply, noticePage('Đã nhận thanh toán')));
  app.get('/payment/failure', (_request, reply) => sendPage(reply, noticePage('Thanh toán không thành công')));
};
