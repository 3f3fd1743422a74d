/*
 * Exercises a seller's inbox: live updates, recovery from a lost network, swiped rows and search.
 * arrange rebuilds the conversations with known senders, order and read marks, and the tests then
 * act on the seller's page, in several cases while the buyer sends a message. Since a new message
 * moves its conversation to the top, first() may mean a different conversation later in a test
 * than it did before.
 */
import type { Locator, Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { openConversation } from '../backend/features/chat/conversations';
import { postMessage, storeMessage } from '../backend/features/chat/messages';
import { MARKETPLACE_ID } from '../backend/features/chat/records';

import { addConversation, chatAddress } from './conversation';
import { button, callsTo, expect, signInPhone, test } from './phone';

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name, exact: true });
/**
 * Rows are found by accessible name: those with a person contain Mua or Bán between commas, while
 * the marketplace's row starts with its own name.
 */
const rows = (page: Page) => page.getByRole('button', { name: /, (Mua|Bán), |^Morvani, / });

/** A seller's inbox: two conversations with one buyer and an older one with the marketplace, all read. */
function arrange(backend: Backend) {
  // Starts from empty lists, so the row counts below do not depend on seeded chats. The cast gives
  // back the element types that the empty literals lose.
  const db = Object.assign(backend.db, { conversations: [], messages: [] }) as Backend['db'];
  const { conversation, buyer, seller } = addConversation(backend, 2);
  const newer = addConversation(backend).conversation;
  // Written after the first conversation's messages, which puts this one on top.
  storeMessage(db, newer, { messageType: 'TEXT', senderId: buyer.id, text: 'Món kia còn không?' });
  const item = db.items.find(({ id }) => id === conversation.itemId)!;
  const system = openConversation(db, item, MARKETPLACE_ID);
  // Counts down so that messages are stored from oldest to newest, dated from 25 days ago to
  // yesterday. 86,400,000 ms is one day. The search test relies on both ends: it looks for the
  // heading of yesterday and scrolls back to number 25.
  for (let day = 25; day > 0; day--) {
    const draft = { messageType: 'TEXT', senderId: MARKETPLACE_ID, text: `Mẹo số ${day}` } as const;
    storeMessage(db, system, draft, new Date(Date.now() - day * 86_400_000));
  }
  // Clears the marks on everything stored above, so an unread count later in a test comes from
  // that test's own message.
  db.messages.forEach(message => (message.unreadBy = []));
  return { conversation, newer, buyer, seller, item };
}

async function openInbox(page: Page, backend: Backend, person: Backend['db']['people'][number]) {
  await signInPhone(page, backend, { person });
  await page.goto('/phone/');
  await tab(page, 'Tin nhắn').click();
  await expect(rows(page)).toHaveCount(3);
}

async function swipeByMouse(page: Page, row: Locator) {
  const { x, y, width, height } = (await row.boundingBox())!;
  // Presses 40 px inside the right edge and drags to 200 px inside it, which is 160 px to the
  // left. For a row from x = 0 with width 390 that is 350 to 190. The eight steps produce the
  // intermediate moves of a drag instead of one jump.
  await page.mouse.move(x + width - 40, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width - 200, y + height / 2, { steps: 8 });
  await page.mouse.up();
}

