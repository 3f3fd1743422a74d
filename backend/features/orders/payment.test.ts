/*
 * Follows an order from payment to its end against a backend started afresh for each test:
 * checkout links, two buyers competing, the buyer's verdict, overdue steps, ratings and a failed
 * delivery. Links are requested through `callBackend` and then used with `fetch`, as a browser
 * would use them. `order` is the stored object, so a test can put it into a state directly and
 * read from it what a request has done. `setStep` jumps to a later step without posting a chat
 * card.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

import { awaitsPayment, markPaid, resultOf, setStep } from './orders';
import type { Order } from './records';
import { endOverdueOrders } from './stepRoutes';

/**
 * Must be on neither side of `order`, or the 404 below would not come.
 */
const STRANGER = 20;
let backend: Backend;
let order: Order;

beforeEach(async () => {
  backend = await startBackend();
  order = backend.db.orders.find(awaitsPayment)!;
});
afterEach(() => backend.close());

const call = (personId: number, request: string, body?: object) =>
  callBackend(backend, request, { token: backend.signIn(backend.db.people[personId - 1]!), body });
/**
 * The type is a plain string so that a test can send one that doesn't exist, such as "FREE".
 */
const askForLink = (personId: number, paymentMethodType = 'PAY_ALL') =>
  call(personId, 'POST /private/payment/getPurchaseUrl', { orderId: order.id, paymentMethodType });
/** Resolves with the path of the page at which the step ends. */
const submit = async ({ data }: { data: { url: string } }, step: string) =>
  new URL((await fetch(`${data.url}/${step}`, { method: 'POST' })).url).pathname;

test('only the buyer can pay, and only once', async () => {
  expect(await askForLink(order.sellerId)).toMatchObject({ status: 403 });
  expect(await askForLink(STRANGER)).toMatchObject({ status: 404 });
  expect(await askForLink(order.buyerId, 'FREE')).toMatchObject({ status: 400 });
  // All three links are made while the order is unpaid, since none is given out afterwards.
  // `Promise.all` keeps the order of the types, so `first` is the deposit.
  const [declined, first, second] = await Promise.all(
    ['PAY_ALL', 'DEPOSIT', 'PAY_ALL'].map(type => askForLink(order.buyerId, type)),
  );

  expect(await submit(declined, 'decline')).toBe('/payment/failure');
  // A declined link stays declined: paying with it later fails too and leaves the order unpaid.
  expect(await submit(declined, 'pay')).toBe('/payment/failure');
  expect(order.paidWith).toBeUndefined();

  expect(await submit(first, 'pay')).toBe('/payment/success');
  // Using the paid link again leads to the success page, while another link for the same order
  // fails.
  expect(await submit(first, 'pay')).toBe('/payment/success');
  expect(await submit(second, 'pay')).toBe('/payment/failure');
  // The deposit still stands, so the later PAY_ALL attempt has changed nothing.
  expect(order).toMatchObject({ paidWith: 'DEPOSIT', step: 'DELIVERY' });
  expect(await askForLink(order.buyerId)).toMatchObject({ status: 409 });
});

test('of two people on the buy-now page, only the first pays', async () => {
  // Gives the auction a buy-now price, without which `buyNowTermsOf` refuses.
  const auction = Object.assign(backend.db.auctions[1]!, { buynowPrice: 90_000_000 });
  const body = { productId: auction.itemId, paymentMethodType: 'PAY_ALL' };
  // Both people get a link before either pays, so asking for one doesn't hold the item.
  const [first, second] = await Promise.all(
    [1, 2].map(personId => call(personId, 'POST /private/payment/getBuyNowPurchaseUrl', body)),
  );
  // Person 2 asked second but pays first, which shows that the payment decides and not the
  // request.
  expect(await submit(second, 'pay')).toBe('/payment/success');
  expect(await submit(first, 'pay')).toBe('/payment/failure');
  // The failed payment leaves no order behind for person 1.
  expect(backend.db.orders.filter(({ itemId }) => itemId === auction.itemId)).toMatchObject([{ buyerId: 2 }]);
});

