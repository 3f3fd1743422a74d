/*
 * Sends push messages from the backend to a phone shown in a frame, and follows what a tap on them
 * does. The same message can appear in two places: as a banner inside the frame while the app is
 * open, and as a button on the page around it. Both tests wait until the backend holds a push
 * token before they send anything, because a message needs a registered device to go to.
 */
import { neighbours } from '../backend/features/accounts/samples';
import { sendPush } from '../backend/features/devices/push';

import { expect, signInPhone, test } from './phone';

test.use({ permissions: ['notifications'] });

/**
 * The tests find the banner by its text and the button outside the frame by its title, so the two
 * must stay different.
 */
const push = {
  title: 'Mặt hàng đã được duyệt',
  text: 'Ghế sofa của bạn đang được rao bán.',
  data: { action: 'YOUR_PRODUCT_APPROVED' as const },
};

test('a push message shows a banner, and tapping it navigates, even when the app is closed', async ({
  page,
  backend,
}) => {
  const guest = await signInPhone(page, backend);
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  const banner = phone.getByRole('button', { name: push.text });
  // Matches the tab only while it is selected, so its visibility tells which tab the app is on.
  const home = phone.getByRole('tab', { name: 'Mặt hàng', selected: true });
  const selling = phone.getByRole('tab', { name: 'Quản lý', selected: true });

  await expect(home).toBeVisible();
  await expect.poll(() => backend.db.pushTokens.size).toBe(1);
  sendPush(backend, guest, push);
  await banner.click();
  await expect(selling).toBeVisible();
  await expect(banner).toBeHidden();

  // Closes the app in the frame. The tap that follows is on the page outside it, and must both
  // bring the app back and lead to the right tab.
  await page.getByLabel('Closed').check();
  await expect(selling).toBeHidden();
  await page.getByRole('button', { name: push.title }).click();
  await expect(selling).toBeVisible();

  // Earlier messages aren't delivered again after a reload.
  await page.reload();
  await expect(home).toBeVisible();
  await expect(page.getByRole('button', { name: push.title })).toBeVisible();
  await expect(banner).toBeHidden();
});

test('a tapped push message keeps what is being written', async ({ page, backend }) => {
  const [member] = neighbours(backend.db);
  // The member has to belong to the group, whose page is opened by a link and then named in the
  // push message.
  const group = backend.db.groups.find(({ memberIds }) => memberIds.includes(member!.id))!;
  await signInPhone(page, backend, { person: member });
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  await expect.poll(() => backend.db.pushTokens.size).toBe(1);
  await page.getByLabel('Open a link on this phone').fill(`morvani://app/forumgroup?id=${group.id}`);
  await page.getByRole('button', { name: 'Open' }).click();
  await phone.getByRole('button', { name: 'Đăng bài' }).first().click();
  const composer = phone.getByPlaceholder('Viết tin của bạn...');
  await composer.fill('Có ai biết thợ sửa ống nước không?');

  const title = 'Bài mới trong hội';
  sendPush(backend, member!, { title, text: group.title!, data: { action: 'FORUM_GROUP', groupId: group.id } });
  await phone.getByRole('button', { name: title }).click();
  // The group's screen now covers the composer. Going back has to uncover the same composer with
  // its text, not a fresh one.
  await expect(composer).toBeHidden();
  await phone.getByRole('button', { name: 'Quay lại' }).click();
  await expect(composer).toHaveValue('Có ai biết thợ sửa ống nước không?');
});
