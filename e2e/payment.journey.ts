/*
 * Follows sales from payment through delivery to completion or refund, with the buyer's phone, the
 * seller's phone and the operator's desk open side by side. Each journey pays in its own way, then
 * shares the delivery and verdict helpers. The order of calls matters: the desk moves the parcel
 * along only after payment, and the buyer gives a verdict only after delivery. Network cuts are
 * aimed at the buyer's phone number, so the seller and the desk stay connected.
 */
import type { Browser, Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import type { Person } from '../backend/core/db';
import type { Order } from '../backend/features/orders/records';

import { chatAddress } from './conversation';
import { addAuction, addWonAuction } from './order';
import {
  ADDRESS,
  BUYERS_PHONE,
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
import { button, callsTo, expect, signInPhone, test } from './phone';

/**
 * Signs in before navigating, because the session is seeded by a script that runs as the page
 * loads. The button it waits for shows that the order's chat is ready.
 */
async function openChat(page: Page, backend: Backend, person: Person, order: Order, phone?: number) {
  await signInPhone(page, backend, { person });
  await page.goto(chatAddress({ id: order.conversationId }, phone));
  await expect(button(page, 'Xem chi tiết giao dịch')).toBeVisible({ timeout: 20_000 });
  return page;
}

/** The desk page, without an app in its frame. */
async function openDesk(browser: Browser, backend: Backend, { id }: Order) {
  const desk = await browser.newPage({ viewport: { width: 1280, height: 800 } });
  await desk.route('**/phone/**', route => route.abort());
  await desk.goto(backend.url);
  // The returned function stays bound to one order. The text ends in " ·" so that order 1 doesn't
  // also match order 12.
  return (action: string | RegExp) =>
    button(desk.getByRole('listitem').filter({ hasText: `Order ${id} ·` }), action).click();
}

/** Sends the buyer's verdict, first without a network. */
async function sendVerdict(page: Page, backend: Backend, open: string, role: 'checkbox' | 'radio', confirm: string) {
  await button(page, open).click();
  // `all()` takes whatever rows exist at that moment without waiting, so the first row has to be
  // visible beforehand.
  await expect(page.getByRole(role).first()).toBeVisible();
  // Clicking every row ticks all checkboxes, but among radio buttons only the last one stays
  // chosen. That is why a refund is later shown with one reason.
  for (const row of await page.getByRole(role).all()) {
    await row.click();
  }
  await offline(page, backend, async () => {
    await button(page, confirm).click();
    await expect(text(page, NO_INTERNET)).toBeVisible();
  });
  // The rows aren't clicked again, so the choices have to survive the failed attempt.
  await button(page, open).click();
  // The double click tries to send the verdict twice; the callers then count the requests and
  // accept only one.
  await button(page, confirm).dblclick();
}

async function complete(page: Page, backend: Backend, sellers: Page) {
  await sendVerdict(page, backend, 'Hoàn tất giao dịch', 'checkbox', 'Xác nhận hoàn tất');
  await expect(text(page, 'Giao dịch hoàn tất')).toBeVisible();
  await expect(text(sellers, 'Giao dịch hoàn tất')).toBeVisible();
  // Neither the attempt without a network nor the second press may show up as a request.
  expect(callsTo(backend, '/private/payment/confirmGoodDeal')).toHaveLength(1);
}

type Operator = Awaited<ReturnType<typeof openDesk>>;

async function refund(page: Page, backend: Backend, sellers: Page, operate: Operator) {
  await sendVerdict(page, backend, 'Tôi muốn hoàn tiền', 'radio', 'Xác nhận hoàn tiền');
  await expect(text(page, /đang xem xét yêu cầu hoàn tiền. Lý do: Nghi ngờ hàng giả/)).toBeVisible();
  // While a refund is under consideration the buyer must not be able to complete the order as
  // well.
  await expect(button(page, 'Hoàn tất giao dịch')).toBeHidden();
  await expect(text(sellers, /^Tôi đã yêu cầu hoàn tiền/)).toBeVisible();
  await operate('Grant the refund');
  await expect(text(sellers, 'Giao dịch thất bại')).toBeVisible();
  await button(sellers, 'Chi tiết').click();
  // The refund covers the whole 2,042,000đ that was paid, not just the price of 2,000,000đ.
  await expect(text(sellers, /Morvani đã hoàn 2,042,000đ cho người mua/)).toBeVisible();
  expect(callsTo(backend, '/private/payment/requestRefund')).toHaveLength(1);
}

/**
 * Waits for the seller's message after each step, so the desk never presses an action before the
 * order has reached the state that offers it.
 */
async function deliver(sellers: Page, operate: Operator) {
  await expect(text(sellers, 'Bạn hãy gửi hàng đến shipper!')).toBeVisible();
  await operate('The carrier has the parcel');
  await expect(text(sellers, 'Mặt hàng đang được giao')).toBeVisible();
  await operate('The parcel is delivered');
  await expect(text(sellers, 'Chờ người mua hoàn tất giao dịch')).toBeVisible();
}

test.setTimeout(120_000);
// The browser is shared by a worker's tests, so the contexts opened here for the seller and the
// desk would outlive the test. Playwright closes the test's own context itself.
test.afterEach(({ browser, context }) => Promise.all(browser.contexts().map(each => each !== context && each.close())));

test('a winner pays the deposit on the payment page and completes the order', async ({ page, browser, backend }) => {
  const { buyer, seller, order } = addWonAuction(backend);
  // The three windows start in parallel to save time. The third result is dropped because it is
  // the `page` the test already has.
  const [sellers, operate] = await Promise.all([
    openChat(await browser.newPage(), backend, seller, order),
    openDesk(browser, backend, order),
    openChat(page, backend, buyer, order, BUYERS_PHONE),
  ]);
  await offline(page, backend, async () => {
    await button(page, 'Xem chi tiết giao dịch').click();
    await expect(text(page, 'Mất kết nối!')).toBeVisible();
  });
  await button(page, 'Tải lại').click();
  await button(page, 'Thanh toán ngay').click();
  await fillReceipt(page, backend, /^Đặt cọc/);
  await saveReceipt(page, backend);

  await offline(page, backend, async () => {
    await chooseChannel(page, /PayME/);
    await expect(text(page, NO_INTERNET)).toBeVisible();
    // The failed attempt has to close the list of channels, since chooseChannel starts again from
    // the button beneath it.
    await expect(button(page, 'Xác nhận')).toBeHidden();
  });
  await chooseChannel(page, /PayME/);
  await expect(button(provider(page), 'Trả 103,100đ')).toBeVisible();
  // Leaves the provider's page without paying, so this checkout never gets an outcome.
  await button(page, 'Quay lại').click();
  await chooseChannel(page, /PayME/);
  await button(provider(page), 'Thử thẻ bị từ chối').click();
  await expect(text(page, 'Thanh toán thất bại. Vui lòng thử lại.')).toBeVisible();
  await chooseChannel(page, /PayME/);
  await pay(page, backend, '103,100đ');
  await expect(text(page, /Thanh toán thành công\s+5% đơn hàng/)).toBeVisible();
  // One entry per visit to the provider: left without paying, declined, paid. The attempt without
  // a network created none.
  expect(backend.db.checkouts.map(({ outcome }) => outcome)).toEqual([undefined, 'failure', 'success']);

  await deliver(sellers, operate);
  await button(page, 'Biên nhận').click();
  await expect(text(page, ADDRESS)).toBeVisible();
  await button(page, 'Quay lại').click();
  await complete(page, backend, sellers);
});

test('a winner pays in full by transfer and gets a refund', async ({ page, browser, context, backend }) => {
  // The app needs to write to the clipboard, and the test needs to read it back.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const { buyer, seller, order } = addWonAuction(backend);
  const [sellers, operate] = await Promise.all([
    openChat(await browser.newPage(), backend, seller, order),
    openDesk(browser, backend, order),
    openChat(page, backend, buyer, order, BUYERS_PHONE),
  ]);
  await button(page, 'Thanh toán ngay').click();
  await fillReceipt(page, backend, /^Thanh toán toàn bộ/);
  await saveReceipt(page, backend);
  // Unlike the other channel, a transfer opens its own screen even without a network, and the
  // failure shows there with a button to reload.
  await offline(page, backend, async () => {
    await chooseChannel(page, /Chuyển khoản/);
    await expect(text(page, 'Mất kết nối!')).toBeVisible();
  });
  await button(page, 'Tải lại').click();
  await expect(text(page, '2,042,000đ')).toBeVisible();
  await expect(text(page, /CONG TY MORVANI/)).toBeVisible();
  for (const [name, value] of [
    ['Sao chép số tài khoản', '000123456789'],
    ['Sao chép nội dung chuyển khoản', 'MORVANI 100001'],
  ] as const) {
    await button(page, name).click();
    // Copying finishes some time after the click, so the clipboard is polled.
    await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(value);
  }
  await button(page, 'Đóng').click();
  await button(page, 'Quay lại').click();
  await expect(text(page, 'Thông tin người mua')).toBeVisible();
  await button(page, 'Quay lại').click();
  // Looking at the transfer details pays nothing, so the order still asks for payment until the
  // desk reports the money.
  await expect(button(page, 'Thanh toán ngay')).toBeVisible();

  await operate('Transfer 100001 of 2,042,000đ has arrived');
  await deliver(sellers, operate);
  await button(page, 'Xem chi tiết giao dịch').click();
  await refund(page, backend, sellers, operate);
});

for (const ending of ['completion', 'refund']) {
  test(`a buy-now purchase is paid once and ends in a ${ending}`, async ({ page, browser, backend }) => {
    const { buyer, seller, item } = addAuction(backend);
    await openBuyNowItem(page, backend, buyer, item);
    await button(page, /^Mua ngay giá/).click();
    await fillReceipt(page, backend, /^Thanh toán toàn bộ/);
    await saveReceipt(page, backend);
    await button(page, 'Thanh toán').click();

    // The money is taken, but the answer never arrives: only the order's message tells.
    await page.route('**/checkout/*/pay', route => route.fetch({ maxRedirects: 0 }).then(() => route.abort()));
    // The route above forwards the payment to the backend, which records it, but doesn't follow
    // the redirect that answers it. Aborting afterwards makes the page see a failed request.
    await button(provider(page), 'Trả 2,042,000đ').click();
    await button(page, 'Liên hệ').click();
    const orders = backend.db.orders.filter(({ itemId }) => itemId === item.id);
    // Matching a list of one also proves that the purchase created a single order.
    expect(orders).toMatchObject([{ paidWith: 'PAY_ALL' }]);

    // The seller's chat can't be opened earlier, because the order and its conversation exist only
    // after the purchase.
    const sellers = await openChat(await browser.newPage(), backend, seller, orders[0]!);
    const operate = await openDesk(browser, backend, orders[0]!);
    await deliver(sellers, operate);
    await button(page, 'Xem chi tiết giao dịch').click();
    // `complete` takes no operator and ignores the extra argument, so both endings can share one
    // call.
    await (ending === 'refund' ? refund : complete)(page, backend, sellers, operate);
  });
}
