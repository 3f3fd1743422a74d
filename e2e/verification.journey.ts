/*
 * These journeys check how a user proves to be in the district they saved, from the card on the
 * home screen and from the sheet that holds back posting. `start` prepares the user, a draft and
 * the first screen, and the tests differ in the position, the permissions and the backend faults
 * that they set. Results are read from the screen, and `verifications` shows which requests the
 * backend got, so a test can also prove that none or just one was sent.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';

import { button, callsTo, expect, leaveAndReturn, signInPhone, test } from './phone';

const VERIFY = '/private/locale/verifyLocale';
const inBinhThanh = { latitude: 10.8106, longitude: 106.7091 };

/**
 * Filters the backend's calls by the same path that the faults use with `POST ` in front.
 */
const verifications = (backend: Backend) => callsTo(backend, VERIFY);

/** Launches as a user with Bình Thạnh saved but unverified, and a draft post. The default position is in Quận 1. */
async function start(page: Page, backend: Backend) {
  // The id 12 comes back as `localeId` in the request that the first test expects.
  const person = backend.db.people.find(({ homeDistrictId }) => homeDistrictId === 12)!;
  person.districts[0]!.isVerified = false;
  // The unread messages tooltip would cover the sell button for a while.
  backend.db.conversations = [];
  await signInPhone(page, backend, { person });
  // An init script runs before the app's own scripts, so the draft is there when the app restores
  // its state. The inner value is JSON inside JSON, the form in which redux-persist keeps each
  // key.
  await page.addInitScript(() => {
    localStorage['persist:PostProduct'] = JSON.stringify({ infoDescriptionPost: '{"productName":"Ghế gỗ"}' });
  });
  await page.goto('/phone/');
  await button(page, 'Tôi đang ở đây!').waitFor();
}

test('verification fails with a reason outside the district and succeeds inside it', async ({
  page,
  backend,
  context,
}) => {
  await start(page, backend);
  // The double click must lead to one request: the list of bodies below has a single entry.
  await button(page, 'Tôi đang ở đây!').dblclick();
  await expect(page.getByText('Vị trí hiện tại của bạn không thuộc địa phương Bình Thạnh')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Vị trí khi tải dữ liệu' })).toBeInViewport();
  expect(verifications(backend).map(({ body }) => body)).toEqual([{ localeId: 12, lat: 10.7769, lng: 106.7009 }]);

  // The position changes before the next press, so the same button now gives the other result.
  await context.setGeolocation(inBinhThanh);
  await button(page, 'Quay lại').click();
  await button(page, 'Tôi đang ở đây!').click();
  await expect(page.getByText('Xác thực thành công')).toBeVisible();
  await expect(button(page, 'Tôi đang ở đây!')).toBeHidden();
});

test('posting waits for verification, which can be retried after network and server errors', async ({
  page,
  backend,
}) => {
  // With the position inside the district from the start, only the faults can make verification
  // fail.
  await page.context().setGeolocation(inBinhThanh);
  await start(page, backend);
  await button(page, 'Đăng bán').click();
  // A press within half a second of the last would count as a double tap.
  const verifyUntil = (message: string) =>
    expect(async () => {
      // `toPass` repeats the click together with the check, so a press that was ignored as a
      // double tap is made again. The 2 s limit leaves time for another try.
      await button(page, 'Xác thực ngay').click();
      await expect(page.getByText(message)).toBeVisible({ timeout: 2000 });
    }).toPass();

  backend.faults.offline = true;
  await verifyUntil('Lỗi internet, vui lòng kiểm tra kết nối');
  // The offline fault has to go first, or the request would not get as far as the 500.
  backend.faults.clear();
  backend.faults.set(`POST ${VERIFY}`, { status: 500, responseText: 'Máy chủ đang bận' });
  await verifyUntil('Máy chủ đang bận');
  backend.faults.clear();

  // An endless delay holds the response until `releaseResponse` is called, which keeps the busy
  // state in place long enough to check.
  const releaseResponse = backend.faults.set(`POST ${VERIFY}`, { delay: Infinity });
  await expect(async () => {
    await button(page, 'Xác thực ngay').click();
    await expect(button(page, 'Xác thực ngay')).toHaveAttribute('aria-busy', 'true', { timeout: 1000 });
  }).toPass();
  releaseResponse();
  await expect(page.getByText('Xác thực thành công!')).toBeVisible();
  await expect(page.getByText('Tiếp tục đăng bài cũ')).toBeVisible();
  await expect(button(page, 'Xác thực ngay')).toBeHidden();
});

test('the card and the sheet share one verification request', async ({ page, backend, context }) => {
  await context.setGeolocation(inBinhThanh);
  await start(page, backend);
  const releaseResponse = backend.faults.set(`POST ${VERIFY}`, { delay: Infinity });
  // The card's request is held open, so the sheet's button is pressed while it is still under way
  // and must join it.
  await button(page, 'Tôi đang ở đây!').click();
  await button(page, 'Đăng bán').click();
  await button(page, 'Xác thực ngay').click();
  await expect(button(page, 'Xác thực ngay')).toHaveAttribute('aria-busy', 'true');

  releaseResponse();
  await expect(page.getByText('Tiếp tục đăng bài cũ')).toBeVisible();
  expect(verifications(backend)).toHaveLength(1);
});

test('a user who denied location is sent to the settings and back', async ({ page, backend, context }) => {
  await context.clearPermissions();
  // Permissions that aren't listed here are denied.
  await context.grantPermissions(['camera']);
  await start(page, backend);
  await button(page, 'Đăng bán').click();
  await button(page, 'Xác thực ngay').click();
  await button(page, 'Cho quyền truy cập định vị').click();
  await expect(button(page, 'Mở quyền truy cập')).toBeVisible();

  // The permission changes first, so that the app finds it granted when the user returns.
  await context.grantPermissions(['geolocation']);
  await leaveAndReturn(page);
  await expect(page.getByText('Đã đổi quyền truy cập. Bạn hãy thực hiện xác thực lại.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Tại sao chúng tôi không thể xác thực' })).toBeVisible();
  await expect(page.getByText('Bạn đã chặn quyền truy cập')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Vị trí khi tải dữ liệu' })).toBeInViewport();
  // Granting the permission sends nothing by itself: the user has to verify again.
  expect(verifications(backend)).toEqual([]);
});

test("an expired session isn't reported as being in another district", async ({ page, backend }) => {
  await start(page, backend);
  backend.faults.set(`POST ${VERIFY}`, { status: 401 });
  await button(page, 'Tôi đang ở đây!').click();
  await expect(page.getByText('Phiên đăng nhập đã hết hạn.')).toBeVisible();
  await expect(page.getByText('Xác thực vị trí')).toBeHidden();
});

test('a refusal inside HTTP 200 shows its reason and stays on the screen', async ({ page, backend }) => {
  await start(page, backend);
  // HTTP succeeds here and only the `responseCode` in the body refuses, so the app can't judge by
  // the status alone.
  backend.faults.set(`POST ${VERIFY}`, { status: 200, responseCode: 403, responseText: 'Hệ thống đang bận' });
  await button(page, 'Tôi đang ở đây!').click();
  await expect(page.getByText('Hệ thống đang bận')).toBeVisible();
  // The message has to go away by itself, with the card still there for another try.
  await expect(page.getByText('Hệ thống đang bận')).toBeHidden();
  await expect(button(page, 'Tôi đang ở đây!')).toBeVisible();
});
