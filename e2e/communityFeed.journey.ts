/*
 * Covers a reader's actions on a feed thread and an author's own neighbourhood post. The first
 * test likes and saves in the feed, then checks that the thread's own screen, the feed and the
 * saved list agree. The second creates a post during a lost connection, sends it again, and
 * deletes it from the list of the author's posts.
 */
import { resolve } from 'node:path';

import type { Page } from '@playwright/test';

import { neighbours } from '../backend/features/accounts/samples';
import { isAnonymous } from '../backend/features/community/threads';

import { button, callsTo, expect, field, launchAddress, signInPhone, test, text } from './phone';

const CREATE = '/private/forum/zrk/create-thread';

const linkTo = (screen: string) => launchAddress(`morvani://app/gotoScreen?id=${screen}`);
const communityTab = (page: Page) => page.getByRole('tab', { name: 'Cộng đồng' }).last();

test('a thread saved and liked in the news feed is so in its own screen and in the saved list', async ({
  page,
  backend,
}) => {
  const [reader] = neighbours(backend.db);
  // Starting with nothing saved makes the count of 1 below stand for this thread alone.
  backend.db.savedThreads = [];
  // Takes the newest group thread by somebody else, since the presses below go to the first card
  // in the feed. The filter returns a new array, so sorting leaves the backend's order alone.
  const thread = backend.db.threads
    .filter(({ groupId, authorId }) => groupId && authorId !== reader!.id)
    .sort((one, other) => +other.createdAt - +one.createdAt)[0]!;
  thread.likedBy = [];
  await signInPhone(page, backend, { person: reader });
  await page.goto('/phone/');
  await communityTab(page).click();

  await expect(text(page, thread.description).first()).toBeVisible();
  await button(page, 'Thích, 0 lượt thích').first().click();
  await button(page, 'Lưu').first().click();
  await expect(button(page, 'Bài đã lưu, 1')).toBeVisible();
  expect(thread.likedBy).toEqual([reader!.id]);

  await text(page, thread.description).first().click();
  await expect(button(page, 'Bỏ thích, 1 lượt thích')).toBeVisible();
  await button(page, 'Bỏ thích, 1 lượt thích').click();
  await expect(button(page, 'Thích, 0 lượt thích')).toBeVisible();
  await button(page, 'Quay lại').click();

  // The like was taken back on the thread's own screen, so the card in the feed must follow it
  // down from 1 to 0.
  await expect(button(page, 'Thích, 0 lượt thích').first()).toBeVisible();
  await button(page, 'Bài đã lưu, 1').click();
  await expect(button(page, 'Bỏ lưu')).toHaveCount(1);
});

test('a neighbourhood post outlives a lost connection with its photo, and can be deleted again', async ({
  page,
  backend,
}) => {
  const [author] = neighbours(backend.db);
  await signInPhone(page, backend, { person: author });
  await page.goto(linkTo('CreateAThread'));
  await field(page, 'Viết tin của bạn...').fill('Ai thấy con mèo vàng này không?');
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Chọn ảnh').click();
  await (await chooser).setFiles(resolve('src/assets/app/icon.png'));
  await expect(button(page, 'Xoá ảnh')).toBeVisible();
  // The photo is uploaded as soon as it is chosen, and that has to finish before the connection is
  // cut.
  await expect.poll(() => callsTo(backend, '/private/image-upload/multiple-size')).toHaveLength(1);

  backend.faults.offline = true;
  await button(page, 'Đăng tin').click({ delay: 500 });
  await expect(page.getByText('Xảy ra lỗi. Vui lòng thử lại')).toBeVisible();
  await button(page, 'Đóng').last().click();
  backend.faults.offline = false;
  await button(page, 'Đăng tin').click({ delay: 500 });
  await expect(page.getByText('Đăng bài thành công!')).toBeVisible();
  // One recorded call means that the offline press never reached the backend and the second press
  // posted once.
  expect(callsTo(backend, CREATE)).toHaveLength(1);
  expect(backend.db.threads.filter(isAnonymous).at(-1)).toMatchObject({
    authorId: author!.id,
    imageNames: [expect.any(String)],
  });

  await page.goto(linkTo('CommunityActivesPage'));
  const post = text(page, 'Ai thấy con mèo vàng này không?');
  await expect(post).toBeVisible();
  await button(page, 'Tuỳ chọn').first().click();
  // A press on the sheet must not reach the card behind it.
  await text(page, 'Bạn muốn').click();
  await button(page, 'Xoá bài viết').click();
  await expect(post).toHaveCount(0);
  // The list's title shows that deleting leaves the author on the same screen.
  await expect(text(page, 'Tin của tôi')).toBeVisible();
});