test('a message from the other phone moves its row to the top, and opening it clears the marks', async ({
  page,
  browser,
  backend,
}) => {
  test.slow();
  const { conversation, buyer, seller } = arrange(backend);
  await openInbox(page, backend, seller);
  await expect(rows(page).first()).toContainText('Món kia còn không?');

  const other = await (await browser.newContext()).newPage();
  await signInPhone(other, backend, { person: buyer });
  await other.goto(backend.url + chatAddress(conversation));
  await other.getByPlaceholder('Viết tin nhắn...').fill('Bàn 60*90*75 phải không?');
  await button(other, 'Gửi').click();

  // The buyer wrote in the older of their two conversations, so the row on top must change without
  // the seller doing anything.
  await expect(rows(page).first()).toHaveAccessibleName(/Bán, 1 tin chưa đọc, Bàn 60\*90\*75 phải không\?/);
  await expect(rows(page).first()).toContainText('Bàn 60*90*75 phải không?');
  await expect(tab(page, 'Tin nhắn, 1 chưa đọc')).toBeVisible();
  await expect(tab(page, 'Bạn mua')).toBeVisible();
  await tab(page, 'Bạn bán, có tin chưa đọc').click();
  await expect(rows(page)).toHaveCount(2);
  await page.getByRole('switch', { name: 'Xem 1 tin chưa đọc' }).click();
  await expect(rows(page)).toHaveCount(1);

  // A locator click needs exactly one match, which the count above has ensured.
  await rows(page).click();
  await expect(page.getByText(/^#2 /)).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(tab(page, 'Bạn bán')).toBeVisible();
  await expect(tab(page, 'Tin nhắn')).toBeVisible();
  // Both selling rows are back, so the unread filter no longer applies once nothing is unread.
  await expect(rows(page)).toHaveCount(2);
  await expect(rows(page).first()).not.toHaveAccessibleName(/chưa đọc/);
  await other.context().close();
});

test('an inbox that was opened without a network fills by itself', async ({ page, backend }) => {
  const { seller } = arrange(backend);
  await signInPhone(page, backend, { person: seller });
  await page.goto('/phone/');
  await expect(tab(page, 'Tin nhắn')).toBeVisible();
  // The app must be connected before the network goes, or the test would cover a failed first
  // connection instead of a lost one.
  await expect.poll(() => backend.live.isOnline(seller.id)).toBe(true);
  backend.faults.offline = true;
  await tab(page, 'Tin nhắn').click();
  await expect(page.getByText('Mất kết nối!')).toBeVisible();
  backend.faults.offline = false;
  // Nothing is pressed here, so the longer timeout leaves room for the app to recover by itself.
  await expect(rows(page)).toHaveCount(3, { timeout: 15_000 });
});

test('a row swiped by mouse is muted, and deleted although another moved above it', async ({ page, backend }) => {
  const { conversation, newer, buyer, seller } = arrange(backend);
  await openInbox(page, backend, seller);
  await tab(page, 'Bạn bán').click();
  await swipeByMouse(page, rows(page).first());
  await button(page, 'Tắt thông báo').first().click();
  await expect(rows(page).first()).toHaveAccessibleName(/đã tắt thông báo/);
  expect(newer.mutedBy).toEqual([seller.id]);

  await button(page, 'Xoá cuộc hội thoại').first().click();
  // Arrives while the confirmation for the other row is open and moves this conversation above it.
  // A deletion by position would now hit the wrong one, which the deletedBy check below would
  // reveal.
  postMessage(backend, conversation, { messageType: 'TEXT', senderId: buyer.id, text: 'Alo' });
  await expect(page.getByText('Alo').last()).toBeVisible();
  await button(page, 'Đồng ý').click();
  // An array of one pattern also requires exactly one row.
  await expect(rows(page)).toHaveText([/Alo/]);
  await expect.poll(() => [newer.deletedBy, conversation.deletedBy]).toEqual([[seller.id], []]);

  // A tap on an open row only closes it.
  await swipeByMouse(page, rows(page));
  // An opened row rests 104 px to the left. Polling waits for the animation, and rounding absorbs
  // fractions of a pixel.
  await expect.poll(async () => Math.round((await rows(page).boundingBox())!.x)).toBe(-104);
  await rows(page).click();
  await expect.poll(async () => Math.round((await rows(page).boundingBox())!.x)).toBe(0);
  // No history was requested, so the tap closed the row without opening the conversation.
  expect(callsTo(backend, '/private/chat/chat-detail-history')).toEqual([]);
  await rows(page).click();
  await expect(page.getByPlaceholder('Viết tin nhắn...')).toBeVisible();
});

test('the search finds a person and an item, and a system conversation pages back', async ({ page, backend }) => {
  const { conversation, buyer, seller, item } = arrange(backend);
  await openInbox(page, backend, seller);
  await button(page, 'Tìm tin nhắn').click();
  const field = page.getByPlaceholder('Tìm tin nhắn, người dùng, mặt hàng');
  await expect(field).toBeFocused();
  await field.fill(buyer.fullname);
  // Gives one of the buyer's conversations an unread mark, which the later steps open and expect
  // to see cleared.
  postMessage(backend, conversation, { messageType: 'TEXT', senderId: buyer.id, text: 'Alo' });
  await button(page, buyer.fullname).click();
  await expect(page.getByText('Tin nhắn người dùng')).toBeVisible();
  await expect(rows(page)).toHaveCount(2);
  await button(page, /1 tin chưa đọc/).click();
  await expect(page.getByPlaceholder('Viết tin nhắn...')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(rows(page)).toHaveCount(2);
  await expect(button(page, /chưa đọc/)).toHaveCount(0);
  await button(page, 'Quay lại').click();

  await field.fill(item.name);
  // Item results are recognised by a name that ends in the currency sign.
  await button(page, /đ$/).click();
  await expect(page.getByText(/^#2 /)).toBeVisible();
  await button(page, 'Quay lại').click();
  await tab(page, 'Mặt hàng').click();
  await button(page, 'Thoát').click();

  await button(page, /^Morvani, /).click();
  await expect(button(page, /đ$/)).toContainText(item.name);
  await expect(page.getByText('Hôm qua')).toBeVisible();
  // Wheel events go to whatever lies under the pointer, so it has to rest over the messages.
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -1000);
    await expect(page.getByText('Mẹo số 25')).toBeInViewport({ timeout: 500 });
  }).toPass();
});
