/*
 * Sets filters on a search, first in the filter screen and then through the chips above the
 * results, and compares the last request sent with each choice. Both tests begin with searchFor,
 * which signs in and runs a keyword search. The checks on the request are polled, because it may
 * leave after the screen has changed. Most of them match only the named fields, so cleared values
 * are checked by their absence.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';

import { button, callsTo, expect, field, signInPhone, test } from './phone';

test.describe.configure({ timeout: 60_000 });

/**
 * Without exact, a name also matches as part of a longer one regardless of case, so 'Nam' would
 * find 'Giày thể thao nam' too.
 */
const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name, exact: true });
const lastSearch = (backend: Backend) => expect.poll(() => callsTo(backend, '/public/product/search').at(-1)?.body);

async function searchFor(page: Page, backend: Backend, keyword: string) {
  await signInPhone(page, backend, { person: backend.db.people[0] });
  await page.goto('/phone/');
  await button(page, 'Tìm kiếm').click();
  await page.getByRole('textbox').fill(keyword);
  await page.keyboard.press('Enter');
  await expect(button(page, 'Tạo thông báo')).toBeVisible();
}

test('the filter narrows a search to one pair of shoes, and the chips widen it again', async ({ page, backend }) => {
  // The choices below are taken from this item's own attributes, so it must still be among the
  // results at the end.
  const shoes = backend.db.items.find(({ categoryId, statusId }) => categoryId === 120102 && statusId === 3)!;
  const { size, condition, authentic } = shoes.appendInfo;
  await searchFor(page, backend, 'giày');
  await button(page, 'Lọc').click();
  await expect(button(page, 'Áp dụng')).toBeDisabled();

  // The slider holds a position and not a distance: 5 is sent as toKm 15.
  await page.getByRole('slider').fill('5');
  await button(page, 'Loại mặt hàng').click();
  await radio(page, 'Giày dép').click();
  await radio(page, 'Nam').click();
  await button(page, 'Thể loại').click();
  await radio(page, 'Giày thể thao nam').click();
  await button(page, 'Cỡ giày').click();
  await page.getByText(size!.name, { exact: true }).filter({ visible: true }).click();
  await button(page, 'Tình trạng mặt hàng').click();
  await page.getByRole('radio').getByText(condition!.name, { exact: true }).click();
  // The dot requires something after the title, so this passes only once the chosen condition is
  // shown on the button.
  await expect(button(page, /^Tình trạng mặt hàng ./)).toBeVisible();
  await radio(page, 'Rẻ nhất').click();

  // 50,000,000 lies above the upper price of 9,000,000, so applying is refused. Leaving the upper
  // field then clears the lower one, and the request has only toPrice.
  await field(page, 'Giá bán từ').pressSequentially('50000000');
  await field(page, 'Giá bán đến').pressSequentially('9000000');
  await button(page, 'Áp dụng').click();
  await expect(page.getByText('Vui lòng nhập Giá bán từ <= Giá bán đến')).toBeVisible();
  await field(page, 'Giá bán đến').press('Tab');
  await expect(field(page, 'Giá bán từ')).toHaveValue('');
  await page.waitForTimeout(500); // The button ignores a second press until then.
  await button(page, 'Áp dụng').click();

  await lastSearch(backend).toMatchObject({
    search: 'giày',
    toKm: 15,
    catId: 120102,
    appendInfo: { size, condition },
    toPrice: 9_000_000,
    order: 'PRICE_LOW_TO_HIGH',
  });
  await expect(page.getByText(shoes.name).filter({ visible: true })).toBeVisible();

  await button(page, 'Loại giày').click();
  await page.getByRole('radio').getByText(authentic!.name, { exact: true }).click();
  await lastSearch(backend).toMatchObject({ appendInfo: { size, authentic } });
  await button(page, 'Nam').click();
  await radio(page, 'Nữ').click();
  await expect(button(page, 'Thể loại')).toBeVisible();
  // The kind of shoe depends on the gender. Without a gender its chip disappears, and the category
  // falls back from the narrow one to 12, all shoes.
  await button(page, 'Bỏ lọc Giới tính').click();
  await expect(button(page, 'Thể loại')).toBeHidden();
  await lastSearch(backend).toMatchObject({ catId: 12 });

  await button(page, 'Lọc, đang áp dụng').click();
  await button(page, 'Thiết lập lại').click();
  await button(page, 'Áp dụng').click();
  await expect(button(page, 'Lọc')).toBeVisible();
  await lastSearch(backend).not.toHaveProperty('catId');
});

test('the price and sort chips set and clear their values', async ({ page, backend }) => {
  await searchFor(page, backend, 'sách');
  await button(page, 'Giá').click();
  await button(page, '0 - 1tr').click();
  // A lower price of 0 has to be sent as a number and not dropped as empty.
  await lastSearch(backend).toMatchObject({ fromPrice: 0, toPrice: 1_000_000 });

  await button(page, '0 - 1Tr').click();
  // 2,500,000 exceeds the old upper price of 1,000,000. The chip then reads 'Trên 2.5Tr', so the
  // old limit is gone and doesn't cause an error.
  await field(page, 'Giá bán từ').fill('2500000');
  await button(page, 'Áp dụng').click();
  await expect(button(page, 'Trên 2.5Tr')).toBeVisible();
  await button(page, 'Bỏ lọc Giá').click();
  await lastSearch(backend).not.toHaveProperty('fromPrice');

  await button(page, 'Sắp xếp').click();
  await radio(page, /^Gần nhất/).click();
  await lastSearch(backend).toMatchObject({ order: 'NEAREST' });
  await button(page, 'Gần nhất').click();
  // Choosing the active order a second time clears it, and the chip gets its neutral label back.
  await radio(page, /^Gần nhất/).click();
  await expect(button(page, 'Sắp xếp')).toBeVisible();
  await lastSearch(backend).not.toHaveProperty('order');
});
