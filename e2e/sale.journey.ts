/*
 * Plays a sale from both sides against one backend: posting, chatting, marking as sold, confirming
 * and rating. The first test runs seller and buyer in separate browser contexts, while the others
 * prepare a conversation in the backend and drive a single phone. Where the other side has to act
 * without a screen, the tests call the backend directly. Results are checked on the screens and
 * also in the database and the recorded calls, which shows that doubled presses and failed
 * requests leave the right state.
 */
import type { Page } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { callBackend } from '../backend/core/callBackend';
import { ratingOf } from '../backend/features/ratings/reputation';
import { closeSale } from '../backend/features/sales/sales';

import { addConversation, chatAddress } from './conversation';
import { button, callsTo, expect, signInPhone, test, text } from './phone';
import { fillForm, NAME } from './postForm';

/**
 * A page and a frame locator both offer these two methods, so the same steps work on a phone
 * opened directly and on one inside the desk page.
 */
type Phone = Pick<Page, 'getByRole' | 'getByText'>;

test.describe.configure({ timeout: 120_000 });

/**
 * The double click on the send button checks that an impatient press doesn't rate twice. The first
 * test proves it by comparing the rating counts of both people.
 */
async function rate(phone: Phone, stars: number, reason: string) {
  await phone.getByRole('radio', { name: `${stars} sao` }).click();
  await phone.getByRole('checkbox', { name: 'Đúng giờ' }).click();
  await phone.getByRole('textbox', { name: 'Viết lý do của bạn (tùy chọn)' }).fill(reason);
  await button(phone, 'Gửi đánh giá').dblclick();
}

test('an item is posted, asked about and sold, and both sides rate each other', async ({ page, backend, browser }) => {
  const { db } = backend;
  const [seller, buyer] = [db.people[0]!, db.people[1]!];
  // Gives both people the same districts, as the buyer has to find the new item on his own start
  // page.
  buyer.districts = seller.districts;
  // A function, because the counts are read before and after the sale. The people may already have
  // ratings, so the test compares the growth and not fixed numbers.
  const ratingCounts = () => [seller, buyer].map(({ id }) => ratingOf(db, id).numberOfRating);
  const [sellerCount, buyerCount] = ratingCounts();

  await signInPhone(page, backend, { person: seller });
  await page.goto('/phone/');
  await button(page, 'Đăng bán').last().click();
  await button(page, 'Chụp ảnh').click();
  await expect(button(page, 'Xoá ảnh 1')).toBeVisible();
  await button(page, 'Xong').click();
  await fillForm(page);
  await button(page, 'Đăng bán').last().click();
  await expect(button(page, 'Tôi hài lòng')).toBeVisible();
  await page.keyboard.press('Escape');
  // A locator is resolved again at each use. The same one finds the item here and later proves
  // that it has left the list.
  const listing = page.getByRole('button', { name: NAME }).filter({ visible: true });
  await expect(listing).toBeVisible();

  // The buyer's phone is on the desk page, which delivers push messages.
  const desk = await (await browser.newContext({ permissions: ['notifications'] })).newPage();
  const buyerPhone = desk.frameLocator('#phone');
  await signInPhone(desk, backend, { person: buyer });
  await desk.goto('/');
  await buyerPhone.getByText(NAME).click();
  await button(buyerPhone, 'Chat với người bán').click();
  await expect(buyerPhone.getByRole('textbox', { name: 'Viết tin nhắn...' })).toBeVisible();

  await page.getByRole('tab', { name: 'Tin nhắn' }).click();
  await page.getByRole('button', { name: buyer.fullname }).first().click();
  await button(page, 'Đã bán').click();
  await page.getByRole('radio', { name: buyer.fullname }).click();
  await button(page, 'Xác nhận đã bán').click();
  await page.getByRole('checkbox', { name: 'Tôi đã giao hàng cho người mua.' }).click();
  await page.getByRole('checkbox', { name: 'Tôi đã nhận tiền từ người mua.' }).click();
  // Another double click: the check for exactly one mark-as-sold2 call further down would fail if
  // both presses went through.
  await button(page, 'Tôi chắc chắn').dblclick();
  await rate(page, 5, 'Hẹn đúng giờ');
  await expect(text(page, 'Chúc mừng bạn đã bán thành công!')).toBeVisible();
  await text(page, 'Đóng').click();

  // Nothing is reloaded on the buyer's phone. The question has to reach his open chat by itself
  // after the seller's confirmation.
  await button(buyerPhone, 'Tôi là người mua').click();
  await rate(buyerPhone, 4, 'Giày như mới');
  await expect(text(buyerPhone, 'Chúc mừng bạn đã mua thành công!')).toBeVisible();
  await text(buyerPhone, 'Đóng').click();

  expect(callsTo(backend, '/private/product/mark-as-sold2')).toHaveLength(1);
  expect(ratingCounts()).toEqual([sellerCount! + 1, buyerCount! + 1]);
  // The order follows the steps above: the seller rated first, so the buyer's rating comes before
  // the seller's.
  expect(db.ratings.slice(-2)).toMatchObject([
    { ratedId: buyer.id, stars: 5, badgeIds: [2], message: 'Hẹn đúng giờ' },
    { ratedId: seller.id, stars: 4, badgeIds: [2], message: 'Giày như mới' },
  ]);

  await expect(button(page, 'Đã bán')).toBeHidden();
  for (const phone of [page, buyerPhone]) {
    await expect(phone.getByRole('textbox', { name: 'Viết tin nhắn...' })).not.toBeEditable();
  }
  await button(buyerPhone, `~1.3Tr ${NAME}`).click();
  await expect(text(buyerPhone, 'Đã bán')).toBeVisible();
  // The brackets are escaped and the end is anchored. With 3 ratings before the sale, the text
  // must end in "(4)".
  await expect(text(buyerPhone, new RegExp(`\\(${sellerCount! + 1}\\)$`))).toBeVisible();
  await button(page, 'Quay lại').click();
  await page.getByRole('button', { name: buyer.fullname }).first().click();
  await expect(text(page, new RegExp(`\\(${buyerCount! + 1}\\)$`))).toBeVisible();
  await button(page, 'Quay lại').click();
  await page.getByRole('tab', { name: 'Quản lý' }).click();
  await expect(button(page, 'Gỡ bài').first()).toBeVisible();
  await expect(listing).toBeHidden();
  await button(page, 'Gỡ bài').first().click();
  await expect(text(page, 'Hoàn tất mua bán')).toBeVisible();
  // The test opened this context itself, so it also closes it.
  await desk.context().close();
});

