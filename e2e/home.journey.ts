/*
 * Checks how the home feed loads, fails, recovers and pages. The tests seed items, sign in, arm
 * faults on the backend and then open or pull the feed; a fault meant for a refresh is set after
 * the first page has shown. requestedOffsets reads the backend's call log, which tells a reload
 * from the start apart from a request for the next page.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';

import { drag } from './drag';
import { addItems, callsTo, expect, signInPhone, test } from './phone';

const FEED = 'GET /public/product';
const requestedOffsets = (backend: Backend) =>
  callsTo(backend, '/public/product').map(({ query }) => Number(query.offset));

/**
 * The trailing space keeps #1 from also matching #10 or #12.
 */
const item = (page: Page, number: number) => page.getByText(new RegExp(`^#${number} `));

/** Fails if an item is missing or duplicated. */
async function scrollThrough(page: Page, from: number, to: number) {
  for (let number = from; number <= to; number++) {
    // evaluate waits for the item to exist and throws when several match. Scrolling one item at a
    // time also brings the later pages into reach.
    await item(page, number).evaluate(name => name.scrollIntoView({ block: 'center' }));
  }
}

test('nearby items show without waiting for the banners', async ({ page, backend }) => {
  addItems(backend, 1);
  await signInPhone(page, backend);
  // Banner requests get no answer here, so a feed that waited for them would stay empty.
  backend.faults.set(/loadEvents|getBiddingProducts/, { delay: Infinity });
  await page.goto('/phone/');

  await expect(item(page, 1)).toBeVisible();
  const image = page.locator('img[src*="/pictures/md/"]').first();
  // naturalWidth is 0 until the picture has loaded, so this proves more than the presence of the
  // tag.
  await expect.poll(() => image.evaluate((img: HTMLImageElement) => img.naturalWidth)).toBeGreaterThan(100);
});

test('the feed shows an offline error and reloads once back online', async ({ page, backend }) => {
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

test('a failed refresh shows its error in view, and the retry starts from the first page', async ({
  page,
  backend,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  addItems(backend, 60);
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await expect(page.getByRole('button', { name: /^Sự kiện 1/ })).toBeVisible();
  await expect(page.getByText('Đang thắng').first()).toBeVisible();

  // The fault is used up by the refresh, and the retry then meets a working backend.
  backend.faults.set(FEED, { status: 500, times: 1 });
  await drag(page, [200, 200], [200, 450]);

  await expect(page.getByText('Mất kết nối!')).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('button', { name: 'Tải lại' })).toBeInViewport({ ratio: 1 });

  await page.getByRole('button', { name: 'Tải lại' }).click();
  await expect(item(page, 1)).toBeInViewport();
  // First load, failed refresh and retry all ask for offset 0. A retry that went on paging would
  // show 24 instead.
  expect(requestedOffsets(backend)).toEqual([0, 0, 0]);
});

test('every item appears once, even after a failed page', async ({ page, backend }) => {
  test.slow();
  addItems(backend, 50);
  // Leaves the 50 new items alone in the feed, so the offsets checked below are predictable.
  backend.db.items = backend.db.items.slice(-50);
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await expect(item(page, 1)).toBeVisible();

  backend.faults.set(FEED, { status: 500, times: 1 });
  await scrollThrough(page, 1, 20);
  await expect(page.getByText('LỖI HIỂN THỊ MẶT HÀNG')).toBeVisible();
  // Items posted in the meantime appear only after the next refresh.
  addItems(backend, 3);
  await page.getByRole('button', { name: 'Tải tiếp' }).click();
  await scrollThrough(page, 21, 50);

  await expect(page.getByRole('button', { name: 'Tạo ngay' })).toBeVisible();
  // With pages of 24, offset 0 brings items 1 to 24, offset 24 fails once and is repeated, and 48
  // brings the last two. The three items added meanwhile do not shift these pages.
  expect(requestedOffsets(backend)).toEqual([0, 24, 24, 48]);

  await page.getByRole('tab', { name: 'Mặt hàng' }).click();
  await expect(page.getByText('Đồ xung quanh')).toBeInViewport();
});

test('an empty feed shows the empty state, and pull to refresh loads new items', async ({ page, backend }) => {
  addItems(backend, 1);
  const posted = backend.db.items.slice(-1);
  backend.db.items = [];
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await expect(page.getByText('Chưa có mặt hàng nào')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Tạo ngay' })).toBeVisible();

  backend.db.items = posted;
  // The delayed response holds the refresh open, so its indicator can be observed, until the
  // returned function lets it through.
  const releaseResponse = backend.faults.set(FEED, { delay: Infinity });
  await drag(page, [200, 200], [200, 450]);
  await expect(page.getByLabel('Đang làm mới')).toBeVisible();
  await expect(page.getByText('Chưa có mặt hàng nào')).toBeHidden();
  releaseResponse();

  await expect(item(page, 1)).toBeVisible();
});
