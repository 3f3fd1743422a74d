/*
 * These tests check the notification list, following back and the notification settings, comparing
 * the screen with the backend's records. Actions on the screen reach the backend a little later,
 * so its state is mostly polled. Seen and opened are separate marks on an entry, and the first
 * test follows them apart.
 */
import { callBackend } from '../backend/core/callBackend';

import { button, callsTo, expect, signInPhone, test } from './phone';

test.use({ permissions: ['notifications'] });

/**
 * Matches the bell with or without a count, as in "Thông báo" and "Thông báo, 5", but no longer
 * label.
 */
const bell = /^Thông báo(, \d+)?$/;
const CLICKED = '/private/notification/click-notification';

test('the bell clears its count, a press opens an entry, and both outlive a reload', async ({ page, backend }) => {
  const [person] = backend.db.people;
  await signInPhone(page, backend, { person });
  // Filters anew on each call, so it sees later entries, and reverses a copy to put the last added
  // first. The elements are the backend's own objects, so the date set below takes effect there.
  const entries = () => backend.db.notifications.filter(({ personId }) => personId === person!.id).reverse();
  const unopened = entries().filter(({ clickedAt }) => !clickedAt).length;
  // Shortly after midnight all sample entries are from yesterday.
  entries()[0]!.createdAt = new Date();
  await page.goto('/phone/');

  await button(page, 'Thông báo, 5').click();
  await expect(page.getByText('Hôm nay', { exact: true })).toBeVisible();
  await expect.poll(() => entries().every(({ isSeen }) => isSeen)).toBe(true);
  // Showing the list marks the entries as seen but opens none, so this count must not have moved.
  expect(entries().filter(({ clickedAt }) => !clickedAt)).toHaveLength(unopened);

  await page.getByText('Mặt hàng đã được duyệt').click();
  await expect(page.getByRole('tab', { name: 'Quản lý', selected: true })).toBeVisible();
  await expect.poll(() => callsTo(backend, CLICKED)).toHaveLength(1);

  await page.reload();
  await button(page, 'Thông báo').click();
  await expect(page.getByText('Hôm nay', { exact: true })).toBeVisible();
  // Exactly one entry was pressed before the reload.
  expect(entries().filter(({ clickedAt }) => !clickedAt)).toHaveLength(unopened - 1);
  await button(page, 'Đọc tất cả').click();
  await expect.poll(() => entries().every(({ clickedAt }) => clickedAt)).toBe(true);
});

test('a new follower is listed and followed back', async ({ page, backend }) => {
  const { db } = backend;
  const [person, other] = db.people;
  db.follows = [];
  await signInPhone(page, backend, { person });
  await page.goto('/phone/');
  // The app must be running before the follow is made, so that the entry arrives while it is open.
  await expect(button(page, bell)).toBeVisible();

  // Acts as the other person directly on the backend, so no second browser is needed.
  const token = backend.signIn(other!);
  await callBackend(backend, 'POST /private/follow', { token, body: { followUserId: person!.id } });
  await button(page, bell).click();
  await expect(page.getByText(`${other!.fullname} vừa quan tâm bạn.`)).toBeVisible();
  await button(page, 'Quan tâm').first().click();
  await expect.poll(() => db.follows).toContainEqual({ followerId: person!.id, followedId: other!.id });
});

test('a setting is saved, and one that could not be saved goes back', async ({ page, backend, context }) => {
  const [person] = backend.db.people;
  await signInPhone(page, backend, { person });
  await page.goto('/phone/');
  await page.getByRole('tab', { name: 'Cá nhân' }).click();
  await page.getByText('Cài đặt tài khoản').click();
  await page.getByText('Cài đặt thông báo').click();

  const followers = page.getByRole('switch', { name: 'Người quan tâm' });
  await followers.click();
  // The settings may be absent until the first save, hence the optional access.
  await expect.poll(() => person!.notificationSettings?.settingFollowNotification).toBe(false);
  await expect(followers).not.toBeChecked();

  // Cuts the browser's connection, so the change cannot be saved and the switch has to return to
  // its stored state.
  await context.setOffline(true);
  await page.getByRole('switch', { name: 'Tin nhắn' }).click();
  await expect(page.getByText('Lỗi internet, vui lòng kiểm tra kết nối')).toBeVisible();
  // The backend may have it all the same, so the switch waits until that can be asked.
  await expect(page.getByRole('switch', { name: 'Tin nhắn' })).not.toBeChecked();
  await context.setOffline(false);
  await expect(page.getByRole('switch', { name: 'Tin nhắn' })).toBeChecked();
  // With followers already off, this turns off the second switch too, and the notice appears. Its
  // button turns both on again, as the expected object shows.
  await page.getByRole('switch', { name: 'Tin nhắn' }).click();
  await expect(page.getByText('Chức năng thông báo đã tắt')).toBeVisible();
  await button(page, 'Mở thông báo').click();
  await expect
    .poll(() => person!.notificationSettings)
    .toEqual({
      settingAskMessageNotification: true,
      settingFollowNotification: true,
    });
  await expect(followers).toBeChecked();
});
