import { sendPush } from '../backend/features/devices/push';

import { expect, signInPhone, test } from './phone';

test.use({ permissions: ['notifications'] });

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
  const home = phone.getByRole('tab', { name: 'Mặt hàng', selected: true });
  const selling = phone.getByRole('tab', { name: 'Quản lý', selected: true });

  await expect(home).toBeVisible();
  await expect.poll(() => backend.db.pushTokens.size).toBe(1);
  sendPush(backend, guest, push);
  await banner.click();
  await expect(selling).toBeVisible();
  await expect(banner).toBeHidden();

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
