import { formatMoneyVND } from '@/utils/formatting';

import type { Backend, Routes } from '../../core/backend';
import { operatorTasks } from '../../desk/operatorTasks';

import { awaitsPayment, markPaid, moveOrder, resultOf } from './orders';
import type { Order } from './records';
import { amountDue } from './sums';

/** What the operator or the carrier can do with the order now, by the button's label. */
function actionsOf(backend: Backend, order: Order): Record<string, () => void> {
  const { id, price, step, steps, refundReason } = order;
  if (awaitsPayment(order)) {
    const transfers = backend.db.transfers.filter(({ orderId }) => orderId === id);
    return Object.fromEntries(
      transfers.map(({ id: reference, type }) => [
        `Transfer ${reference} of ${formatMoneyVND(amountDue(price, type))} has arrived`,
        () => markPaid(backend, order, type),
      ]),
    );
  }
  if (resultOf(order) !== 'NONE') {
    return {};
  }
  if (step === 'DELIVERY') {
    return {
      ...(steps.DELIVERY.status === 'TODO'
        ? { 'The carrier has the parcel': () => moveOrder(backend, order, 'DELIVERY', { status: 'DOING' }) }
        : { 'The parcel is delivered': () => moveOrder(backend, order, 'CHECKING', { status: 'DOING' }) }),
      // Otherwise a buyer whose seller never sends the item would wait for ever.
      'The delivery has failed': () => moveOrder(backend, order, 'DELIVERY', { status: 'DONE', result: 'FAILURE' }),
    };
  }
  const note = `Morvani đã hoàn ${formatMoneyVND(amountDue(price, 'PAY_ALL'))} cho người mua. Lý do: ${refundReason}`;
  return refundReason
    ? { 'Grant the refund': () => moveOrder(backend, order, 'CHECKING', { status: 'DONE', result: 'REFUND', note }) }
    : {};
}

/** The desk page's buttons for the steps that neither the buyer nor the seller can take. */
export const operatorRoutes: Routes = (app, backend) => {
  const { db } = backend;
  operatorTasks(app, '/desk/orders', () =>
    db.orders
      .map(order => ({
        id: order.id,
        about: `Order ${order.id} · ${db.people.find(({ id }) => id === order.buyerId)?.fullname}`,
        text: db.items.find(({ id }) => id === order.itemId)?.name,
        actions: actionsOf(backend, order),
      }))
      .reverse(),
  );
};
