import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';

import { drag } from './drag';
import { addItems, callsTo, expect, signInPhone, test } from './phone';

const FEED = 'GET /public/product';
const offsetsAsked = (backend: Backend) => callsTo(backend, '/public/product').map(({ query }) => Number(query.offset));

const item = (page: Page, number: number) => page.getByText(new RegExp(`^#${number} `));

/** Fails at an item that is missing, or is there twice. */
async function read(page: Page, from: number, to: number) {
  for (let number = from; number <= to; number++) {
    await item(page, number).evaluate(name => name.scrollIntoView({ block: 'center' }));
  }
}

test('a neighbour sees what is for sale around him, however slow the banners are', async ({ page, backend }) => {
  addItems(backend, 1);
  await signInPhone(page, backend);
  backend.faults.set(/loadEvents|getBiddingProducts/, { delay: Infinity });
  await page.goto('/phone/');

  await expect(item(page, 1)).toBeVisible();
  const picture = page.locator('img[src*="/pictures/md/"]').first();
  await expect.poll(() => picture.evaluate((img: HTMLImageElement) => img.naturalWidth)).toBeGreaterThan(100);
});

test('a lost network says so, and the feed comes once it is back', async ({ page, backend }) => {
  addItems(backend, 1);
  await signInPhone(page, backend);
  backend.faults.offline = true;
  await page.goto('/phone/');
  await expect(page.getByText('Mất kết nối!')).toBeVisible();

  backend.faults.offline = false;
  await page.getByRole('button', { name: 'Tải lại' }).dblclick();

  await expect(item(page, 1)).toBeVisible();
  await expect(page.getByText('Mất kết nối!')).toBeHidden();
});

test('a reload that fails under the banners is seen, and the next is read from its start', async ({
  page,
  backend,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  addItems(backend, 60);
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await expect(page.getByRole('button', { name: /^Sự kiện 1/ })).toBeVisible();
  await expect(page.getByText('Đang thắng').first()).toBeVisible();

  backend.faults.set(FEED, { status: 500, times: 1 });
  await drag(page, [200, 200], [200, 450]);

  await expect(page.getByText('Mất kết nối!')).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('button', { name: 'Tải lại' })).toBeInViewport({ ratio: 1 });

  await page.getByRole('button', { name: 'Tải lại' }).click();
  await expect(item(page, 1)).toBeInViewport();
  expect(offsetsAsked(backend)).toEqual([0, 0, 0]);
});

test('every item comes once, also across a page that fails', async ({ page, backend }) => {
  test.slow();
  addItems(backend, 50);
  backend.db.items = backend.db.items.slice(-50);
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await expect(item(page, 1)).toBeVisible();

  backend.faults.set(FEED, { status: 500, times: 1 });
  await read(page, 1, 20);
  await expect(page.getByText('LỖI HIỂN THỊ MẶT HÀNG')).toBeVisible();
  // Whatever is posted meanwhile waits for the next refresh.
  addItems(backend, 3);
  await page.getByRole('button', { name: 'Tải tiếp' }).click();
  await read(page, 21, 50);

  await expect(page.getByRole('button', { name: 'Tạo ngay' })).toBeVisible();
  expect(offsetsAsked(backend)).toEqual([0, 24, 24, 48]);

  await page.getByRole('tab', { name: 'Mặt hàng' }).click();
  await expect(page.getByText('Đồ xung quanh')).toBeInViewport();
});

test('an empty neighbourhood says so, and a pull brings what has been posted since', async ({ page, backend }) => {
  addItems(backend, 1);
  const posted = backend.db.items.slice(-1);
  backend.db.items = [];
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await expect(page.getByText('Chưa có mặt hàng nào')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Tạo ngay' })).toBeVisible();

  backend.db.items = posted;
  const answer = backend.faults.set(FEED, { delay: Infinity });
  await drag(page, [200, 200], [200, 450]);
  await expect(page.getByLabel('Đang làm mới')).toBeVisible();
  await expect(page.getByText('Chưa có mặt hàng nào')).toBeHidden();
  answer();

  await expect(item(page, 1)).toBeVisible();
});
