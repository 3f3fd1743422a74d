/*
 * Lets the buyer complete an order or ask for a refund, and ends overdue orders on a timer. Both
 * requests pass checkingOrderOf before moveOrder changes the step. Completion by the buyer and by
 * the deadline share complete, which also records the sale. Two further routes only read: one
 * returns an order's progress and invoice, the other the checklist or the refund reasons.
 */
import {
  completeTransactionApi,
  getCheckingConditionsApi,
  getOrderInfoApi,
  requestRefundApi,
} from '@/services/orders/orderApis';

import type { Backend, Routes } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { postMessage } from '../chat/messages';
import { pictureUrl } from '../pictures/links';
import { recordSale } from '../sales/sales';

import { moveOrder, orderOf, STEP_NAMES } from './orders';
import type { Order } from './records';

/**
 * An overdue order can stay open for about this long after its endDate.
 */
const DEADLINE_CHECK_MS = 5000;

const CHECKLIST = [
  'Mặt hàng đúng với mô tả và hình ảnh',
  'Mặt hàng còn nguyên vẹn, dùng tốt',
  'Tôi đã nhận đủ phụ kiện',
];
const REFUND_REASONS = [
  'Mặt hàng không đúng mô tả',
  'Mặt hàng bị hư hỏng',
  'Thiếu phụ kiện đi kèm',
  'Nghi ngờ hàng giả, hàng nhái',
];

/** Refuses everybody but the buyer of an order that waits for his verdict. */
function checkingOrderOf(db: Db, orderId: unknown, me: Person): Order {
  const order = orderOf(db, orderId, me);
  // The seller belongs to the order too, and must not be able to confirm or refund it in the
  // buyer's place.
  if (order.buyerId !== me.id) {
    throw new Refusal(403, 'Bạn không phải người mua của đơn hàng này');
  }
  if (order.steps.CHECKING.status !== 'DOING') {
    throw new Refusal(200, 'Đơn hàng này không còn chờ bạn xác nhận', 409);
  }
  return order;
}

/** The order's card has no wording for a refund under review, and would read like a completion. */
function announceRefundRequest(backend: Backend, { conversationId, buyerId, refundReason }: Order): void {
  const conversation = backend.db.conversations.find(({ id }) => id === conversationId)!;
  const text = `Tôi đã yêu cầu hoàn tiền qua Morvani. Lý do: ${refundReason}`;
  postMessage(backend, conversation, { messageType: 'TEXT', senderId: buyerId, text });
}

function complete(backend: Backend, order: Order, senderId?: number): void {
  const { db } = backend;
  moveOrder(backend, order, 'CHECKING', { status: 'DONE', result: 'SUCCESS' }, senderId);
  const item = db.items.find(({ id }) => id === order.itemId)!;
  const conversation = db.conversations.find(({ id }) => id === order.conversationId)!;
  recordSale(backend, item, conversation, { isOrdered: true });
}

/** An unpaid order is cancelled at its deadline, and an unconfirmed one completed. */
export function endOverdueOrders(backend: Backend): void {
  for (const order of backend.db.orders) {
    // Only the current step's deadline counts, and an order whose current step has none is
    // skipped.
    const { endDate } = order.steps[order.step];
    if (endDate && endDate <= new Date()) {
      if (order.step === 'PURCHASE') {
        moveOrder(backend, order, 'PURCHASE', { status: 'DONE', result: 'CANCEL' });
      } else {
        // Nobody confirmed this order, so no sender is passed on.
        complete(backend, order);
      }
    }
  }
}

export const stepRoutes: Routes = (app, backend) => {
  const { db } = backend;

  // The unref call keeps the timer from holding the process open, and the hook below stops it when
  // the backend closes.
  const timer = setInterval(() => endOverdueOrders(backend), DEADLINE_CHECK_MS).unref();
  app.addHook('onClose', async () => clearInterval(timer));

  route(app, getOrderInfoApi, ({ query, me }) => {
    const { id, itemId, buyerId, sellerId, price, paidWith, step, steps } = orderOf(db, query.orderId, me);
    const item = db.items.find(each => each.id === itemId);
    return ok({
      id,
      progressStep: step,
      progress: STEP_NAMES.map(name => {
        // The dates are taken out to be sent as ISO strings. The entries don't carry their step's
        // name, so a client can only tell them apart by their position in STEP_NAMES.
        const { updateAt, endDate, ...state } = steps[name];
        return { ...state, updateAt: updateAt?.toISOString(), endDate: endDate?.toISOString() };
      }),
      invoice: {
        buyerId,
        sellerId,
        price,
        productName: item?.name,
        productThumb: pictureUrl(backend, item?.pictures[0]?.imageName),
        paymentMethodType: paidWith,
      },
    });
  });

  // Only the exact text 'true' selects the checklist; a missing or different value gives the
  // refund reasons. An id is the position plus 1, so reordering a list changes what its ids mean.
  route(app, getCheckingConditionsApi, ({ query }) =>
    ok((query.isGoodDeal === 'true' ? CHECKLIST : REFUND_REASONS).map((title, index) => ({ id: index + 1, title }))),
  );

  route(app, completeTransactionApi, ({ body, me }) => {
    complete(backend, checkingOrderOf(db, body.orderId, me), me.id);
    return ok();
  });

  route(app, requestRefundApi, ({ body: { orderId, reason }, me }) => {
    const order = checkingOrderOf(db, orderId, me);
    if (order.paidWith !== 'PAY_ALL') {
      throw new Refusal(200, 'Chỉ đơn hàng đã thanh toán toàn bộ mới được hoàn tiền', 400);
    }
    if (typeof reason !== 'string' || !reason.trim()) {
      throw new Refusal(200, 'Vui lòng chọn lý do hoàn tiền', 400);
    }
    // Must be set before announceRefundRequest, which reads the reason from the order.
    order.refundReason = reason;
    // The step waits for the operator, without a deadline and without a result.
    const note = `Morvani đang xem xét yêu cầu hoàn tiền. Lý do: ${reason}`;
    moveOrder(backend, order, 'CHECKING', { status: 'TODO', note }, me.id);
    announceRefundRequest(backend, order);
    return ok();
  });
};
