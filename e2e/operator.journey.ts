/*
 * Checks that an operator's settings, a minimum version and a maintenance notice, take over the
 * phone's screen. Both journeys write straight into the backend's data: the first before the app
 * loads, the second while it runs. A running app is then sent to the background and back, which is
 * when it picks up the change.
 */
import { expect, leaveAndReturn, signInPhone, test } from './phone';

test('an unsupported version shows only the update screen', async ({ page, backend }) => {
  const { username } = await signInPhone(page, backend);
  backend.db.storeVersion = '99.1.0';
  backend.db.remoteConfig.minimumVersion = '99.0.0';
  await page.goto('/phone/');

  // The version check runs in parallel with start-up, so on a busy machine the tabs show first.
  await expect(page.getByText(`trải nghiệm tốt hơn ${username} ơi!`)).toBeVisible({ timeout: 15_000 });
  // One button in total means that no tab or other control is offered beside the update.
  await expect(page.getByRole('button')).toHaveCount(1);
  await page.getByRole('button', { name: 'Cập nhật' }).click();
  // The web build has no app store to open.
  await expect(page.getByText('Xảy ra lỗi khi truy cập bản cập nhật. Vui lòng thử lại sau!')).toBeVisible();
});

test('the maintenance screen appears on returning to the app, and closes when maintenance ends', async ({
  page,
  backend,
}) => {
  await signInPhone(page, backend);
  await page.goto('/phone/');
  const tabs = page.getByRole('tab', { name: 'Mặt hàng' });
  await expect(tabs).toBeVisible();

  backend.db.remoteConfig.maintenance = { maintaining: true, title: 'Đang bảo trì', message: 'Đến 2 giờ sáng' };
  await leaveAndReturn(page);
  await expect(page.getByText('Đang bảo trì')).toBeVisible();
  await expect(tabs).toBeHidden();
  // Escape dismisses the notice although maintenance is still on, so the next return starts from
  // the tabs and has to bring the notice back with its new message.
  await page.keyboard.press('Escape');
  await expect(tabs).toBeVisible();

  backend.db.remoteConfig.maintenance.message = 'Đến 3 giờ sáng';
  await leaveAndReturn(page);
  await expect(page.getByText('Đến 3 giờ sáng')).toBeVisible();

  // The notice from the previous step is still open here, so the tabs can only reappear if the
  // return closes it.
  backend.db.remoteConfig.maintenance.maintaining = false;
  await leaveAndReturn(page);
  await expect(tabs).toBeVisible();
  await expect(page.getByText('Đang bảo trì')).toBeHidden();
});
