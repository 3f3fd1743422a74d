/*
 * These browser journeys change the backend while the page is not watching, or not fully: a
 * transfer arrives during checkout, the answer to a payment gets lost, or an offer is accepted
 * with the socket closed. Each test seeds the backend directly, drives the phone page as one
 * person and expects the screen to catch up. `openCheckout` brings both transfer tests to the same
 * point, and `markPaid` then plays the arriving transfer.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { callBackend } from '../backend/core/callBackend';
import { sampleReceipt } from '../backend/features/offers/samples';
import { markPaid } from '../backend/features/orders/orders';
import { slugOf } from '../backend/features/products/text';

import { addConversation, chatAddress } from './conversation';
import { addAuction, addWonAuction } from './order';
import { ADDRESS, chooseChannel, openBuyNowItem, provider, text } from './payment';
import { button, expect, launchAddress, signInPhone, test } from './phone';

/**
 * Chooses payment in full, which matches the 'PAY_ALL' that the tests later give to `markPaid`.
 * The order is returned because the page never hands it to the test.
 */
async function openCheckout(page: Page, backend: Backend) {
  const { buyer, item, order } = addWonAuction(backend);
  await signInPhone(page, backend, { person: buyer });
  await page.goto(launchAddress(`${backend.url}/products/${slugOf(item)}`));
  await button(page, 'Thanh toán').click({ timeout: 20_000 });
  await button(page, /^Hình thức thanh toán/).click();
  await page.getByRole('radio', { name: /^Thanh toán toàn bộ/ }).click();
  await button(page, 'Tiếp tục').click();
  return order;
}

test('a transfer that arrives while the payment page is open closes it', async ({ page, backend }) => {
  const order = await openCheckout(page, backend);
  await chooseChannel(page, /PayME/);
  await expect(button(provider(page), 'Trả 2,042,000đ')).toBeVisible();
  markPaid(backend, order, 'PAY_ALL');
  await expect(button(page, 'Liên hệ')).toBeVisible();
  // Still one checkout: closing the payment page must not have started another.
  expect(backend.db.checkouts).toHaveLength(1);
});

test('a transfer that arrives while its buyer looks on ends the checkout, and the item asks for no more', async ({
  page,
  backend,
}) => {
  const order = await openCheckout(page, backend);
  await chooseChannel(page, /Chuyển khoản/);
  await button(page, 'Đóng').click();
  await expect(text(page, 'Xác nhận thông tin')).toBeVisible();

  // The order is paid only after the transfer details are closed, so it's the confirmation screen
  // that has to react.
  markPaid(backend, order, 'PAY_ALL');
  await expect(page.getByLabel('Đã thanh toán')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Liên hệ')).toBeVisible();
  await expect(button(page, 'Thanh toán')).toBeHidden();
});

test('a purchase that was paid after its page was closed shows its receipt', async ({ page, backend }) => {
  const { buyer, item } = addAuction(backend);
  // A socket route applies only to sockets opened after it, so it comes before the page loads.
  // With the connection closed, the payment can't be announced there.
  await page.routeWebSocket(/socket\.io/, socket => socket.close());
  await openBuyNowItem(page, backend, buyer, item);
  await button(page, /^Mua ngay giá/).click();
  await page.getByRole('textbox', { name: 'Họ và tên người nhận' }).fill('Trần Thu Hà');
  await page.getByRole('textbox', { name: 'Địa chỉ nhận hàng' }).fill(ADDRESS);
  await button(page, /^Hình thức thanh toán/).click();
  await page.getByRole('radio', { name: /^Thanh toán toàn bộ/ }).click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Thanh toán').click();
  // `fetch` lets the request reach the backend, so the payment counts, and `abort` then withholds
  // the answer from the page. With `maxRedirects: 0` the redirect isn't followed on the page's
  // behalf.
  await page.route('**/checkout/*/pay', route => route.fetch({ maxRedirects: 0 }).then(() => route.abort()));
  await button(provider(page), 'Trả 2,042,000đ').click();
  await expect(button(page, 'Tải lại')).toBeVisible();
  await button(page, 'Quay lại').click();

  await expect(page.getByLabel('Đã thanh toán')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Liên hệ')).toBeVisible();
});

test('an offer that is accepted while only the socket is down shows its outcome', async ({ page, backend }) => {
  const { conversation, item, buyer, seller } = addConversation(backend);
  item.negotiable = true;
  backend.db.receipts.push(sampleReceipt(backend.db, item.id, buyer.id, new Date()));
  // The buyer's offer goes straight to the API, because the page is signed in as the seller.
  await callBackend(backend, 'POST /private/v0.9/product/make-an-offer', {
    token: backend.signIn(buyer),
    body: { productId: item.id, amount: 300_000 },
  });
  await page.routeWebSocket(/socket\.io/, socket => socket.close());
  await signInPhone(page, backend, { person: seller });
  await page.goto(chatAddress(conversation));
  await button(page, 'Đồng ý bán').click({ timeout: 20_000 });
  // The answer to the seller's own request must update the chat, as no socket event can.
  await expect(button(page, 'Đồng ý bán')).toBeDisabled();
  await expect(button(page, 'Xem biên nhận')).toBeVisible();
  await expect(button(page, 'Chi tiết')).toBeVisible();
});
