/*
 * Tests invoices against a backend started afresh for each test: who can read or change one, which
 * sums it shows, and how the item's status and the chat card keep up with the order. Requests go
 * through `callBackend`, while payments and later steps are made directly with `markPaid`,
 * `moveOrder` and `buyNow`. The shared `order` is the stored object itself, so both ways act on
 * the same state.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { deleteASellingProductApi } from '@/services/product/productApis';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import { buyNow } from '../bidding/ending';

import { awaitsPayment, markPaid, moveOrder } from './orders';
import type { Order } from './records';

let backend: Backend;
let order: Order;

beforeEach(async () => {
  backend = await startBackend();
  // `Object.assign` changes the stored order in place, so the backend computes with this price. It
  // isn't round, so the sums below also test the rounding.
  order = Object.assign(backend.db.orders.find(awaitsPayment)!, { price: 1_234_567 });
});
afterEach(() => backend.close());

/**
 * Relies on the sample people being stored in the order of their ids, starting at 1.
 */
const call = (personId: number, request: string, body?: object) =>
  callBackend(backend, request, { token: backend.signIn(backend.db.people[personId - 1]!), body });
const invoiceFor = (personId: number) => call(personId, `GET /private/payment/getOrderInvoice?orderId=${order.id}`);
const submit = (personId: number, buyerAddress: string) => {
  const receipt = { buyerName: 'Hà', buyerAddress, buyerPhone: '+84900000001' };
  return call(personId, 'POST /private/payment/submitInvoice', {
    ...receipt,
    invoiceId: order.id,
    productId: order.itemId,
  });
};

test('only the two sides read an invoice, and only its buyer changes it, until it is paid', async () => {
  // Person 9 is on neither side, so `orderOf` doesn't find the order for them. The seller does
  // find it and fails the buyer check instead, hence 403.
  expect(await invoiceFor(9)).toMatchObject({ status: 404 });
  expect(await submit(order.sellerId, '1 Lê Lợi')).toMatchObject({ status: 403 });
  // A blank address is trimmed to nothing and refused.
  expect(await submit(order.buyerId, ' ')).toMatchObject({ status: 400 });
  await submit(order.buyerId, '2 Pasteur');
  markPaid(backend, order, 'PAY_ALL');
  // The refused address must not be stored: the invoice below still shows "2 Pasteur".
  expect(await submit(order.buyerId, '3 Hàm Nghi')).toMatchObject({ status: 409 });
  // The deposit and the rest make up the first total: 64,063 + 1,217,195 = 1,281,258. The second
  // total is 12,345 lower, which is the cut in the guarantee fee, 24,691 - 12,346.
  expect(await invoiceFor(order.sellerId)).toMatchObject({
    data: {
      buyerAddress: '2 Pasteur',
      paymentMethods: [
        { totalAmount: 1_281_258, depositAmount: 64_063, codAmount: 1_217_195 },
        { totalAmount: 1_268_913, guaranteeFee: { price: 12_346, originalPrice: 24_691 } },
      ],
    },
  });
});

test("the auction's receipt form can't redirect a parcel that is paid for", async () => {
  const auction = Object.assign(backend.db.auctions[1]!, { buynowPrice: 90_000_000 });
  const receipt = { productId: auction.itemId, buyerName: 'Hà', buyerPhone: '+84900000001' };
  const send = (buyerAddress: string) => call(1, 'POST /private/bidding/submitInvoice', { ...receipt, buyerAddress });
  // There is no order yet, so this is judged as a bidder's receipt.
  expect(await send('2 Pasteur')).toMatchObject({ responseCode: 200 });
  buyNow(backend, auction, 1, 'PAY_ALL');
  // The purchase has made a paid order, so the same form now meets `payableOrderOf`, which answers
  // 409.
  expect(await send('3 Hàm Nghi')).toMatchObject({ status: 409 });
});

test("the invoice's stamp, the item's status and the one card follow the order", async () => {
  const { db } = backend;
  const state = async () => [
    (await invoiceFor(order.buyerId)).data.payByMethod?.status,
    db.items.find(({ id }) => id === order.itemId)!.statusId,
  ];
  // The item is off sale before any money arrives, because opening an order does that.
  expect(await state()).toEqual([undefined, PRODUCT_STATUS.DA_BAN]);
  markPaid(backend, order, 'DEPOSIT');
  expect(await state()).toEqual(['DEPOSITED', PRODUCT_STATUS.DA_BAN]);
  // Moving to CHECKING marks the delivery as successful, which turns the deposit into a finished
  // payment.
  moveOrder(backend, order, 'CHECKING', { status: 'DOING' });
  expect(await state()).toEqual(['FINISHED', PRODUCT_STATUS.DA_BAN]);
  // A refund removes the stamp and puts the item back on sale.
  moveOrder(backend, order, 'CHECKING', { status: 'DONE', result: 'REFUND' });
  expect(await state()).toEqual([undefined, PRODUCT_STATUS.DANG_BAN]);
  // The array must match in length too, so three changes of the order leave one card, showing the
  // latest state.
  expect(
    db.messages.filter(each => each.conversationId === order.conversationId && each.messageType === 'ORDER'),
  ).toMatchObject([{ detail: { progressStep: { name: 'CHECKING', result: 'REFUND' } } }]);
});

test('an item cannot be deleted while its order runs', async () => {
  const remove = () =>
    call(order.sellerId, `${deleteASellingProductApi.method} ${deleteASellingProductApi.path}`, {
      productId: order.itemId,
    });
  expect(await remove()).toMatchObject({ status: 409 });
  // Cancelling ends the order, and the item can then be deleted.
  moveOrder(backend, order, 'PURCHASE', { status: 'DONE', result: 'CANCEL' });
  expect(await remove()).toMatchObject({ status: 200 });
});
