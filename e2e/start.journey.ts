/*
 * Follows a newcomer from the first launch to the feed, once with a known position and once
 * without. Both paths add an item beforehand and end when it shows in the feed. They share the
 * closing steps in `viewItems`, and then check on the backend that the chosen district has arrived
 * there.
 */
import type { Page } from '@playwright/test';

import { addItems, callsTo, expect, test } from './phone';

/** Skips the invitation to post and the tour. */
async function viewItems(page: Page) {
  await page.getByRole('button', { name: 'Xem mặt hàng' }).click();
  await page.getByRole('button', { name: 'Bỏ qua' }).click();
}

test('allowing location selects the district, and the next launch opens the feed', async ({ page, backend }) => {
  test.slow(true, 'A full first launch and a second one.');
  addItems(backend, 1);
  await page.goto('/phone/');
  await page.getByRole('button', { name: 'Bắt đầu sử dụng' }).click();
  const next = page.getByRole('button', { name: 'Tiếp tục' });
  await expect(next).toBeDisabled();
  await page.getByText('Vị trí hiện tại của bạn').click();
  // A hurried double press must neither skip a step nor create a second guest; the list of guests
  // below has room for exactly one.
  await next.dblclick();
  await viewItems(page);

  const item = page.getByText('#1 ');
  await expect(item).toBeVisible();
  const guests = backend.db.people.filter(({ accountType }) => accountType === 'GUEST');
  expect(guests.map(({ districts }) => districts)).toEqual([
    [expect.objectContaining({ aliasName: 'Quận 1', isCurrent: true, isVerified: true })],
  ]);

  // Loads the app again with its storage intact. The item has to appear without any of the
  // introduction being pressed through.
  await page.reload();
  await expect(item).toBeVisible();
});

test.describe('without a position', () => {
  // Takes away the permission for geolocation, so asking for the current position fails and the
  // district must be chosen by hand.
  test.use({ permissions: [] });

  test('a newcomer picks a district and can retry each step after a network error', async ({ page, backend }) => {
    addItems(backend, 1);
    await page.goto('/phone/');
    await page.getByRole('button', { name: 'Bắt đầu sử dụng' }).click();
    await page.getByText('Vị trí hiện tại của bạn').click();
    const next = page.getByRole('button', { name: 'Tiếp tục' });
    await expect(next).toBeEnabled();

    const continueAfterNetworkError = async () => {
      // The first press must fail with a message and leave the step as it was, so that the same
      // button works once the network is back.
      backend.faults.offline = true;
      await next.click();
      await expect(page.getByText('Lỗi internet, vui lòng kiểm tra kết nối')).toBeVisible();
      backend.faults.offline = false;
      await page.getByRole('button', { name: 'Đóng' }).click();
      // A button ignores a second press within 500 ms.
      await page.waitForTimeout(500);
      await next.click();
    };
    await continueAfterNetworkError();

    await page.getByPlaceholder('Hãy chọn quận/huyện bạn ở?').fill('binh th');
    await page.getByRole('button', { name: 'Bình Thạnh' }).click();
    // The same failure again, now on the step that sends the chosen district.
    await continueAfterNetworkError();
    await viewItems(page);

    await expect(page.getByText('#1 ')).toBeVisible();
    // The latest request for items carries the id of the picked district in its header, so the
    // choice also governs what the feed loads.
    expect(callsTo(backend, '/public/product').at(-1)!.headers.localeid).toBe('12');
  });
});
