import type { Page } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { formatMoneyNoVNDHaveSpace, formatMoneyVND } from '@/utils/formatting';

import type { Backend } from '../backend/core/backend';
import { neighbours } from '../backend/features/accounts/samples';
import { isRunning } from '../backend/features/bidding/auctions';
import { openConversation, roomOf } from '../backend/features/chat/conversations';
import { awaitsPayment } from '../backend/features/orders/orders';
import { amountDue } from '../backend/features/orders/sums';
import { slugOf } from '../backend/features/products/text';

import { chatAddress } from './conversation';
import { button, callsTo, expect, signInPhone, test } from './phone';

const BUYERS_PHONE = 1;
const PRICE = 12_345_678;
const ADDRESS = '12 Nguyễn Huệ, Phường Bến Nghé, Quận 1';
const NO_NETWORK = 'Lỗi internet, vui lòng kiểm tra kết nối';

const text = (page: Page, content: string) => page.getByText(content, { exact: true }).filter({ visible: true });
const provider = (page: Page) => page.frameLocator('iframe');

/** Presses until `result` shows: a button ignores a second press for half a second. */
const pressUntil = (page: Page, name: string | RegExp, result: ReturnType<typeof text>) =>
  expect(async () => {
    await button(page, name).click({ timeout: 1000 });
    await expect(result.first()).toBeVisible({ timeout: 2000 });
  }).toPass();

function arrange({ db }: Backend) {
  const [buyer, seller] = neighbours(db);
  const auction = db.auctions.find(each => isRunning(each) && !each.joinedBy.includes(buyer!.id))!;
  Object.assign(auction, { buynowPrice: PRICE, endAt: new Date(Date.now() + 5 * 3600_000) });
  const item = Object.assign(
    db.items.find(({ id }) => id === auction.itemId)!,
    { sellerId: seller!.id },
  );
  return { buyer: buyer!, seller: seller!, item, conversation: openConversation(db, item, buyer!.id) };
}

test('buying now with the network lost at every step pays once, and the seller sees it', async ({
  page,
  backend,
  browser,
}) => {
  test.slow();
  const { buyer, seller, item, conversation } = arrange(backend);
  const orders = () => backend.db.orders.filter(({ itemId }) => itemId === item.id);
  const due = amountDue(PRICE, 'DEPOSIT');
  async function offline(step: () => Promise<unknown>) {
    backend.faults.setNetwork({ offline: true }, BUYERS_PHONE);
    await step();
    backend.faults.setNetwork({ offline: false }, BUYERS_PHONE);
    expect([orders(), item.statusId]).toEqual([[], PRODUCT_STATUS.DANG_BAN]);
  }

  const sellerPage = await (await browser.newContext()).newPage();
  await signInPhone(sellerPage, backend, { person: seller });
  await sellerPage.goto(chatAddress(conversation, 2));
  await expect.poll(() => backend.live.socketsIn(roomOf(conversation), seller.id).length).toBe(1);
  await signInPhone(page, backend, { person: buyer });
  await page.goto(
    `/phone/?link=${encodeURIComponent(`${backend.url}/products/${slugOf(item)}`)}&phone=${BUYERS_PHONE}`,
  );
  await expect(button(page, /^Mua ngay giá/)).toBeVisible();

  await offline(async () => {
    await button(page, /^Mua ngay giá/).click();
    await expect(text(page, 'Mất kết nối!')).toBeVisible();
  });
  await button(page, 'Tải lại').click();
  await expect(button(page, 'Tiếp tục')).toBeDisabled();
  await page.getByLabel('Họ và tên người nhận').fill('Trần Thu Hà');
  await page.getByLabel('Địa chỉ nhận hàng').fill(ADDRESS);

  await offline(() => pressUntil(page, /^Hình thức thanh toán/, text(page, 'Mất kết nối!')));
  await button(page, 'Tải lại').click();
  await page.getByRole('radio', { name: /Đặt cọc 5%/ }).click();
  await expect(text(page, formatMoneyVND(due))).toBeVisible();

  await offline(() => pressUntil(page, 'Tiếp tục', text(page, NO_NETWORK)));
  await expect(page.getByLabel('Địa chỉ nhận hàng')).toHaveValue(ADDRESS);
  await pressUntil(page, 'Tiếp tục', text(page, `đ ${formatMoneyNoVNDHaveSpace(due)}`));
  await expect(text(page, NO_NETWORK)).toBeHidden({ timeout: 10_000 });

  await offline(() => pressUntil(page, 'Thanh toán', text(page, NO_NETWORK)));
  await expect(text(page, ADDRESS)).toBeVisible();
  const payButton = button(provider(page), `Trả ${formatMoneyVND(due)}`);
  await pressUntil(page, 'Thanh toán', payButton);

  await offline(async () => {
    await payButton.click();
    await expect(text(page, 'Xảy ra lỗi vui lòng tải lại')).toBeVisible();
  });
  await button(page, 'Tải lại').click();
  await payButton.click();

  await expect(text(page, 'Xác nhận thông tin')).toBeHidden();
  await expect(button(page, /^Mua ngay giá/)).toBeHidden();
  await expect(text(page, item.name).first()).toBeVisible();
  expect(orders()).toMatchObject([{ buyerId: buyer.id, price: PRICE, paidWith: 'DEPOSIT', step: 'DELIVERY' }]);
  expect(callsTo(backend, '/private/bidding/submitInvoice')).toHaveLength(1);

  await expect(text(sellerPage, 'Bạn hãy gửi hàng đến shipper!')).toBeVisible();
  await button(sellerPage, 'Chi tiết').click();
  await button(sellerPage, 'Biên nhận').click();
  await expect(text(sellerPage, ADDRESS)).toBeVisible();
  await expect(sellerPage.getByLabel('Đã đặt cọc')).toBeVisible();
});

test('the buyer of an accepted offer corrects the address and pays from the chat', async ({ page, backend }) => {
  const order = backend.db.orders.find(awaitsPayment)!;
  await signInPhone(page, backend, { person: backend.db.people.find(({ id }) => id === order.buyerId) });
  await page.goto(chatAddress({ id: order.conversationId }));
  await button(page, 'Thanh toán ngay').click();
  await page.getByLabel('Địa chỉ nhận hàng').fill(ADDRESS);
  await button(page, /^Hình thức thanh toán/).click();
  await page.getByRole('radio', { name: /Thanh toán toàn bộ/ }).click();
  await button(page, 'Tiếp tục').dblclick();
  await expect(text(page, 'An tâm thanh toán')).toBeVisible();
  expect(callsTo(backend, '/private/payment/submitInvoice')).toHaveLength(1);

  await button(page, 'Thanh toán').last().click();
  await page.getByRole('radio', { name: /Ví PayME/ }).click();
  await button(page, 'Xác nhận').click();
  await button(provider(page), `Trả ${formatMoneyVND(amountDue(order.price, 'PAY_ALL'))}`).click();

  await expect(text(page, 'Chờ giao hàng')).toBeVisible();
  await expect(button(page, 'Chi tiết')).toBeVisible();
  await expect(button(page, 'Thanh toán ngay')).toBeHidden();
});
