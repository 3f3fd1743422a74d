/*
 * Plays auctions through real pages while changing the backend's auction and network faults
 * underneath them. The first test has two signed-in pages outbid each other, each losing its
 * connection once, and then checks bids, orders and messages in the backend. The second takes one
 * guest from the rules to the invoice. Both end the auction by moving `endAt` to the present.
 */
import type { Page } from '@playwright/test';

import { button, callsTo, expect, launchAddress, signInPhone, test } from './phone';

test.use({ permissions: ['notifications'] });

const DOUBLE_TAP_LOCK_MS = 600;
const LEADING = /^Bạn đang là người đấu giá/;
/** Longer than the socket's longest pause between two attempts to connect. */
const afterReconnect = { timeout: 20_000 };

/**
 * Checks the price in the dialog before agreeing to it. The double click must still send one bid,
 * which the count of calls at the end of the first test proves.
 */
async function raise(page: Page, price: string) {
  await button(page, '+ 10K').click();
  await expect(page.getByRole('dialog').getByText(price)).toBeVisible();
  await button(page, 'Tôi đồng ý').dblclick();
}

test('two phones bid against each other through a lost network, and only the winner is led to pay', async ({
  browser,
  backend,
}) => {
  test.slow();
  const { db, faults, live, outside } = backend;
  const [ha, quan] = [db.people[0]!, db.people[1]!];
  // From 100,000 in steps of 10,000, the bids below come to 110,000, 120,000 and 130,000. Both
  // people have already joined, so they can bid without the steps that the guest goes through.
  const terms = { startPrice: 100_000, stepPrice: 10_000, floorPrice: 110_000, bids: [], joinedBy: [ha.id, quan.id] };
  const auction = db.auctions[1]!;
  Object.assign(auction, terms);
  db.appConfig.biddingPromo = undefined;

  const [haPage, quanPage] = (await Promise.all(
    [ha, quan].map(async person => {
      const page = await browser.newPage();
      await signInPhone(page, backend, { person });
      await page.goto(launchAddress(`morvani://product/${auction.itemId}`, person.id));
      await expect(page.getByText('Giá khởi điểm là 100,000đ')).toBeVisible();
      // Both pages must be listening to the auction before the first bid, or one could miss it.
      await expect.poll(() => live.socketsIn(`auction:${auction.itemId}`, person.id)).toHaveLength(1);
      return page;
    }),
  )) as [Page, Page];

  // Quân agrees to a price that Hà has taken meanwhile: he isn't made to pay the next one.
  await button(quanPage, '+ 10K').click();
  await raise(haPage, '110,000đ');
  await expect(haPage.getByText(LEADING)).toBeVisible();
  await button(quanPage, 'Tôi đồng ý').click();
  await expect(quanPage.getByText('Giá đã thay đổi')).toBeVisible();
  await expect(quanPage.getByText('ra giá cao nhất 110,000đ')).toBeVisible();

  // The fault applies to `ha` alone, so `quan` can bid meanwhile. Her page must catch up by itself
  // once the network is back, as it isn't reloaded.
  faults.setNetwork({ offline: true }, ha.id);
  await raise(quanPage, '120,000đ');
  await expect(quanPage.getByText(LEADING)).toBeVisible();
  faults.setNetwork({ offline: false }, ha.id);
  await expect(haPage.getByText('ra giá cao nhất 120,000đ')).toBeVisible(afterReconnect);

  // Quân is offline, and seems to lead, when he is outbid and the auction ends.
  faults.setNetwork({ offline: true }, quan.id);
  await raise(haPage, '130,000đ');
  await expect(haPage.getByText(LEADING)).toBeVisible();
  // Ends the auction while `quan` is still cut off, so he can learn the result only after
  // reconnecting.
  auction.endAt = new Date();
  await expect(button(haPage, 'Thanh toán')).toBeVisible();
  faults.setNetwork({ offline: false }, quan.id);
  await expect(quanPage.getByText(`Chúc mừng ${ha.fullname}`)).toBeVisible(afterReconnect);
  await expect(button(quanPage, 'Thanh toán')).toBeHidden();

  for (const page of [haPage, quanPage]) {
    await expect(page.getByText('130,000 đ')).toBeVisible();
  }
  // Three accepted bids and the one refused because the price had changed. A double click that bid
  // twice would raise this.
  expect(callsTo(backend, '/private/bidding/bid')).toHaveLength(4);
  const orders = db.orders.filter(({ itemId }) => itemId === auction.itemId);
  // Matching an array also checks its length: there is one order, and it is the winner's.
  expect(orders).toMatchObject([{ buyerId: ha.id }]);
  expect(outside.messages.filter(({ title }) => title === 'Bạn đã thắng đấu giá')).toMatchObject([{ to: ha.fullname }]);

  // The history counts three bids, without the refused one.
  await button(quanPage, '3 lượt đấu giá').click();
  await expect(quanPage.getByText(/^Giá cao nhất mà bạn trả là/).locator('..')).toContainText('120,000đ');
});

test('a guest accepts the rules, joins, bids, declines to share, wins and reaches the invoice', async ({
  page,
  backend,
}) => {
  // `Object.assign` returns the auction in the database itself, so setting `endAt` on it later
  // ends the real one.
  const auction = Object.assign(backend.db.auctions[1]!, { startPrice: 100_000, floorPrice: 0, bids: [] });
  auction.stepPrice = 10_000;
  delete backend.db.contentBlocks.KEY_DATA_MAKE_KNOW_BIDDING;
  await signInPhone(page, backend);
  await page.goto(launchAddress(`morvani://product/${auction.itemId}`));

  await button(page, 'Tham gia').click();
  await page.getByText('Tôi đã đọc và đồng ý với luật đấu giá').click();
  await button(page, 'Tham gia đấu giá').click();
  await page.getByLabel('Họ và tên người nhận').fill('Minh Anh');
  await page.getByLabel('Địa chỉ nhận hàng').fill('12 Lê Lợi');
  await page.getByLabel('Số điện thoại người nhận').fill('0912345678');
  await button(page, 'Tiếp tục').click();
  // The same button has become "Xác nhận", and still ignores a double tap.
  await page.waitForTimeout(DOUBLE_TAP_LOCK_MS);
  await button(page, 'Xác nhận').click();

  // Joining leads straight to the first bid, 100,000 plus one step, without a press on "+ 10K".
  await expect(page.getByRole('dialog').getByText('110,000đ')).toBeVisible();
  await button(page, 'Tôi đồng ý').click();
  await expect(button(page, 'Chia sẻ')).toBeVisible();
  await button(page, 'Đóng').click();
  await expect(page.getByText(LEADING)).toBeVisible();

  auction.endAt = new Date();
  await button(page, 'Thanh toán').click();
  // The address given when joining must be carried over to the invoice.
  await expect(page.getByLabel('Địa chỉ nhận hàng')).toHaveValue('12 Lê Lợi');
});
