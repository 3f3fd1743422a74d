/*
 * Puts two people on separate phones against one backend and checks that following, inviting and
 * blocking by one of them reaches the other. openProfileTab signs a person in and stops at the
 * profile tab, and openPhone does the same in a new browser context. The tests then go back and
 * forth between the two pages, mostly without reloading them, so the screens have to pick up
 * changes on their own. The last test sends feedback from a phone in the desk page and answers it
 * there.
 */
import type { Browser, FrameLocator, Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import type { Person } from '../backend/core/db';

import { addConversation } from './conversation';
import { button, expect, signInPhone, test, text } from './phone';

test.describe.configure({ timeout: 120_000 });
// Closes the contexts that a test opened itself and leaves the fixture's own to Playwright. For
// that one the expression gives false, which Promise.all accepts.
test.afterEach(({ browser, context }) => Promise.all(browser.contexts().map(each => each !== context && each.close())));

async function openProfileTab(page: Page, backend: Backend, person: Person): Promise<Page> {
  await signInPhone(page, backend, { person });
  await page.goto('/phone/');
  await page.getByRole('tab', { name: 'Cá nhân' }).click();
  return page;
}

/**
 * A context of its own keeps the second sign-in apart from the first, and baseURL lets the
 * relative address in openProfileTab resolve.
 */
const openPhone = async (browser: Browser, backend: Backend, person: Person) =>
  openProfileTab(await (await browser.newContext({ baseURL: backend.url })).newPage(), backend, person);

/**
 * On the profile tab 'Quan tâm' counts a person's followers and 'Đang quan tâm' the people he or
 * she follows. With Huy following Lan, she has 1 of the former and he has 1 of the latter.
 */
const counter = (page: Page, count: number, name: string) => button(page, `${count} ${name}`);
/**
 * Several screens can each have a back button in the page; the last one is pressed. It takes a
 * page or a phone frame.
 */
const goBack = (phone: Pick<Page, 'getByRole'> | FrameLocator) => button(phone, 'Quay lại').last().click();

test('two people follow each other, until one removes and blocks the other', async ({ page, browser, backend }) => {
  const { buyer: lan, seller: huy } = addConversation(backend, 1);
  backend.db.follows = [{ followerId: huy.id, followedId: lan.id }];
  await openProfileTab(page, backend, lan);

  await counter(page, 1, 'Quan tâm').click();
  await text(page, huy.fullname).click();
  await button(page, 'Quan tâm').last().click();
  await goBack(page);
  await expect(button(page, `Bỏ quan tâm ${huy.fullname}`)).toBeVisible();
  await expect(text(page, 'Bạn quan tâm (1)')).toBeVisible();

  const other = await openPhone(browser, backend, huy);
  await counter(other, 1, 'Đang quan tâm').click();
  await expect(text(other, 'Quan tâm bạn (1)')).toBeVisible();
  await expect(text(other, lan.fullname)).toBeVisible();

  await button(page, `Hành động với ${huy.fullname}`).click();
  await button(page, 'Xóa người theo dõi').click();
  await button(page, 'Đồng ý').click();
  await expect(text(page, 'DANH SÁCH TRỐNG')).toBeVisible();
  // Lan removed Huy from her followers, so on his phone the number of people he follows has to
  // fall from 1 to 0.
  await goBack(other);
  await expect(counter(other, 0, 'Đang quan tâm')).toBeVisible();

  await goBack(page);
  // Both open the same conversation before the block, so that its effect can be watched in Huy's
  // open chat.
  for (const [phone, opponent] of [
    [page, huy],
    [other, lan],
  ] as const) {
    await phone.getByRole('tab', { name: 'Tin nhắn' }).click();
    await text(phone, opponent.fullname).first().click();
  }
  await button(page, 'Tuỳ chọn').click();
  await button(page, 'Chặn người dùng này').click();
  // Huy's page is neither reloaded nor touched: the block has to reach it by itself.
  await expect(text(other, 'Bạn đã bị chặn')).toBeVisible();
  await button(page, huy.fullname).first().click();
  await expect(button(page, 'Báo cáo')).toBeDisabled();
  await button(page, 'Bỏ chặn').last().click();
  await expect(button(page, 'Báo cáo')).toBeEnabled();
  // The profile has just lifted the block, so it is set again to give the list in the settings an
  // entry to lift.
  await goBack(page);
  await button(page, 'Tuỳ chọn').click();
  await button(page, 'Chặn người dùng này').click();
  await expect(button(page, 'Bỏ chặn')).toBeVisible();
  await goBack(page);

  await page.getByRole('tab', { name: 'Cá nhân' }).click();
  await button(page, 'Cài đặt tài khoản').click();
  await button(page, 'Người dùng đã chặn').click();
  await button(page, `Bỏ chặn ${huy.fullname}`).click();
  await expect(text(page, 'DANH SÁCH TRỐNG')).toBeVisible();
  expect(backend.db.blocks).toEqual([]);
});

test("a friend's code makes him a follower", async ({ page, context, browser, backend }) => {
  const [lan, huy] = backend.db.people;
  backend.db.follows = [];
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openProfileTab(page, backend, lan!);
  const other = await openPhone(browser, backend, huy!);

  // The fault must be in place before the invitation screen opens and asks for the code.
  backend.faults.set('GET /private/profile/getInviteCode', { status: 500 });
  await button(page, 'Mời bạn bè').click();
  await expect(button(page, 'Lấy lại mã')).toBeVisible();
  backend.faults.clear();
  await button(page, 'Lấy lại mã').click({ delay: 500 });
  await button(page, 'Sao chép mã').click();
  await expect(text(page, 'Sao chép thành công.')).toBeVisible();
  // The copied code is read back from the clipboard and typed on the other phone, so the copy
  // button is tested along with the invitation.
  const code = await page.evaluate(() => navigator.clipboard.readText());

  await button(other, 'Nhập mã mời bạn').click();
  const field = other.getByRole('textbox', { name: 'Vui lòng nhập mã mời bạn' });
  // An unknown code comes first: its error must close and leave the field ready for the real one.
  await field.fill('khongco');
  await button(other, 'Xác nhận').click();
  await expect(text(other, 'Tài khoản không tồn tại')).toBeVisible();
  await button(other, 'Đóng').click();
  await field.fill(code);
  await button(other, 'Xác nhận').click({ delay: 500 });
  await expect(counter(other, 1, 'Đang quan tâm')).toBeVisible();
  // Lan only goes back a screen, and her count must already include the new follower.
  await goBack(page);
  await expect(counter(page, 1, 'Quan tâm')).toBeVisible();
});

test.describe('on the desk page', () => {
  test.use({ permissions: ['notifications'] });

  test('the operator answers feedback with a photo', async ({ page, backend }) => {
    await signInPhone(page, backend, { person: backend.db.people[0] });
    await page.goto('/');
    const phone = page.frameLocator('#phone');
    await phone.getByRole('tab', { name: 'Cá nhân' }).click();
    await button(phone, 'Trợ giúp').click();
    await button(phone, 'Gửi phản hồi cho chúng tôi').click();

    backend.faults.set('POST /private/image-upload', { status: 500 });
    // The wait begins before the click and is awaited after it, since the chooser could open
    // before a later listener is registered.
    const chooser = page.waitForEvent('filechooser');
    await button(phone, 'Tải hình ảnh nếu có').click();
    await (await chooser).setFiles('src/assets/app/icon.png');
    await expect(text(phone, 'Đã xảy ra lỗi')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(button(phone, 'Đóng')).toBeHidden();
    backend.faults.clear();
    // No file is chosen this time, so the app must have kept the photo from the failed upload.
    await button(phone, 'Tải ảnh lại').click();
    await expect(button(phone, 'Xoá ảnh')).toBeVisible();
    await phone.getByRole('textbox').fill('Chữ hơi nhỏ');
    await button(phone, 'Gửi phản hồi').click();
    await expect(text(phone, 'Cảm ơn bạn đã gửi phản hồi cho Morvani.')).toBeVisible();

    await button(page, 'Answer').click();
    await expect(phone.getByRole('button', { name: /Cảm ơn bạn đã góp ý/ })).toBeVisible();
    await button(phone, /^Gửi phản hồi cho chúng tôi/).click({ delay: 500 });
    // The button's name says that there is a new answer. Once the answer has been read, the check
    // at the end expects the plain name again.
    await button(phone, 'Phản hồi của bạn, có trả lời mới').click();
    await text(phone, 'Chữ hơi nhỏ').first().click();
    await expect(button(phone, 'Xem ảnh')).toBeVisible();
    await expect(text(phone, /Morvani đã ghi nhận/)).toBeVisible();
    await goBack(phone);
    await expect(button(phone, 'Phản hồi của bạn')).toBeVisible();
  });
});
