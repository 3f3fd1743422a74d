/*
 * Exercises the tools around a chat: sharing a number, muting, blocking, pasting, photos, locking,
 * and opening from a push. Tests prepare their records with arrange, and most enter through
 * openChat, which waits until the phone is live in the room. From there they press buttons on the
 * page and compare what it shows with the backend's own records, which they read directly.
 */
import { resolve } from 'node:path';

import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import type { Person } from '../backend/core/db';
import { roomOf } from '../backend/features/chat/conversations';
import { postMessage } from '../backend/features/chat/messages';
import type { Conversation } from '../backend/features/chat/records';
import { openOrder } from '../backend/features/orders/orders';

import { addConversation, chatAddress, messageField } from './conversation';
import { button, callsTo, expect, signInPhone, test } from './phone';

/** A new conversation about a negotiable item, between two people who don't publish their phone numbers. */
function arrange(backend: Backend) {
  const added = addConversation(backend);
  // The tests look for the bargaining button on the buyer's side and for phone number sharing, so
  // the sample's own values are overwritten to allow both.
  Object.assign(added.item, { sellingType: 'PRIVATE', negotiable: true });
  added.buyer.publishPhoneNumber = added.seller.publishPhoneNumber = false;
  return added;
}

async function openChat(page: Page, backend: Backend, person: Person, conversation: Conversation) {
  await signInPhone(page, backend, { person });
  await page.goto(chatAddress(conversation));
  await expect(messageField(page)).toBeVisible();
  // The message field can show before the socket has joined, and a message or block sent in
  // between might not appear live.
  await expect.poll(() => backend.live.socketsIn(roomOf(conversation), person.id).length).toBe(1);
}

test('buyer and seller write, share a phone number, mute and block', async ({ page, backend, browser }) => {
  const { seller, buyer, item, conversation } = arrange(backend);
  // A separate context keeps the seller's sign-in and storage apart from the buyer's.
  const sellerPage = await (await browser.newContext()).newPage();
  await openChat(page, backend, buyer, conversation);
  await openChat(sellerPage, backend, seller, conversation);

  await expect(button(page, seller.fullname)).toBeVisible();
  await expect(button(page, 'Trả giá')).toBeVisible();
  await expect(button(sellerPage, 'Đã bán')).toBeVisible();
  await expect(button(sellerPage, 'Trả giá')).toBeHidden();

  // The text is long enough to wrap, so the field must grow past 48 pixels, and the photo button
  // must give way while there is text.
  await messageField(page).fill(
    'Chào bạn, mình ở ngay gần đây. Chiều nay mình ghé xem hàng được không, khoảng năm giờ rưỡi nhé?',
  );
  await expect(button(page, 'Gửi ảnh')).toBeHidden();
  expect((await messageField(page).boundingBox())!.height).toBeGreaterThan(48);
  await button(page, 'Gửi').click();
  // Sending must empty the field without taking the focus from it, so the next message can be
  // typed straight away.
  await expect(messageField(page)).toBeFocused();
  await expect(messageField(page)).toHaveValue('');
  await expect(sellerPage.getByText('Chiều nay mình ghé')).toBeVisible();

  await button(page, 'Hiện công cụ').click();
  await button(page, 'Số điện thoại').click();
  await button(page, 'Chia sẻ số điện thoại của bạn').click();
  // The choice reaches the backend after the click returns, so the record is polled rather than
  // read once.
  await expect.poll(() => conversation.phoneSharedBy).toEqual([buyer.id]);

  await button(sellerPage, 'Tuỳ chọn').click();
  await button(sellerPage, 'Tắt thông báo tin nhắn này').click();
  // The seller's page offers a call now that the buyer has shared a number, and the sheet has to
  // close by itself after the choice.
  await expect(button(sellerPage, 'Gọi điện')).toBeVisible();
  await expect(sellerPage.getByText('Bạn muốn?')).toBeHidden();
  expect(conversation.mutedBy).toEqual([seller.id]);

  await button(sellerPage, 'Tuỳ chọn').click();
  await expect(button(sellerPage, 'Mở thông báo tin nhắn này')).toBeVisible();
  await button(sellerPage, 'Chặn người dùng này').click();
  await expect(button(sellerPage, 'Bỏ chặn')).toBeVisible();
  // The buyer's page isn't reloaded, so the block has to reach it while it is open.
  await expect(page.getByText('Bạn đã bị chặn')).toBeVisible();
  await expect(button(page, 'Tuỳ chọn')).toBeHidden();
  expect(callsTo(backend, '/private/block')).toHaveLength(1);

  await button(sellerPage, 'Bỏ chặn').click();
  await expect(messageField(sellerPage)).toBeVisible();
  await sellerPage.getByRole('button', { name: item.name }).click();
  // Part of the description is enough to recognise the item's screen, and first accepts a screen
  // that shows it more than once.
  await expect(sellerPage.getByText(item.description.slice(0, 20)).first()).toBeVisible();
});