test('the buyer gives one verdict after delivery, and a deposit is not refunded', async () => {
  // Both verdicts get the same body, so one helper serves the two paths.
  const send = async (personId: number, path: string) =>
    (await call(personId, `POST /private/payment/${path}`, { orderId: order.id, reason: 'Hỏng' })).responseCode;
  // The order still waits for its payment, so it is too early for a verdict.
  expect(await send(order.buyerId, 'confirmGoodDeal')).toBe(409);

  // Sets the payment by hand and jumps past the delivery.
  order.paidWith = 'DEPOSIT';
  setStep(backend.db, order, 'CHECKING', { status: 'DOING' });
  expect(await send(order.sellerId, 'confirmGoodDeal')).toBe(403);
  expect(await send(order.buyerId, 'requestRefund')).toBe(400);

  // Only the way of paying changes, so this alone turns the 400 into a 200.
  order.paidWith = 'PAY_ALL';
  expect(await send(order.buyerId, 'requestRefund')).toBe(200);
  expect(await send(order.buyerId, 'confirmGoodDeal')).toBe(409);
  // Asking for a refund doesn't end the order. It stays open until the operator grants the refund
  // at the desk.
  expect(resultOf(order)).toBe('NONE');
});

test.each([
  ['PURCHASE', 'CANCEL'],
  ['CHECKING', 'SUCCESS'],
] as const)('an order that overstays %s ends with %s', (step, result) => {
  // The step starts at time zero, so its limit of one day for PURCHASE or three for CHECKING
  // passed long ago.
  setStep(backend.db, order, step, { status: 'DOING' }, new Date(0));
  endOverdueOrders(backend);
  // An unpaid order is cancelled, while a buyer who says nothing after delivery is taken to be
  // content.
  expect(resultOf(order)).toBe(result);
});

test('a completed order lets both sides rate each other, and its buyer cannot deny it', async () => {
  const { buyerId, sellerId, conversationId } = order;
  const unrated = async () =>
    (await call(buyerId, 'GET /private/rating/unrated-product-sold-to-buyer?limit=1&&offset=0')).dataArray;
  markPaid(backend, order, 'PAY_ALL');
  setStep(backend.db, order, 'CHECKING', { status: 'DOING' });
  // During CHECKING there is nothing to rate yet; the buyer's confirmation makes the difference.
  expect(await unrated()).toEqual([]);
  await call(buyerId, 'POST /private/payment/confirmGoodDeal', { orderId: order.id });
  expect(await unrated()).toEqual([{ conversationId, sellerUserId: sellerId }]);
  // Reads the newest notification, so the buyer's must be the last one added.
  expect(backend.db.notifications.at(-1)).toMatchObject({
    personId: buyerId,
    typeName: 'PRODUCT_SOLD_TO_YOU',
    title: expect.stringMatching(/^\*\*Đánh giá người bán/),
  });
  // The buyer of a completed order can't claim to be somebody else.
  expect(await call(buyerId, 'POST /private/chat/im-not-a-buyer', { conversationId })).toMatchObject({ status: 409 });
  const rating = { conversationId, rating: 5, badges: [], message: '' };
  expect(await call(buyerId, 'POST /private/rating', { ...rating, toUserId: sellerId })).toMatchObject({ status: 200 });
  expect(await call(sellerId, 'POST /private/rating', { ...rating, toUserId: buyerId })).toMatchObject({ status: 200 });
});

test('the operator can end a paid order whose item never arrives', async () => {
  markPaid(backend, order, 'PAY_ALL');
  // The action is the button's label, so this text must equal the key in `actionsOf`. That button
  // is there even before the carrier has the parcel.
  await call(order.sellerId, `POST /desk/orders/${order.id}`, { action: 'The delivery has failed' });
  expect(resultOf(order)).toBe('FAILURE');
  // A failure puts the item back on sale.
  expect(backend.db.items.find(({ id }) => id === order.itemId)?.statusId).toBe(PRODUCT_STATUS.DANG_BAN);
});
