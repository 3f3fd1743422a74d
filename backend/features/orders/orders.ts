import type { OrderMessageDetail } from '@/models/chat/cardDetails';
import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import type { OrderStepName, PaymentMethodType } from '@/models/OrderStep';
import { PRODUCT_STATUS, type ProductStatus } from '@/models/ProductStatus';

import type { Backend } from '../../core/backend';
import { type Db, nextId, type Person } from '../../core/db';
import { Refusal } from '../../core/responses';
import { type Draft, type MessageNotice, postMessage } from '../chat/messages';
import { type Conversation, MARKETPLACE_ID } from '../chat/records';

import type { Order, OrderStep } from './records';

const DAY_MS = 24 * 3600_000;
const TIME_LIMITS_MS: Partial<Record<OrderStepName, number>> = { PURCHASE: DAY_MS, CHECKING: 3 * DAY_MS };

export const STEP_NAMES: OrderStepName[] = ['PURCHASE', 'DELIVERY', 'CHECKING'];

export type StepChange = Pick<OrderStep, 'status'> & Partial<Pick<OrderStep, 'result' | 'note'>>;

/** A conversation's latest order. */
export const orderIn = ({ orders }: Db, conversation?: Conversation) =>
  orders.findLast(({ conversationId }) => conversationId === conversation?.id);

/** Refuses everybody but the order's buyer and seller. */
export function orderOf({ orders }: Db, orderId: unknown, me: Person): Order {
  const order = orders.find(
    ({ id, buyerId, sellerId }) => id === Number(orderId) && [buyerId, sellerId].includes(me.id),
  );
  if (!order) {
    throw new Refusal(404, 'Không tìm thấy đơn hàng');
  }
  return order;
}

/** "NONE" until the order has ended. */
export const resultOf = ({ step, steps }: Order) => steps[step].result;

export const awaitsPayment = (order: Order) => order.step === 'PURCHASE' && resultOf(order) === 'NONE';

/** Refuses everybody but the buyer of an order that is still to be paid. */
export function payableOrderOf(db: Db, orderId: unknown, me: Person): Order {
  const order = orderOf(db, orderId, me);
  if (order.buyerId !== me.id) {
    throw new Refusal(403, 'Bạn không phải người mua của đơn hàng này');
  }
  if (!awaitsPayment(order)) {
    throw new Refusal(409, order.paidWith ? 'Đơn hàng này đã được thanh toán' : 'Đơn hàng này đã bị huỷ');
  }
  return order;
}

function setItemStatus({ items }: Db, { itemId }: Order, statusId: ProductStatus): void {
  const item = items.find(({ id }) => id === itemId);
  if (item) {
    item.statusId = statusId;
  }
}

/** Opens an order that waits for its payment, and takes the item off sale. Tells nobody: see `postOrderCard`. */
export function openOrder(db: Db, conversation: Conversation, price: number, now = new Date()): Order {
  const { id: conversationId, itemId, buyerId, sellerId } = conversation;
  const todo: OrderStep = { status: 'TODO', result: 'NONE' };
  const steps = { PURCHASE: todo, DELIVERY: todo, CHECKING: todo };
  const order: Order = {
    id: nextId(db.orders),
    conversationId,
    itemId,
    buyerId,
    sellerId,
    price,
    step: 'PURCHASE',
    steps,
  };
  db.orders.push(order);
  setItemStatus(db, order, PRODUCT_STATUS.DA_BAN);
  setStep(db, order, 'PURCHASE', { status: 'DOING' }, now);
  return order;
}

/** Like `moveOrder`, without telling anybody, as sample data does. */
export function setStep(db: Db, order: Order, name: OrderStepName, change: StepChange, now = new Date()): void {
  const { status, result = 'NONE', note } = change;
  for (const earlier of STEP_NAMES.slice(STEP_NAMES.indexOf(order.step), STEP_NAMES.indexOf(name))) {
    order.steps[earlier] = { status: 'DONE', result: 'SUCCESS', updateAt: now };
  }
  const limitMs = status === 'DOING' ? TIME_LIMITS_MS[name] : undefined;
  order.step = name;
  order.steps[name] = { status, result, note, updateAt: now, endDate: limitMs ? new Date(+now + limitMs) : undefined };
  if (result !== 'NONE' && result !== 'SUCCESS') {
    setItemStatus(db, order, PRODUCT_STATUS.DANG_BAN);
  }
}

/** An order has one card, so that no outdated one still asks for payment. */
export function orderCard(order: Order, senderId: number): Draft & { detail: OrderMessageDetail } {
  const { id, cardId, buyerId, sellerId, step: name } = order;
  const { status, result, endDate, updateAt } = order.steps[name];
  const progressStep = { name, status, result, endDate: (endDate ?? updateAt)?.toISOString() };
  return {
    id: cardId,
    messageType: 'ORDER',
    senderId,
    summary: `Đơn hàng: ${statusTitleOf(order).toLowerCase()}`,
    detail: { id, invoice: { buyerId, sellerId }, progressStep },
  };
}

/** Shows the order's state in the chat and pushes it to both sides, except the one named as its sender. */
export function postOrderCard(backend: Backend, order: Order, senderId = MARKETPLACE_ID, notice?: MessageNotice): void {
  const conversation = backend.db.conversations.find(({ id }) => id === order.conversationId)!;
  order.cardId = postMessage(backend, conversation, orderCard(order, senderId), notice).id;
}

/** Moves an order to a step and tells both sides. The steps before it succeed; a failure puts the item back on sale. */
export function moveOrder(backend: Backend, order: Order, name: OrderStepName, change: StepChange, senderId?: number) {
  setStep(backend.db, order, name, change);
  postOrderCard(backend, order, senderId);
}

/** The money has arrived, so the seller is to send the item. */
export function markPaid(backend: Backend, order: Order, paidWith: PaymentMethodType): void {
  order.paidWith = paidWith;
  moveOrder(backend, order, 'DELIVERY', { status: 'TODO' });
}

const RESULT_TITLES = { SUCCESS: 'Hoàn tất', CANCEL: 'Đã huỷ', FAILURE: 'Thất bại', REFUND: 'Đã hoàn tiền' };

function statusTitleOf({ step, steps, refundReason }: Order): string {
  const { status, result } = steps[step];
  const delivery = status === 'TODO' ? 'Chờ giao hàng' : 'Đang giao hàng';
  const checking = refundReason ? 'Chờ hoàn tiền' : 'Chờ xác nhận';
  const running = { PURCHASE: 'Chờ thanh toán', DELIVERY: delivery, CHECKING: checking };
  return result === 'NONE' ? running[step] : RESULT_TITLES[result];
}

/** The order as a conversation's header shows it. */
export const orderSummary = (order: Order, viewer: Person): ChatHeaderInfo['orderInfo'] => ({
  id: order.id,
  result: resultOf(order),
  statusTitle: statusTitleOf(order),
  payNow: awaitsPayment(order) && viewer.id === order.buyerId,
});
