import { expect, leaveAndReturn, signInPhone, test } from './phone';

test('a version that is too old shows nothing but the way to the update', async ({ page, backend }) => {
  const { username } = await signInPhone(page, backend);
  backend.db.storeVersion = '99.1.0';
  backend.db.remoteConfig.minimumVersion = '99.0.0';
  await page.goto('/phone/');

  // The check runs beside the start: on a busy machine the tabs show first.
  await expect(page.getByText(`trải nghiệm tốt hơn ${username} ơi!`)).toBeVisible({ timeout: 15_000 });
  await expect(page.getByRole('button')).toHaveCount(1);
  await page.getByRole('button', { name: 'Cập nhật' }).click();
  // A browser has no store.
  await expect(page.getByText('Xảy ra lỗi khi truy cập bản cập nhật. Vui lòng thử lại sau!')).toBeVisible();
});

test('maintenance shows on a return to the app, and goes once it is over', async ({ page, backend }) => {
  await signInPhone(page, backend);
  await page.goto('/phone/');
  const tabs = page.getByRole('tab', { name: 'Mặt hàng' });
  await expect(tabs).toBeVisible();

  backend.db.remoteConfig.maintenance = { maintaining: true, title: 'Đang bảo trì', message: 'Đến 2 giờ sáng' };
  await leaveAndReturn(page);
  await expect(page.getByText('Đang bảo trì')).toBeVisible();
  await expect(tabs).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(tabs).toBeVisible();

  backend.db.remoteConfig.maintenance.message = 'Đến 3 giờ sáng';
  await leaveAndReturn(page);
  await expect(page.getByText('Đến 3 giờ sáng')).toBeVisible();

  backend.db.remoteConfig.maintenance.maintaining = false;
  await leaveAndReturn(page);
  await expect(tabs).toBeVisible();
  await expect(page.getByText('Đang bảo trì')).toBeHidden();
});
