/*
 * Follows one greeting across two browser contexts that share a backend. The sender signs in,
 * writes it on the promotion screen and shares it; the stored record's id then builds the link
 * that the friend's page opens. The sharing has to finish first, because without the record there
 * is no link to follow.
 */
import { button, callsTo, expect, field, launchAddress, signInPhone, test, text } from './phone';

const PROMOTION_LINK = 'morvani://app/gotoScreen?id=Tet2021';
const greeting = 'Chúc cả nhà năm mới bình an!';

test('a greeting that one neighbour shares opens on a new phone, once its owner has signed in', async ({
  page,
  backend,
  browser,
}) => {
  const lan = await signInPhone(page, backend, { person: backend.db.people[1] });
  await page.goto(launchAddress(PROMOTION_LINK));
  await field(page, 'Lời chúc').fill(greeting);
  await page.getByRole('radio', { name: 'Thiệp 2' }).click();

  await button(page, 'Chia sẻ nhận quà').click();
  await expect(text(page, 'Đã sao chép liên kết')).toBeVisible();
  const invitation = backend.db.greetings.at(-1);
  expect(invitation).toMatchObject({ senderId: lan.id, cardId: 2, text: greeting });

  // A fresh context shares no cookies or storage with the sender's page, so the friend arrives
  // signed out.
  const friend = await (await browser.newContext({ baseURL: backend.url })).newPage();
  await friend.goto(launchAddress(`${backend.url}/event?id=${invitation!.id}`));
  await button(friend, 'Bắt đầu sử dụng').click();
  await friend.getByText('Vị trí hiện tại của bạn').click();
  await button(friend, 'Tiếp tục').click();
  await expect(text(friend, lan.fullname)).toBeVisible();
  await button(friend, 'Mở lời chúc').click();
  await expect(text(friend, greeting)).toBeVisible();
  await button(friend, 'Đóng').click();
  await expect(friend.getByText('Mặt hàng', { exact: true })).toBeVisible();
  // Matching against a one-element array also checks the length, so a status submitted twice would
  // fail.
  expect(callsTo(backend, '/private/event/submitInviteStatus')).toMatchObject([{ body: { status: true } }]);
});
