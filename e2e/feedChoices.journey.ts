/*
 * Checks the choices that shape the home feed: sort order, quick filter, categories and followed
 * sellers. The backend's record of calls shows what the app asked for, and the screen shows what
 * came of it. Several steps use double clicks, planted failures or long scrolls, because a choice
 * has to be applied once and outlast the view in which it was made.
 */
import type { Locator, Page } from '@playwright/test';

import { CateIds } from '@/models/categoryIds';

import type { Backend } from '../backend/core/backend';

import { addItems, button, callsTo, expect, signInPhone, test } from './phone';

/** The sort order and quick filter of each first-page feed request. */
const choices = (backend: Backend) =>
  callsTo(backend, '/public/product')
    .filter(({ query }) => query.offset === '0')
    .map(({ query }) => [query.order, query.quickFilterId]);

/** Scrolls with the mouse wheel until `locator` has `count` matches. */
const scrollUntil = (page: Page, step: number, locator: Locator, count: number) =>
  expect(async () => {
    // The wheel scrolls whatever lies under the pointer, so the mouse is placed over the feed
    // first.
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, step);
    // The short timeout keeps an attempt to one turn and a brief look. A count of 0 scrolls until
    // the element has left the page.
    await expect(locator).toHaveCount(count, { timeout: 300 });
  }).toPass({ intervals: [0] });

test('a user sorts the feed and filters it with a chip', async ({ page, backend }) => {
  await signInPhone(page, backend);
  await page.goto('/phone/');

  await button(page, 'Lọc theo: Mới nhất').dblclick();
  // The list must match in full, so a second sheet opened by the double click would show up as
  // extra radios.
  await expect(page.getByRole('radio')).toHaveText(['Mới nhất', 'Gần nhất', 'Rẻ nhất']);
  await expect(page.getByRole('radio', { checked: true })).toHaveText('Mới nhất');
  await page.getByRole('radio', { name: 'Rẻ nhất' }).click();
  await expect(button(page, 'Lọc theo: Rẻ nhất')).toBeVisible();

  await button(page, 'Dưới 200K').click();
  await expect(button(page, 'Dưới 200K')).toHaveAttribute('aria-selected', 'true');
  // The launch, the sort and the chip add one load each. The third entry shows that the chip keeps
  // the chosen order.
  await expect
    .poll(() => choices(backend))
    .toEqual([
      ['NEWEST', undefined],
      ['PRICE_LOW_TO_HIGH', undefined],
      ['PRICE_LOW_TO_HIGH', '1'],
    ]);
});

test("a user without a verified district can't sort by distance", async ({ page, backend }) => {
  const person = backend.db.people[0]!;
  // Done before the sign-in, so the app starts with no verified district.
  person.districts.forEach(district => (district.isVerified = false));
  await signInPhone(page, backend, { person });
  await page.goto('/phone/');

  await button(page, 'Lọc theo: Mới nhất').click();
  await expect(page.getByRole('radio')).toHaveText(['Mới nhất', 'Rẻ nhất']);
});

test('a user chooses categories after a failed load and a failed save', async ({ page, backend }) => {
  test.slow();
  addItems(backend, 2);
  const [phone, book] = backend.db.items.slice(-2);
  Object.assign(phone!, { categoryId: CateIds.MOBILES });
  Object.assign(book!, { categoryId: CateIds.BOOKS });
  // This fault stays until removeFault is called, so repeated loads fail as well. The one for
  // saving ends by itself after a single failure.
  const removeFault = backend.faults.set('GET /public/category', { status: 500 });
  backend.faults.set('POST /public/category/likeCategory', { status: 500, times: 1 });
  await signInPhone(page, backend);
  await page.goto('/phone/');
  // The phone item is on screen before the choice, so its later absence is the work of the
  // category filter.
  await page.getByText(phone!.name).waitFor();

  await button(page, 'Tuỳ chỉnh trang chủ').click();
  await expect(page.getByText('Server xảy ra lỗi!')).toBeVisible();
  await expect(button(page, 'Lưu thay đổi')).toBeHidden();
  removeFault();
  await button(page, 'Thử lại').click();

  await page.getByRole('checkbox', { name: 'Sách' }).click();
  await button(page, 'Lưu thay đổi').click();
  await expect(page.getByRole('alertdialog')).toContainText('Có lỗi xảy ra vui lòng thử lại.');
  await button(page, 'OK').click();
  // The button ignores a press that follows the last one too closely.
  await expect(async () => {
    // The first call was the failed save. Pressing only while there is no second one keeps a retry
    // of this block from saving again when the book is merely slow to appear.
    if (callsTo(backend, '/public/category/likeCategory').length < 2) {
      await button(page, 'Lưu thay đổi').click({ timeout: 1000 });
    }
    await expect(page.getByText(book!.name)).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(page.getByText(phone!.name)).toHaveCount(0);

  await page.reload();
  await button(page, 'Tuỳ chỉnh trang chủ').click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['Sách']);
});

test('a seller followed with a double tap stays followed after scrolling away and back', async ({ page, backend }) => {
  test.slow();
  const me = await signInPhone(page, backend);
  await page.goto('/phone/');
  const strip = page.getByText('Hàng xóm tích cực');
  await scrollUntil(page, 400, strip, 1);

  // Two quick presses must not follow and then unfollow.
  await button(page, 'Quan tâm').first().dblclick();
  await expect(button(page, 'Bỏ quan tâm')).toHaveCount(1);

  // The strip has to leave the page entirely, so that it is built anew on the way back and can't
  // rely on what it had remembered.
  await scrollUntil(page, 1500, strip, 0);
  await scrollUntil(page, -400, strip, 1);
  await expect(button(page, 'Bỏ quan tâm')).toHaveCount(1);
  expect(backend.db.follows.filter(({ followerId }) => followerId === me.id)).toHaveLength(1);
});
