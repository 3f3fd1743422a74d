import { resolve } from 'node:path';

import type { Page } from '@playwright/test';

import { button, expect, field } from './phone';

export const NAME = 'Giày chạy bộ màu cam';

/** Takes a photo with the camera and picks one; stays on the capture screen. A phone in a frame has its page's chooser. */
export async function takeTwoPhotos(phone: Pick<Page, 'getByRole'>, page: Page) {
  await button(phone, 'Chụp ảnh').click();
  await expect(button(phone, 'Xoá ảnh 1')).toBeVisible();
  const chooser = page.waitForEvent('filechooser');
  await button(phone, 'Chọn ảnh từ thư viện').click();
  await (await chooser).setFiles(resolve('src/assets/app/icon.png'));
  await expect(button(phone, 'Xoá ảnh 2')).toBeVisible();
}

/** Fills the posting form, pitch included, for a pair of shoes called `NAME`. */
export async function fillForm(page: Page) {
  await field(page, 'Tên mặt hàng').fill(NAME);
  await button(page, /^Loại mặt hàng/).click();
  for (const category of ['Giày dép', 'Nam', 'Giày thể thao nam']) {
    // A press in the same place within half a second would count as a double tap.
    await page.getByText(category, { exact: true }).filter({ visible: true }).click({ delay: 500 });
  }
  await field(page, 'Giá bán').pressSequentially('1250000');
  await field(page, 'Thông tin mặt hàng').fill('Mới chạy hai lần #thanh');
  await button(page, '#thanhly').click();
  await field(page, 'Hãng giày').fill('Biti’s');
  await button(page, 'Cỡ giày').click();
  await page.getByText('41', { exact: true }).filter({ visible: true }).click();

  await recordPitch(page);
}

/** Records two seconds. */
export async function recordPitch(phone: Pick<Page, 'getByRole' | 'getByText'>) {
  await button(phone, 'Thu âm giọng rao').click();
  await button(phone, 'Bắt đầu thu âm').click();
  await expect(phone.getByText(/^0?[2-9]\.\d\ds$/)).toBeVisible();
  await button(phone, 'Tạm dừng thu âm').click();
  await button(phone, 'Hoàn tất thu âm').click();
  await expect(button(phone, 'Nghe giọng rao')).toBeVisible();
}