test('what a message has no room for is reported', async ({ page, backend, context }) => {
  const { buyer, conversation } = arrange(backend);
  // Writing to the clipboard from a script needs a permission, which is granted before the page
  // tries it.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openChat(page, backend, buyer, conversation);
  await messageField(page).fill('Chào bạn, chiều nay nhé!');
  // Puts the caret at the start, so the paste lands in front of the typed text and can't simply be
  // cut at the end of the field.
  await page.keyboard.press('Home');
  await page.evaluate(() => navigator.clipboard.writeText('Mình ghé xem hàng được không? '.repeat(6)));
  await page.keyboard.press('Control+V');
  await expect(page.getByText('Nội dung quá dài nên chỉ giữ lại 125 ký tự')).toBeVisible();
  // The typed text has 24 characters, which leaves 101 of the 125 for the paste. "Mình ghé" is 8
  // of them and the pattern takes 93 more, out of the 180 on the clipboard.
  await expect(messageField(page)).toHaveValue(/^Mình ghé.{93}Chào bạn, chiều nay nhé!$/);

  await button(page, 'Hiện công cụ').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Gửi ảnh').click();
  // The same picture given ten times counts as ten photos: eight are sent in one message and two
  // are reported as left out.
  await (await chooser).setFiles(Array(10).fill(resolve('src/assets/app/icon.png')));
  await expect(page.getByText('Chỉ thêm được 8 ảnh, còn 2 ảnh bị bỏ lại')).toBeVisible();
  await expect.poll(() => backend.db.messages.at(-1)?.detail).toHaveLength(8);
});

test('a reopened conversation is locked again, and the buyer asks to unlock it', async ({ page, backend }) => {
  const { buyer, conversation } = arrange(backend);
  // The status and the order are set before the page opens, so the chat starts out unlocked with a
  // payment pending.
  conversation.status = 'REOPEN';
  openOrder(backend.db, conversation, 500_000);
  await openChat(page, backend, buyer, conversation);
  await expect(page.getByText('Chờ thanh toán')).toBeVisible();
  await expect(button(page, 'Thanh toán')).toBeVisible();

  await messageField(page).fill('Đang viết dở');
  await button(page, 'Khoá cuộc trò chuyện').click();
  await expect(page.getByText('Bấm mở khoá gửi yêu cầu.')).toBeVisible();
  await expect(messageField(page)).not.toBeEditable();
  // Locking makes the field read-only but must not throw away the unfinished text.
  await expect(messageField(page)).toHaveValue('Đang viết dở');
  await expect(button(page, 'Gửi')).toBeDisabled();

  await button(page, 'Yêu cầu mở khoá').click();
  await page.getByLabel('Lý do mở khoá').fill('Mình vẫn muốn mua');
  // The HTTP status is 200 and just the response code says 400, so the page has to look at that
  // code to show an error. It applies once, and the next request succeeds.
  backend.faults.set('POST /private/chat/request-unlock-conversation', { status: 200, responseCode: 400, times: 1 });
  await button(page, 'Gửi yêu cầu').click();
  await expect(page.getByText('Xảy ra lỗi. Vui lòng thử lại.')).toBeVisible();
  // Repeats the press until the backend has the request, since a single press may come while the
  // button isn't ready. The short timeouts keep each attempt brief.
  await expect(async () => {
    await button(page, 'Gửi yêu cầu').click({ timeout: 500 });
    await expect.poll(() => conversation.status, { timeout: 1000 }).toBe('ASKING_TO_UNLOCK');
  }).toPass();
  await expect(button(page, 'Yêu cầu mở khoá')).toBeDisabled();
});

// The group limits the notification permission to this one test.
test.describe(() => {
  test.use({ permissions: ['notifications'] });

  test("a message's push opens its conversation, which counts as read", async ({ page, backend }) => {
    const { seller, buyer, conversation } = arrange(backend);
    await signInPhone(page, backend, { person: seller });
    await page.goto('/');
    // Here the phone runs in a frame of the page, so its buttons are looked up inside that frame.
    const phone = page.frameLocator('#phone');
    // Without a registered token there is nowhere to send a push, so the message waits for it.
    await expect.poll(() => backend.db.pushTokens.size, { timeout: 15_000 }).toBe(1);

    const text = 'Tối nay mình qua lấy nhé';
    const message = postMessage(backend, conversation, { messageType: 'TEXT', senderId: buyer.id, text });
    expect(message.unreadBy).toEqual([seller.id]);
    await phone.getByRole('button', { name: text }).click();
    await expect(button(phone, buyer.fullname)).toBeVisible();
    await expect(button(phone, 'Đã bán')).toBeVisible();
    // Opening the conversation from the push has to clear the seller from the same record that
    // listed them as unread above.
    expect(message.unreadBy).toEqual([]);
  });
});
