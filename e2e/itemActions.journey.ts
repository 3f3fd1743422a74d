/*
 * Opens an item from the feed and tries what a buyer, its seller or a neighbour can do with it.
 * addItem stores the item and returns the live record; openItem signs in, waits for the card and
 * taps it, with an optional change in between. The tests then act on the screen and check the
 * outcome in the backend's lists, so both sides have to agree.
 */
import type { Page, Route } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Backend } from '../backend/core/backend';
import type { Person } from '../backend/core/db';
import type { Item } from '../backend/features/products/records';

import { addItems, button, callsTo, expect, signInPhone, test, text } from './phone';

/** A negotiable fixed-price item without comments, first in the feed. Its seller shows a phone number. */
function addItem(backend: Backend): Item {
  addItems(backend, 1);
  // The record is changed in place and returned, so later checks and changes work on the stored
  // item. Two tests rely on the seller id 1: one blocks that id, another signs in the first person
  // as the seller.
  return Object.assign(backend.db.items.at(-1)!, { sellerId: 1, sellingType: 'PRIVATE', negotiable: true });
}

/** `arrange` runs once the item's card is in the feed. */
async function openItem(page: Page, backend: Backend, item: Item, person?: Person, arrange?: (me: Person) => void) {
  const me = await signInPhone(page, backend, { person });
  await page.goto('/phone/');
  await expect(text(page, item.name).first()).toBeVisible();
  // A block or a rejection could keep the item out of the feed, so such a change waits until the
  // card can be tapped.
  arrange?.(me);
  await text(page, item.name).first().click();
  return me;
}

test('a buyer likes an item although the answer is lost, and asks its seller about it', async ({ page, backend }) => {
  const item = addItem(backend);
  const me = await openItem(page, backend, item);
  await expect(page.getByText(/lượt xem mặt hàng này/)).toBeVisible();

  // Fetching first lets the like reach the backend, and aborting then hides the answer from the
  // app. With times set to 1, a later request goes through untouched.
  const loseAnswer = (route: Route) => route.fetch().then(() => route.abort());
  await page.route('**/private/product/like-product', loseAnswer, { times: 1 });
  await button(page, 'Yêu thích, 0').click();
  await expect(button(page, 'Bỏ yêu thích, 1')).toBeVisible();
  expect(backend.db.likes).toContainEqual({ personId: me.id, itemId: item.id });

  await button(page, 'Chat với người bán').dblclick();
  await expect(text(page, 'Mặt hàng này còn không bạn?')).toBeVisible();
  // The double click above must start a single purchase.
  expect(callsTo(backend, '/private/product/buy-a-product')).toHaveLength(1);
});

test('a buyer who has blocked the seller lifts the block', async ({ page, backend }) => {
  const item = addItem(backend);
  await openItem(page, backend, item, undefined, me => backend.db.blocks.push({ blockerId: me.id, blockedId: 1 }));
  await expect(text(page, 'Bạn đã chặn người dùng này.')).toBeVisible();
  await button(page, 'Bỏ chặn').click();
  await expect(button(page, 'Trả giá')).toBeVisible();
  expect(backend.db.blocks.filter(({ blockedId }) => blockedId === 1)).toEqual([]);
});

test('a seller deletes a rejected item', async ({ page, backend }) => {
  const item = addItem(backend);
  await openItem(page, backend, item, backend.db.people[0], () => {
    item.statusId = PRODUCT_STATUS.BI_TU_CHOI;
  });
  await expect(text(page, 'Mặt hàng vi phạm chính sách của Morvani')).toBeVisible();
  await button(page, 'Xoá').click();
  await expect(text(page, 'Đã xoá!')).toBeVisible();
  await expect(button(page, 'Xoá')).toBeHidden();
  // toContain compares by identity, so the record itself has to be gone from the list, not just
  // marked as deleted.
  expect(backend.db.items).not.toContain(item);
});

