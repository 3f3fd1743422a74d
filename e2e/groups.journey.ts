/*
 * Takes a group from founding to deletion with two members in separate browser contexts. The
 * founder creates it and sends an invitation, the friend joins from the notification, and the
 * founder then deletes it while the friend's screen is still open. Both pages talk to the same
 * backend, so the order of the steps on the two phones matters.
 */
import { resolve } from 'node:path';

import { neighbours } from '../backend/features/accounts/samples';
import { isStoredPicture } from '../backend/features/pictures/pictures';

import { button, callsTo, expect, field, launchAddress, signInPhone, test, text } from './phone';

test('one neighbour founds a group and invites another, who joins from the notification', async ({
  page,
  backend,
  browser,
}) => {
  test.slow();
  const { db } = backend;
  const [founder, friend] = neighbours(db);
  // Keeps just the events that lead to group management, so the first banner opens that screen.
  db.events = db.events.filter(
    ({ payload }) => payload?.action === 'OPEN_SCREEN_ANY' && payload.id === 'GroupManagement',
  );
  db.notifications = [];

  await signInPhone(page, backend, { person: founder });
  await page.goto('/phone/');
  await button(page, /^Sự kiện 1 trên/).click();
  await button(page, 'Tạo hội').click();
  // The wait starts before the click, since a file chooser that opened earlier would be missed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Tải ảnh đại diện của hội').click();
  await (await chooser).setFiles(resolve('src/assets/app/icon.png'));
  await field(page, 'Tên hội của bạn').fill('Hội đan len');
  await field(page, 'Mục đích lập hội').fill('Đan len mỗi tối thứ sáu.');
  await expect.poll(() => callsTo(backend, '/private/image-upload/multiple-size')).toHaveLength(1);
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);

  // The first submission fails offline and the second reuses the filled form, so the entries have
  // to survive the error.
  backend.faults.offline = true;
  await button(page, 'Tạo hội').last().click();
  await expect(text(page, 'Lỗi')).toBeVisible();
  await button(page, 'Đóng').last().click();
  backend.faults.offline = false;
  // The delay holds the mouse button down for half a second, which keeps this press clear of the
  // one that closed the error.
  await button(page, 'Tạo hội').last().click({ delay: 500 });
  await page.getByRole('checkbox', { name: friend!.fullname }).click();
  await button(page, 'Gửi 1 lời mời').click();
  await expect(text(page, 'Hội của tôi')).toBeVisible();
  // The reference is kept, and the check of memberIds after the friend joins reads this same
  // object. Until then an invited person is not a member.
  const group = db.groups.at(-1)!;
  expect(group).toMatchObject({ title: 'Hội đan len', ownerId: founder!.id, memberIds: [founder!.id] });
  expect(isStoredPicture(group.cover!)).toBe(true);

  const friendPage = await (await browser.newContext()).newPage();
  await signInPhone(friendPage, backend, { person: friend });
  await friendPage.goto('/phone/');
  await button(friendPage, /^Thông báo/).click();
  await friendPage.getByText(`${founder!.fullname} mời bạn tham gia hội`).click();
  await expect(text(friendPage, 'Hội đan len').first()).toBeVisible();
  await expect(button(friendPage, 'Tuỳ chọn hội')).toBeHidden();
  await button(friendPage, 'Tham gia hội').click();
  await expect(button(friendPage, 'Đăng bài')).toBeVisible();
  expect(group.memberIds).toEqual([founder!.id, friend!.id]);

  await page.goto(launchAddress(`morvani://app/forumgroup?id=${group.id}`));
  await expect(text(page, '2 thành viên')).toBeVisible();
  await button(page, 'Tuỳ chọn hội').click();
  await button(page, 'Xoá hội').click();
  await expect(text(page, 'Xóa hội thành công')).toBeVisible();

  // The friend's page has not been reloaded, so it still offers to leave a group that is already
  // gone.
  await button(friendPage, 'Tuỳ chọn hội').click();
  await expect(button(friendPage, 'Xoá hội')).toBeHidden();
  await button(friendPage, 'Rời hội').click();
  await expect(text(friendPage, 'Hội này không còn tồn tại')).toBeVisible();
  await friendPage.context().close();
});
