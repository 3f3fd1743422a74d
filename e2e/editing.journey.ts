/*
 * Checks that a seller can change or delete an own item even when the first request fails.
 * openEditor prepares the item in the backend, walks from the feed to the editor and returns the
 * backend's own object. The tests can thus look at that object after a save, or for it in the list
 * after a deletion.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';

import { addItems, button, callsTo, expect, signInPhone, test } from './phone';

const EDIT = '/private/product/edit-sell-a-product';

/** Opens the editor of an own item with a pitch, from the top of the feed. */
async function openEditor(page: Page, backend: Backend) {
  const seller = await signInPhone(page, backend);
  addItems(backend, 1);
  // The new item is the last in the list, so it must be added before this line.
  const item = backend.db.items.at(-1)!;
  Object.assign(item, { sellerId: seller.id, sellingType: 'PRIVATE', audioUrl: '/sounds/tune-1' });
  item.pictures = backend.db.items.slice(0, 3).map(({ pictures }) => pictures[0]!);

  await page.goto('/phone/');
  await page.getByText(item.name).click();
  await button(page, 'Tuỳ chọn khác').click();
  await page.getByText('Chỉnh sửa mặt hàng').click();
  await expect(page.getByLabel('Tên mặt hàng')).toHaveValue(item.name);
  return item;
}

test('a seller changes an item, after a refusal, without uploading its photos again', async ({ page, backend }) => {
  const item = await openEditor(page, backend);
  // Copied before the edit: of the three pictures, the last two should remain.
  const [, ...keptPictures] = item.pictures;
  await button(page, 'Xoá ảnh 1').click();
  await page.getByLabel('Giá bán').fill('');
  await expect(page.getByText('Vui lòng nhập giá bán')).toBeVisible();
  await expect(button(page, 'Lưu thay đổi')).toBeDisabled();
  await page.getByLabel('Giá bán').fill('1250000');
  await button(page, 'Xoá giọng rao').click();

  // The refusal arrives with HTTP status 200 and a responseCode of 403, so the status alone
  // doesn't reveal it. It happens once, which lets the second attempt succeed.
  backend.faults.set(`PUT ${EDIT}`, { status: 200, responseCode: 403, times: 1 });
  await button(page, 'Lưu thay đổi').click();
  await expect(page.getByRole('alertdialog', { name: 'Lỗi đăng bài' })).toBeVisible();
  await button(page, 'Đăng lại').click();
  await expect(page.getByText('Thành công!')).toBeVisible();
  await expect(page.getByText('Quản lý')).toBeVisible();

  expect(item).toMatchObject({ price: 1_250_000, pictures: keptPictures, audioUrl: undefined });
  // The two calls are the refused save and its repetition.
  expect(callsTo(backend, EDIT)).toHaveLength(2);
  expect(callsTo(backend, '/private/image-upload/multiple-size')).toEqual([]);
});

test('a seller deletes an item once the network is back', async ({ page, backend }) => {
  const item = await openEditor(page, backend);
  const remove = async () => {
    await button(page, 'Xoá').click();
    await button(page, 'Đồng ý').click();
  };
  backend.faults.offline = true;
  await remove();
  await expect(page.getByText('Xảy ra lỗi. Vui lòng thử lại')).toBeVisible();
  // The message has to disappear by itself before the deletion is tried again.
  await expect(page.getByText('Xảy ra lỗi. Vui lòng thử lại')).toBeHidden({ timeout: 10_000 });

  backend.faults.offline = false;
  await remove();
  await expect(page.getByText('Quản lý')).toBeVisible();
  expect(backend.db.items).not.toContain(item);
});