test('a neighbour reads the comments, replies despite a failure, votes and deletes', async ({ page, backend }) => {
  const item = addItem(backend);
  const { itemComments } = backend.db;
  const topLevel = itemComments.filter(({ parentId }) => !parentId);
  // More than six top-level comments are needed so that some remain behind the button that loads
  // more.
  const busyItem = backend.db.items.find(({ id }) => topLevel.filter(({ itemId }) => itemId === id).length > 6)!;
  // Replies carry the same itemId and move along with their parents. topLevel holds the same
  // objects, so it can be searched by the new id below.
  itemComments.filter(({ itemId }) => itemId === busyItem.id).forEach(comment => (comment.itemId = item.id));
  // Takes over the seller too, so comments by that person still show the thread owner's badge.
  item.sellerId = busyItem.sellerId;
  const oldest = topLevel.find(({ itemId }) => itemId === item.id)!;
  await openItem(page, backend, item);

  await button(page, 'Xem tất cả bình luận').click();
  const composer = page.getByPlaceholder('Viết bình luận của bạn');
  await expect(composer).toBeFocused();
  await button(page, /^Xem \d đáp lại$/)
    .first()
    .click();
  await expect(text(page, '• Chủ thớt').first()).toBeVisible();
  await button(page, 'Tải thêm bình luận').click();
  await expect(text(page, oldest.text)).toBeAttached();

  await button(page, 'Nhấn để viết đáp lại').click();
  await composer.fill('Mình cũng muốn hỏi vậy');
  // The failure lasts until removeFault is called, so the text and the reply target are checked
  // while nothing has been saved.
  const removeFault = backend.faults.set('POST /private/product-comment/reply-comment', { status: 500 });
  await button(page, 'Gửi bình luận').click();
  // Without this wait the next checks could pass before the request was even sent, as the composer
  // still holds its text then.
  await expect.poll(() => callsTo(backend, '/private/product-comment/reply-comment')).toHaveLength(1);
  await expect(composer).toHaveValue('Mình cũng muốn hỏi vậy');
  await expect(button(page, 'Bỏ đáp')).toBeVisible();
  removeFault();
  // Repeated because a press that follows too soon on the failed one may be ignored.
  await expect(async () => {
    await button(page, 'Gửi bình luận').click();
    await expect(text(page, '• Bạn')).toBeInViewport({ timeout: 1000 });
  }).toPass();

  const reply = text(page, 'Mình cũng muốn hỏi vậy');
  // The parent element limits the vote button and its count to this reply.
  const bubble = reply.locator('..');
  await button(bubble, 'Bình luận hữu ích').click();
  await expect(bubble.getByText('1', { exact: true })).toBeVisible();
  // Held for 700 ms to count as a long press, which brings up the delete action.
  await reply.click({ delay: 700 });
  await button(page, 'Xoá bình luận').click();
  await expect(text(page, 'Bình luận đã được xoá')).toBeVisible();
  // Unlike a deleted item, a deleted comment stays in the list and carries a flag.
  expect(itemComments.at(-1)).toMatchObject({ itemId: item.id, parentId: expect.any(Number), isDeleted: true });
});

test('a neighbour reports an item', async ({ page, backend }) => {
  const item = addItem(backend);
  const me = await openItem(page, backend, item);
  await button(page, 'Tuỳ chọn khác').click();
  await button(page, 'Báo cáo mặt hàng').click();
  await page.getByRole('radio', { name: 'Lý do khác' }).click();
  await page.getByPlaceholder('Vài dòng về báo cáo của bạn').fill('Ảnh lấy của người khác');
  await button(page, 'Gửi báo cáo').click();

  await expect(button(page, 'Chia sẻ')).toBeVisible();
  // One expected entry also means exactly one report. The reason chosen above arrives as type 7.
  expect(backend.db.itemReports).toMatchObject([
    { itemId: item.id, personId: me.id, reportTypeId: 7, message: 'Ảnh lấy của người khác' },
  ]);
});
