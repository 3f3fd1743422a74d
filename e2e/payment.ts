/*
 * Steps through the buyer's payment screens, from the buy-now item to the provider's page, for the
 * payment journeys. Many steps are tried without a network first and then repeated for real, and
 * the offline wrapper checks that the failed try changed no sale. The buyer's page must be
 * launched with the phone number used here, or the network cut won't reach it.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import type { Person } from '../backend/core/db';
import type { Item } from '../backend/features/products/records';
import { slugOf } from '../backend/features/products/text';

import { button, expect, launchAddress, pressUntil, signInPhone } from './phone';

export const BUYERS_PHONE = 1;
export const NO_INTERNET = 'Lỗi internet, vui lòng kiểm tra kết nối';
export const ADDRESS = '12 Nguyễn Huệ, Phường Bến Nghé, Quận 1';

/** A string must match a whole text. */
export const text = (page: Page, content: string | RegExp) =>
  page.getByText(content, { exact: true }).filter({ visible: true }).first();

/**
 * The provider's page is embedded in a frame, which locators made from `page` don't look into.
 */
export const provider = (page: Page) => page.frameLocator('iframe[title="Thanh toán sản phẩm"]');

/** Takes the buyer's network away for some steps, which must change no order and no item's status. */
export async function offline(page: Page, { db, faults }: Backend, steps: () => Promise<unknown>) {
  // An earlier step's toast mustn't pass for this one's.
  await expect(text(page, NO_INTERNET)).toBeHidden({ timeout: 10_000 });
  // Needs a deep copy: the backend's orders can change in place, and a plain reference would then
  // be compared with itself.
  const sales = () => structuredClone([db.orders, db.items.map(({ statusId }) => statusId)]);
  const before = sales();
  faults.setNetwork({ offline: true }, BUYERS_PHONE);
  await steps();
  faults.setNetwork({ offline: false }, BUYERS_PHONE);
  expect(sales()).toEqual(before);
}

export async function openBuyNowItem(page: Page, backend: Backend, buyer: Person, item: Item) {
  await signInPhone(page, backend, { person: buyer });
  await page.goto(launchAddress(`${backend.url}/products/${slugOf(item)}`, BUYERS_PHONE));
  await expect(button(page, /^Mua ngay giá/)).toBeVisible({ timeout: 20_000 });
}

/** The list of methods fails to load once. */
export async function fillReceipt(page: Page, backend: Backend, method: RegExp) {
  await page.getByRole('textbox', { name: 'Họ và tên người nhận' }).fill('Trần Thu Hà');
  await page.getByRole('textbox', { name: 'Địa chỉ nhận hàng' }).fill(ADDRESS);
  // The receipt is filled in first, so opening the methods is the only step that fails here.
  await offline(page, backend, () => pressUntil(button(page, /^Hình thức thanh toán/), text(page, 'Mất kết nối!')));
  await button(page, 'Tải lại').click();
  await page.getByRole('radio', { name: method }).click();
}

/** The first attempt has no network. */
export async function saveReceipt(page: Page, backend: Backend) {
  await offline(page, backend, () => pressUntil(button(page, 'Tiếp tục'), text(page, NO_INTERNET)));
  // What the buyer typed must still be there after the failed save, as it isn't typed again.
  await expect(page.getByRole('textbox', { name: 'Địa chỉ nhận hàng' })).toHaveValue(ADDRESS);
  await pressUntil(button(page, 'Tiếp tục'), text(page, 'Xác nhận thông tin'));
}

export async function chooseChannel(page: Page, name: RegExp) {
  // Names match exactly, so this doesn't press "Thanh toán ngay". The function ends with the
  // confirmation and leaves the outcome to the caller.
  await button(page, 'Thanh toán').click();
  await page.getByRole('radio', { name }).click();
  await button(page, 'Xác nhận').click();
}

/** Pays on the provider's page; the first attempt has no network. */
export async function pay(page: Page, backend: Backend, amount: string) {
  const payButton = button(provider(page), `Trả ${amount}`);
  await expect(payButton).toBeVisible();
  await offline(page, backend, async () => {
    await payButton.click();
    await expect(text(page, 'Xảy ra lỗi vui lòng tải lại')).toBeVisible();
  });
  // The reload button belongs to the app, not to the frame. `payButton` is looked up anew at each
  // use, so it finds the button in the reloaded frame.
  await button(page, 'Tải lại').click();
  await payButton.click();
}
