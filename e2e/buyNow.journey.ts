/*
 * Follows two purchases from the buyer's page to the payment provider and checks the orders and
 * calls that reach the backend. The first buys an item at its fixed price with a deposit, losing
 * the network on the way, while the seller's chat stays open in a second context. The second pays
 * in full for an offer already accepted, starting from the chat. Expected sums come from the
 * backend's own `amountDue`, so they follow its rules.
 */
import { formatMoneyNoVNDHaveSpace, formatMoneyVND } from '@/utils/formatting';

import { openConversation, roomOf } from '../backend/features/chat/conversations';
import { awaitsPayment } from '../backend/features/orders/orders';
import { amountDue } from '../backend/features/orders/sums';

import { chatAddress } from './conversation';
import { addAuction } from './order';
import {
  ADDRESS,
  chooseChannel,
  fillReceipt,
  NO_INTERNET,
  offline,
  openBuyNowItem,
  pay,
  provider,
  saveReceipt,
  text,
} from './payment';
import { button, callsTo, expect, pressUntil, signInPhone, test } from './phone';

const PRICE = 12_345_678;

test('buying now with the network lost at every step pays once, and the seller sees it', async ({
  page,
  backend,
  browser,
}) => {
  test.slow();
  const { buyer, seller, item } = addAuction(backend, PRICE);
  const conversation = openConversation(backend.db, item, buyer.id);
  // A function, so that each check reads the orders as they are at that moment.
  const orders = () => backend.db.orders.filter(({ itemId }) => itemId === item.id);
  const due = amountDue(PRICE, 'DEPOSIT');

  // A context of its own keeps the seller's session apart from the buyer's.
  const sellerPage = await (await browser.newContext()).newPage();
  await signInPhone(sellerPage, backend, { person: seller });
  await sellerPage.goto(chatAddress(conversation, 2));
  // The seller must be connected before the buyer acts: this page isn't reloaded, so the news of
  // the payment has to reach it while open.
  await expect.poll(() => backend.live.socketsIn(roomOf(conversation), seller.id).length).toBe(1);
  await openBuyNowItem(page, backend, buyer, item);

  await offline(page, backend, async () => {
    await button(page, /^Mua ngay giá/).click();
    await expect(text(page, 'Mất kết nối!')).toBeVisible();
  });
  await button(page, 'Tải lại').click();
  // The reloaded form can't be submitted until the receipt is filled in.
  await expect(button(page, 'Tiếp tục')).toBeDisabled();
  await fillReceipt(page, backend, /Đặt cọc 5%/);
  await expect(text(page, formatMoneyVND(due))).toBeVisible();
  await saveReceipt(page, backend);
  await expect(text(page, `đ ${formatMoneyNoVNDHaveSpace(due)}`)).toBeVisible();

  await offline(page, backend, () => pressUntil(button(page, 'Thanh toán'), text(page, NO_INTERNET)));
  // The failed payment must leave the saved address in place.
  await expect(text(page, ADDRESS)).toBeVisible();
  await pressUntil(button(page, 'Thanh toán'), button(provider(page), `Trả ${formatMoneyVND(due)}`));
  // Reaching the provider isn't paying: no order may exist until `pay` has gone through.
  expect(orders()).toEqual([]);
  await pay(page, backend, formatMoneyVND(due));

  await expect(text(page, 'Xác nhận thông tin')).toBeHidden();
  await expect(button(page, /^Mua ngay giá/)).toBeHidden();
  await expect(text(page, item.name)).toBeVisible();
  // The order keeps the full price, although only the deposit was paid.
  expect(orders()).toMatchObject([{ buyerId: buyer.id, price: PRICE, paidWith: 'DEPOSIT', step: 'DELIVERY' }]);
  // One invoice, in spite of the repeated attempts to pay.
  expect(callsTo(backend, '/private/bidding/submitInvoice')).toHaveLength(1);

  await expect(text(sellerPage, 'Bạn hãy gửi hàng đến shipper!')).toBeVisible();
  await button(sellerPage, 'Chi tiết').click();
  await button(sellerPage, 'Biên nhận').click();
  await expect(text(sellerPage, ADDRESS)).toBeVisible();
  await expect(sellerPage.getByLabel('Đã đặt cọc')).toBeVisible();
});

test('the buyer of an accepted offer corrects the address and pays from the chat', async ({ page, backend }) => {
  // Relies on the test data holding an order that awaits payment.
  const order = backend.db.orders.find(awaitsPayment)!;
  await signInPhone(page, backend, { person: backend.db.people.find(({ id }) => id === order.buyerId) });
  await page.goto(chatAddress({ id: order.conversationId }));
  await button(page, 'Thanh toán ngay').click();
  await page.getByLabel('Địa chỉ nhận hàng').fill(ADDRESS);
  await button(page, /^Hình thức thanh toán/).click();
  await page.getByRole('radio', { name: /Thanh toán toàn bộ/ }).click();
  // The double click must submit one invoice, as the count below checks.
  await button(page, 'Tiếp tục').dblclick();
  await expect(text(page, 'An tâm thanh toán')).toBeVisible();
  expect(callsTo(backend, '/private/payment/submitInvoice')).toHaveLength(1);

  await chooseChannel(page, /Ví PayME/);
  // The button names the whole sum, which shows that the choice to pay in full reached the
  // provider.
  await button(provider(page), `Trả ${formatMoneyVND(amountDue(order.price, 'PAY_ALL'))}`).click();

  await expect(text(page, 'Chờ giao hàng')).toBeVisible();
  await expect(button(page, 'Chi tiết')).toBeVisible();
  // Once paid, the chat must no longer offer payment.
  await expect(button(page, 'Thanh toán ngay')).toBeHidden();
});
