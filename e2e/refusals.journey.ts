/*
 * Drives the phone app through calls that the backend refuses, and checks what the user is shown
 * and which state survives. Each test signs in, then arms faults by call name before the step that
 * makes those calls. Arming a refusal returns the function that lifts it, so a test can lift one
 * and retry in the page to see the screen recover. Refusals that aren't lifted stay in force for
 * the later steps of the same test.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';

import { button, expect, launchAddress, signInPhone, test } from './phone';

const REASON = 'Hệ thống đang bận';

/** Responds with HTTP 200 and an error `responseCode` until the returned function is called. */
const refuse = ({ faults }: Backend, call: string, responseCode = 403) =>
  faults.set(call, { status: 200, responseCode, responseText: REASON });

/**
 * An assertion on a locator fails when several elements match, so copies of the reason on hidden
 * screens are filtered out.
 */
const reason = (page: Page) => page.getByText(REASON).filter({ visible: true });

/**
 * Waits until the alert is gone, so that a later call can't match the one already dealt with.
 */
async function dismissAlert(page: Page, text: string) {
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText(text);
  await alert.getByRole('button').click();
  await expect(alert).toBeHidden();
}

test('a refused item list shows the reason instead of looking empty', async ({ page, backend }) => {
  await signInPhone(page, backend);
  // Only this refusal is lifted later. The two below stay armed, because the neighbours tab and
  // the advertisement page are opened afterwards and must still be refused.
  const acceptFeed = refuse(backend, 'GET /public/product');
  refuse(backend, 'GET /private/follow/getProductsOfFollowing');
  refuse(backend, 'GET /public/advertising/getPickAdsProducts');

  await page.goto('/phone/');
  await expect(reason(page)).toBeInViewport();
  acceptFeed();
  await button(page, 'Tải lại').click();
  await expect(reason(page)).toBeHidden();

  await page.getByText('Từ hàng xóm').click();
  await expect(page.getByText('Người bán uy tín xung quanh')).toBeInViewport();
  await expect(reason(page)).toBeInViewport();

  await page.goto(launchAddress(`morvani://app/ads?id=${backend.db.advertisements[0]!.id}&name=Sale`));
  await expect(page.getByRole('heading', { name: 'Sale' })).toBeVisible();
  await expect(reason(page)).toBeInViewport();
});

test('a refused follow leaves the seller unfollowed', async ({ page, backend }) => {
  await signInPhone(page, backend);
  refuse(backend, 'POST /private/follow');
  await page.goto('/phone/');
  await page.getByText('Từ hàng xóm').click();

  const follow = page.getByRole('group').first().getByRole('button', { name: 'Quan tâm', exact: true });
  // The wait starts before the click, since a response that came before it would be missed.
  const response = page.waitForResponse('**/private/follow');
  await follow.click();
  await response;

  // The follow has settled only when the spinner is gone. Checking the label earlier could pass
  // before the refusal has had its effect.
  await expect(page.getByRole('group').first().getByRole('progressbar')).toBeHidden();
  await expect(follow).toHaveText('Quan tâm');
});

test('refused categories show the reason, and never replace the stored ones', async ({ page, backend }) => {
  await signInPhone(page, backend);
  const accept = refuse(backend, 'GET /public/category');
  await page.goto('/phone/');
  await button(page, 'Tuỳ chỉnh trang chủ').click();
  await expect(reason(page)).toBeVisible();

  accept();
  await button(page, 'Thử lại').click();
  await expect.poll(() => page.evaluate(() => localStorage['persist:CategoryListPersistent'])).toContain('Sách');

  // The stored categories now contain 'Sách'. The call is refused again and the page reloaded, so
  // a checkbox for 'Sách' can only come from storage.
  refuse(backend, 'GET /public/category');
  const response = page.waitForResponse('**/public/category');
  await page.reload();
  await response;
  await button(page, 'Tuỳ chỉnh trang chủ').click();
  await expect(page.getByRole('checkbox', { name: 'Sách' })).toBeVisible();
});

test('a refused district search or save shows the reason', async ({ page, backend }) => {
  await signInPhone(page, backend);
  const accept = refuse(backend, 'GET /private/locale/getAroundLocales');
  // Stays armed while the search refusal is lifted, so the dialog gets as far as saving and fails
  // there.
  refuse(backend, 'POST /private/locale/useLocale');
  await page.goto('/phone/');
  await button(page, 'Khu vực: Quận 1').click();
  await button(page, 'Thêm địa điểm').click();
  await expect(reason(page)).toBeVisible();

  accept();
  await button(page, 'Thử lại').click();
  await button(page, 'Quận 3').click();
  await page.getByLabel('Nhà/Cơ quan/Công ty/...').fill('Cơ quan');
  await button(page, 'Lưu tên này').click();
  await dismissAlert(page, REASON);
});

test('signing in reports a captive portal and refusals, and keeps the meaning of 508', async ({ page, backend }) => {
  const SEND_CODE = 'POST /public/otp/sendOTPForRegister';
  const submit = async () => {
    // A button ignores a second press within 500 ms.
    await page.clock.fastForward(600);
    await button(page, 'Tiếp tục').click();
  };
  // The clock has to be installed before the page loads, so that the app's timers run on it and
  // fastForward in submit can move them.
  await page.clock.install();
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await page.getByText('Cá nhân').click();
  await page.getByText('Đăng ký/Đăng nhập').click();
  await page.getByLabel('Email').fill('lan@morvani.test');

  // HTML with status 200 stands for a network login page: the call succeeds but its body isn't the
  // expected answer, so the app must report a connection error. It applies once.
  backend.faults.set(SEND_CODE, { status: 200, body: '<html>Hotel Wi-Fi</html>', times: 1 });
  await submit();
  await dismissAlert(page, 'Lỗi internet, vui lòng kiểm tra kết nối');

  const accept = refuse(backend, SEND_CODE);
  await submit();
  await dismissAlert(page, REASON);
  accept();

  // Code 508 carries the same reason text as the 403 above, yet it must lead to the password field
  // instead of an alert. The alert at the end therefore comes from the refused login.
  refuse(backend, SEND_CODE, 508);
  refuse(backend, 'POST /public/login/tolvo-login');
  await submit();
  await page.getByLabel('Mật khẩu', { exact: true }).fill('batmi123');
  await submit();
  await dismissAlert(page, REASON);
});