test('a seller takes an item down from its page, after a lost network', async ({ page, backend }) => {
  const { conversation, item, seller } = addConversation(backend, 1);
  await signInPhone(page, backend, { person: seller });
  await page.goto(chatAddress(conversation));
  await page.getByRole('button', { name: item.name }).click();
  await button(page, 'Tuỳ chọn khác').last().click();
  await button(page, 'Xác nhận đã bán').click();
  await page.getByRole('radio', { name: 'Tôi bán bên ngoài ứng dụng' }).click();
  await button(page, 'Xác nhận đã bán').click();
  // The network fails just for the confirmation. The dialog must stay open with its button, so
  // that the same press can be repeated once the faults are cleared.
  backend.faults.offline = true;
  await button(page, 'Tôi chắc chắn').click();
  await expect(text(page, 'Lỗi internet, vui lòng kiểm tra kết nối')).toBeVisible();
  backend.faults.clear();
  // The delay holds the button down for 500 ms, so the click lands after the double-tap lock of
  // the failed press.
  await button(page, 'Tôi chắc chắn').click({ delay: 500 });

  await expect(text(page, 'Thành công!')).toBeVisible();
  await expect(text(page, 'Đã bán')).toBeVisible();
  expect(item.statusId).toBe(PRODUCT_STATUS.DA_BAN);
  // A sale outside the app has no buyer to confirm it, so the item changes its status but no sale
  // is recorded.
  expect(backend.db.sales.some(({ itemId }) => itemId === item.id)).toBe(false);
});

test('a confirmation that failed to load comes back at the next launch, and can be denied', async ({
  page,
  backend,
}) => {
  const { conversation, item, buyer } = addConversation(backend, 1);
  // Closing the sale in the backend before the first launch means that the question is already
  // waiting when the buyer opens the app.
  closeSale(backend, item, conversation);
  // Only the request for the details fails, the rest of the app loads. The trailing star lets the
  // pattern match a query string too.
  await page.route('**/buyer-get-rating-detail*', route => route.abort());
  await signInPhone(page, backend, { person: buyer });
  await page.goto('/phone/');
  await expect(button(page, 'Tải lại')).toBeVisible();
  await expect(button(page, 'Để sau')).toBeVisible();

  await page.unroute('**/buyer-get-rating-detail*');
  await page.reload();
  await button(page, 'Không phải tôi').click();
  await expect(text(page, 'Bạn là người mua mặt hàng này?')).toBeHidden();
  // Denying doesn't put the item back on sale, and it doesn't leave it at DA_BAN either: the
  // seller still has to choose a buyer.
  expect(item.statusId).toBe(PRODUCT_STATUS.DA_BAN_VA_CHUA_CHON_NGUOI_MUA);
});

test('push messages lead a seller to choose the buyer again and to rate back', async ({ page, backend, context }) => {
  const { conversation, item, buyer, seller } = addConversation(backend, 1);
  // Acts for the buyer without a second phone. Fields are spread last, so they add to the
  // conversation id and could also replace it.
  const asBuyer = (request: string, fields?: object) =>
    callBackend(backend, request, {
      token: backend.signIn(buyer),
      body: { conversationId: conversation.id, ...fields },
    });
  await context.grantPermissions(['notifications']);
  await signInPhone(page, backend, { person: seller });
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  // The pushes below are sent at once, so the phone must have registered its token first or they
  // would have nowhere to go.
  await expect.poll(() => backend.db.pushTokens.size).toBe(1);

  closeSale(backend, item, conversation);
  await asBuyer('POST /private/chat/im-not-a-buyer');
  await button(phone, /Bạn đã bán cho ai/).click();
  await expect(phone.getByRole('radio', { name: buyer.fullname })).toBeVisible();

  // The denial undid the choice of buyer, so the sale is closed again before the buyer can rate.
  // This second round leads to the other push message.
  closeSale(backend, item, conversation);
  await asBuyer('POST /private/rating', { toUserId: seller.id, rating: 5, badges: [], message: '' });
  // The banner's card stays mounted, and with it the double-tap lock of the press above.
  await button(phone, /Hãy đánh giá lại/).click({ delay: 500 });
  await rate(phone, 4, 'Trả tiền ngay');
  await expect(text(phone, 'Chúc mừng bạn đã bán thành công!')).toBeVisible();
  expect(backend.db.ratings.at(-1)).toMatchObject({ raterId: seller.id, ratedId: buyer.id, stars: 4 });
});
