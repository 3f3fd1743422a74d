/*
 * Plays both sides of a chat in two browser pages that share one backend, and checks that requests
 * about prices, phone numbers and unlocking, and the answers to them, reach the other side. The
 * start function prepares an item, a receipt and a conversation, then brings both phones into that
 * conversation before a test acts. Requests come from the pages, from a backend route or straight
 * from postRequest, and are answered by pressing buttons. The narrow-phone test needs a single
 * page, so it builds its conversation with addConversation instead.
 */
import type { Browser, Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { callBackend } from '../backend/core/callBackend';
import type { Person } from '../backend/core/db';
import { invoiceOf } from '../backend/features/chat/cards/details';
import { postRequest } from '../backend/features/chat/cards/requests';
import { openConversation } from '../backend/features/chat/conversations';
import { postMessage } from '../backend/features/chat/messages';
import type { Conversation } from '../backend/features/chat/records';
import { sampleReceipt } from '../backend/features/offers/samples';

import { addConversation, chatAddress } from './conversation';
import { button, expect, signInPhone, test } from './phone';

/** Opens a new conversation on the buyer's phone, which is `page`, and on the seller's. */
async function start(page: Page, browser: Browser, backend: Backend, fields?: Partial<Conversation>) {
  const { db } = backend;
  // Neither person publishes a phone number, which the phone number test relies on when it expects
  // none to show before the seller agrees.
  const [seller, buyer] = db.people.filter(person => person.id > 10 && !person.publishPhoneNumber) as [Person, Person];
  const sample = db.items.find(({ statusId, sellingType }) => statusId === 3 && sellingType === 'PRIVATE')!;
  // The spread makes a new object, so the sample item keeps its own id, seller and negotiable
  // flag.
  const item = { ...sample, id: 90_000, sellerId: seller.id, negotiable: true };
  db.items.push(item);
  db.receipts.push(sampleReceipt(db, item.id, buyer.id, new Date()));
  // The extra fields are set before either phone loads the conversation, so a LOCK status is there
  // from the first screen.
  const conversation = Object.assign(openConversation(db, item, buyer.id), fields);

  const open = async (phone: Page, person: Person) => {
    await signInPhone(phone, backend, { person });
    await phone.goto(chatAddress(conversation));
    // Waits for this person's socket to be in the conversation's room, because the tests expect
    // the other side's actions to appear without a reload.
    await expect
      .poll(() => backend.live.socketsIn(`conversation:${conversation.id}`, person.id).length, { timeout: 20_000 })
      .toBe(1);
    return phone;
  };
  // A page from browser.newPage gets a context of its own, so the seller's sign-in doesn't replace
  // the buyer's.
  const [buyers, sellers] = await Promise.all([open(page, buyer), open(await browser.newPage(), seller)]);
  return { buyer, seller, buyers, sellers, item, conversation };
}

test.slow();
// Closes the contexts that a test opened itself. Playwright disposes of the fixture's own context,
// for which the expression just yields false.
test.afterEach(({ browser, context }) => Promise.all(browser.contexts().map(each => each !== context && each.close())));

test('prices go back and forth until an accepted offer becomes an order', async ({ page, browser, backend }) => {
  const { buyer, seller, buyers, sellers, item, conversation } = await start(page, browser, backend);
  // Makes the buyer's offer through the backend route with a fresh token, so no form on the
  // buyer's page takes part.
  const offer = (amount: number) =>
    callBackend(backend, 'POST /private/v0.9/product/make-an-offer', {
      token: backend.signIn(buyer),
      body: { productId: item.id, amount },
    });

  await offer(300_000);
  await expect(buyers.getByText(`Đang chờ ${seller.fullname} phản hồi`)).toBeVisible();
  await button(sellers, 'Từ chối').click();
  await expect(buyers.getByText(`${seller.fullname} đã từ chối mức giá này`)).toBeVisible();
  // The refused price must appear exactly once, so a second card repeating it would fail here.
  await expect(buyers.getByText('300,000 đ')).toHaveCount(1);
  await expect(button(sellers, 'Từ chối')).toBeHidden();

  postRequest(backend, conversation, { kind: 'BID_OFFER', askerId: seller.id, amount: 450_000 });
  await button(buyers, 'Chấp nhận').click();
  await expect(sellers.getByText(`${buyer.fullname} đã đồng ý đề nghị này`)).toBeVisible();

  await offer(450_000);
  await expect(button(sellers, 'Đồng ý bán')).toBeVisible();
  await expect(button(sellers, 'Xem biên nhận')).toBeHidden();
  // Aborts a single request: the first press gives the connection error, and the next one gets
  // through to the backend.
  await sellers.route('**/accept-offer', route => route.abort(), { times: 1 });
  await button(sellers, 'Đồng ý bán').click();
  await expect(sellers.getByText('Lỗi internet, vui lòng kiểm tra kết nối')).toBeVisible();
  // Holds the press for 600 ms between down and up, so its release comes at least that long after
  // the error was seen.
  await button(sellers, 'Đồng ý bán').click({ delay: 600 });

  await expect(button(sellers, 'Xem biên nhận')).toBeVisible();
  await expect(sellers.getByText('Đang chờ nguời mua thanh toán')).toBeVisible();
  await expect(button(buyers, 'Thanh toán ngay')).toBeVisible();
  await expect(buyers.getByText('Chờ thanh toán', { exact: true })).toBeVisible();
  await expect(sellers.getByText('Chờ thanh toán', { exact: true })).toBeVisible();
});

test('a price of billions stays on one line on a narrow phone', async ({ page, backend }) => {
  const { conversation, buyer, seller } = addConversation(backend);
  const amount = 9_999_999_999;
  // Both cards are posted before the page opens, so the seller finds them on loading the chat.
  postRequest(backend, conversation, { kind: 'OFFER', askerId: buyer.id, amount });
  const detail = invoiceOf(backend.db, conversation, amount);
  postMessage(backend, conversation, { messageType: 'INVOICE', senderId: buyer.id, detail });
  await page.setViewportSize({ width: 320, height: 736 });
  await signInPhone(page, backend, { person: seller });
  await page.goto(chatAddress(conversation));
  // The two spellings differ by the space before đ, and each must match one element whose whole
  // text is the price. A height under 40 pixels stands for one line.
  for (const price of ['9,999,999,999 đ', '9,999,999,999đ']) {
    await expect(page.getByText(price, { exact: true })).toBeVisible();
    expect((await page.getByText(price, { exact: true }).boundingBox())!.height).toBeLessThan(40);
  }
});

test('a phone number is refused, then shared', async ({ page, browser, backend }) => {
  const { seller, buyers, sellers } = await start(page, browser, backend);
  const ask = async () => {
    await button(buyers, 'Số điện thoại').click();
    await button(buyers, 'Gửi yêu cầu chia sẻ số điện thoại.').click();
    await expect(buyers.getByText(`Đang chờ ${seller.fullname} phản hồi`)).toBeVisible();
  };

  await ask();
  await button(sellers, 'Từ chối').click();
  await expect(buyers.getByText(`${seller.fullname} đã từ chối chia sẻ`)).toBeVisible();
  // The partial text matches any number with this prefix, so the refusal must not have revealed
  // one. For a seller with id 12, the number expected later is 0900 000 012.
  await expect(buyers.getByText('0900 000')).toBeHidden();

  await ask();
  await button(sellers, 'Chia sẻ').click();
  await expect(buyers.getByText(`0900 000 0${seller.id}`)).toBeVisible();
  await expect(button(buyers, 'Gọi')).toBeVisible();
  await expect(button(sellers, 'Chia sẻ')).toBeHidden();
});

test('a locked conversation opens on the second request, and is locked again', async ({ page, browser, backend }) => {
  const { buyers, sellers } = await start(page, browser, backend, { status: 'LOCK' });
  const ask = async (reason: string) => {
    await button(buyers, 'Yêu cầu mở khoá').click();
    await buyers.getByLabel('Lý do mở khoá').click();
    await buyers.getByPlaceholder('Vui lòng ghi lý do. (Bắt buộc)').fill(reason);
    await button(buyers, 'Gửi yêu cầu').click();
    // Waiting for the reason on the seller's side ensures that the card is there to be answered.
    // The two reasons differ, so the first card can't satisfy the second wait.
    await expect(sellers.getByText(reason)).toBeVisible();
  };

  // The asterisks must reach the seller as typed, since the locator looks for them literally and
  // would miss a word shown in bold without them.
  await ask('Cho mình hỏi thêm *một* câu');
  await button(sellers, 'Từ chối').click();
  await expect(buyers.getByText('Yêu cầu mở khoá đã bị từ chối')).toBeVisible();

  await ask('Mình mua đúng giá');
  await button(sellers, 'Chấp nhận').click();
  await expect(buyers.getByText('Cuộc trò chuyện đã được mở khoá')).toBeVisible();
  await expect(buyers.getByRole('textbox')).toBeEditable();

  await button(sellers, 'Khoá cuộc trò chuyện').click();
  // Locking again must leave the buyer free to send another request, despite the two already
  // answered.
  await expect(button(buyers, 'Yêu cầu mở khoá')).toBeEnabled();
});
