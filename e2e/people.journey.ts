/*
 * Exercises people's profiles: first with a buyer and a seller on separate phones, then with one
 * phone scrolling a long list of items. The first journey acts on the buyer's phone and checks the
 * effect on the seller's, with the shared backend carrying ratings, follows and activity between
 * them. The second leaves a profile for an item and expects to return to the same tab and
 * position.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { closeSale } from '../backend/features/sales/sales';

import { addConversation } from './conversation';
import { addItems, button, expect, launchAddress, signInPhone, test, text } from './phone';

test('a buyer rates, follows and reports a seller, whose own phone shows it', async ({ page, backend, browser }) => {
  test.slow();
  const { db } = backend;
  const { conversation, item, buyer, seller } = addConversation(backend, 1);
  // Both phones reach the seller's profile through this item's page.
  const shown = db.items.find(
    ({ sellerId, statusId }) => sellerId === seller.id && statusId === PRODUCT_STATUS.DANG_BAN,
  )!;
  // Clears the samples so that the counts below can be exact: 0 followers at first, then 1, and a
  // single rating. It has to happen before closeSale, whose sale the buyer is about to rate.
  Object.assign(db, { ratings: [], sales: [], follows: [] });
  closeSale(backend, item, conversation);
  const address = launchAddress(`morvani://product/${shown.id}`);

  await signInPhone(page, backend, { person: buyer });
  await page.goto('/phone/');
  await button(page, 'Tôi là người mua').click();
  await page.getByRole('radio', { name: '4 sao' }).click();
  await page.getByRole('checkbox', { name: 'Đúng giờ' }).click();
  await page.getByRole('textbox', { name: 'Viết lý do của bạn (tùy chọn)' }).fill('Giày như mới');
  await button(page, 'Gửi đánh giá').click();
  await text(page, 'Đóng').click();
  await page.goto(address);

  await button(page, seller.fullname).click();
  await expect(text(page, /^0 quan tâm/)).toBeVisible();
  await button(page, 'Quan tâm').last().click();
  await expect(text(page, /^1 quan tâm/)).toBeVisible();
  await expect(text(page, /^Hoạt động .* trước$/)).toBeVisible();

  // The seller needs a storage of her own. signInPhone doesn't overwrite a stored session, so in
  // the buyer's context this page would stay signed in as the buyer.
  const sellerPage = await (await browser.newContext()).newPage();
  await signInPhone(sellerPage, backend, { person: seller });
  await sellerPage.goto(address);
  // The buyer's page isn't reloaded: the profile that showed past activity has to change by itself
  // once the seller's app is open.
  await expect(text(page, 'Đang hoạt động')).toBeVisible();

  await button(sellerPage, seller.fullname).click();
  await expect(text(sellerPage, /^1 quan tâm/)).toBeVisible();
  await expect(text(sellerPage, 'Đúng giờ')).toBeVisible();
  // Nobody can report themselves; the same button does appear below on the buyer's profile.
  await expect(button(sellerPage, 'Báo cáo')).toBeHidden();
  await sellerPage.getByRole('tab', { name: 'Đánh giá (1)' }).click();
  await expect(text(sellerPage, 'Giày như mới')).toBeVisible();
  await button(sellerPage, buyer.fullname).click();
  await expect(button(sellerPage, 'Báo cáo')).toBeVisible();
  await sellerPage.context().close();

  await button(page, 'Báo cáo').click();
  await page.getByRole('radio', { name: 'Lý do khác' }).click();
  await page.getByPlaceholder('Vài dòng về báo cáo của bạn').fill('Không nghe máy');
  // Cuts off every phone, as this page was launched without a number. The seller's context is
  // already closed by now.
  backend.faults.offline = true;
  await button(page, 'Gửi báo cáo').click();
  await expect(text(page, 'Lỗi internet, vui lòng kiểm tra kết nối')).toBeVisible();
  backend.faults.clear();
  await button(page, 'Gửi báo cáo').click({ delay: 500 });
  await expect(text(page, 'Báo cáo tài khoản')).toBeHidden();
  // One entry means that the failed attempt stored nothing. The reason and the message were
  // entered once, so the form must have kept them.
  expect(db.userReports).toMatchObject([{ reportedId: seller.id, reportTypeId: 9, message: 'Không nghe máy' }]);
  await expect(text(page, /^1 quan tâm/)).toBeVisible();
});

test('a profile keeps its tab and its place in the list under an item', async ({ page, backend }) => {
  addItems(backend, 24);
  // addItems appends its copies, so the last 24 are exactly the new ones. Giving them all one
  // seller makes that profile's list long enough to scroll.
  const items = backend.db.items.slice(-24);
  const sellerId = items[0]!.sellerId;
  items.forEach(item => (item.sellerId = sellerId));
  await signInPhone(page, backend);
  await page.goto(launchAddress(`morvani://product/${items[0]!.id}`));
  await button(page, backend.db.people.find(({ id }) => id === sellerId)!.fullname).click();
  await page.getByRole('tab', { name: /^Mặt hàng/ }).click();

  const item = text(page, /^#20 /);
  // The wheel scrolls whatever is under the pointer, so the pointer has to be over the list first.
  // The space in the pattern keeps "#1" from matching "#10".
  await text(page, /^#1 /).hover();
  // Scrolls 400 px at a time and looks only briefly after each step, so that it stops soon after
  // the item appears.
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(item).toBeInViewport({ timeout: 200 });
  }).toPass();
  await item.click();
  await expect(button(page, 'Chat với người bán')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(page.getByRole('tab', { name: /^Mặt hàng/, selected: true })).toBeVisible();
  // Nothing scrolls after going back, so the item is in view only if the list has kept its place.
  await expect(item).toBeInViewport();
});
