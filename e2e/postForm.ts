import type { Page } from '@playwright/test';

import { button, expect, field } from './phone';

export const NAME = 'Giày chạy bộ màu cam';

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

  await button(page, 'Thu âm giọng rao').click();
  await button(page, 'Bắt đầu thu âm').click();
  await expect(page.getByText(/^0?[2-9]\.\d\ds$/)).toBeVisible();
  await button(page, 'Tạm dừng thu âm').click();
  await button(page, 'Hoàn tất thu âm').click();
  await expect(button(page, 'Nghe giọng rao')).toBeVisible();
}
