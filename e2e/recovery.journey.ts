/*
 * Feeds the app broken data, both in its stored state and in responses, and checks that it works
 * on or can be brought back. The faults are set before the page opens, and mostly removed before
 * the recovery is tried. An item added before every test serves as the sign of health: once its
 * card is visible, the feed has been drawn. What is in `localStorage` shows whether bad data was
 * kept or dropped, and whether the draft survived.
 */
import type { Page } from '@playwright/test';

import { addItems, button, expect, signInPhone, storeFields, test } from './phone';

const STATUS = 'GET /private/profile/getUserStatus';
const EVENTS = 'GET /public/profile/loadEvents';
const DRAFT = { infoDescriptionPost: { productName: 'Xe đạp' } };

const firstItem = (page: Page) => page.getByText('#1 ');
/**
 * Joins everything in storage into one text, so a test can look for a word without knowing which
 * key holds it.
 */
const storedText = (page: Page) => page.evaluate(() => Object.values(localStorage).join());

/**
 * Looks like a success to the app, so what is tested is the handling of the content and not of a
 * failed request.
 */
const okResponse = (fields: object) => ({ status: 200, body: JSON.stringify({ responseCode: 200, ...fields }) });

test.beforeEach(({ backend }) => addItems(backend, 1));

test('a profile response without a profile can be retried', async ({ page, backend }) => {
  await signInPhone(page, backend);
  // The stored profile is emptied too, so there is no earlier one to fall back on. The fault works
  // once, and the retry gets the real answer.
  await storeFields(page, 'MyProfile', { userProfile: {} });
  backend.faults.set('GET /private/profile', { ...okResponse({}), times: 1 });
  await page.goto('/phone/');

  await button(page, 'Thử lại').click();
  await expect(firstItem(page)).toBeVisible();
});

test('null in a stored or received list breaks nothing', async ({ page, backend }) => {
  await signInPhone(page, backend);
  const locales = [null, { ...backend.db.districts[0], radius: 5, isCurrent: true, aliasName: 'Nhà mới' }];
  const events = [null, { cateId: null, events: [null] }];
  // The stored alias differs from the one in the response, so finding 'Nhà mới' in storage proves
  // that the list with null in it was accepted and saved. The reload then starts from that saved
  // list.
  await storeFields(page, 'MyProfile', { locales: [null, { ...locales[1], aliasName: 'Nhà cũ' }] });
  await storeFields(page, 'root', { EventsReducer: { reponseEvents: events, status: 'SUCCESS' } });
  backend.faults.set(STATUS, okResponse({ data: { locales, likeCateIds: [null] } }));
  backend.faults.set(EVENTS, okResponse({ dataArray: events }));
  for (const path of ['category', 'product/product-conditions', 'product/product-shipping-status']) {
    backend.faults.set(`GET /public/${path}`, okResponse({ dataArray: [null] }));
  }
  await page.goto('/phone/');
  await expect(firstItem(page)).toBeVisible();
  await expect.poll(() => storedText(page)).toContain('Nhà mới');

  await page.reload();
  await expect(firstItem(page)).toBeVisible();
});

test('favourite categories of null count as none', async ({ page, backend }) => {
  await signInPhone(page, backend);
  backend.faults.set(STATUS, okResponse({ data: { likeCateIds: null } }));
  await page.goto('/phone/');
  await button(page, 'Tuỳ chỉnh trang chủ').click();
  await page.getByRole('checkbox', { name: 'Sách' }).click();
  await button(page, 'Lưu thay đổi').click();
  await expect(page.getByText('Từ hàng xóm')).toBeVisible();
});

// Two kinds of malformed data times two ways of recovering make four tests.
for (const [call, fields] of [
  [EVENTS, { dataArray: [{ cateId: null, events: 'nonsense' }] }],
  [STATUS, { data: { locales: [{ id: 1, isCurrent: true, shortName: { nonsense: 1 }, aliasName: { nonsense: 1 } }] } }],
] as const) {
  for (const recovery of ['a restart', 'the retry button']) {
    test(`${recovery} recovers from malformed data in ${call}, keeping the session and the draft`, async ({
      page,
      backend,
    }) => {
      await signInPhone(page, backend);
      await storeFields(page, 'PostProduct', DRAFT);
      const removeFault = backend.faults.set(call, okResponse(fields));
      await page.goto('/phone/');
      await expect(page.getByText('Xảy ra lỗi!')).toBeVisible();
      // Waits until the bad data has been stored. Otherwise a good response alone might be enough,
      // and the recovery would have nothing to clean up.
      await expect.poll(() => storedText(page)).toContain('nonsense');
      removeFault();

      if (recovery === 'a restart') {
        await page.reload();
        // The mark of the failed start must be gone once the app has recovered.
        await expect.poll(() => page.evaluate(() => localStorage.RENDER_FAILED)).toBeUndefined();
      } else {
        // One press may not be enough, so it is repeated, with a second each time for the error to
        // go.
        await expect(async () => {
          await button(page, 'Thử lại').click();
          await expect(page.getByText('Xảy ra lỗi!')).toBeHidden({ timeout: 1000 });
        }).toPass();
      }
      await expect(firstItem(page)).toBeVisible();
      // The bad data has to leave the storage while the draft, stored beside it, stays.
      await expect.poll(() => storedText(page)).not.toContain('nonsense');
      expect(await storedText(page)).toContain('Xe đạp');
    });
  }
}

test('after a crash, districts that fail to load are retried instead of replaced by onboarding', async ({
  page,
  backend,
}) => {
  const me = await signInPhone(page, backend);
  me.districts[0]!.aliasName = 'Nhà';
  // Sets the mark of a crash before the app's own code runs, so the app starts as if its last run
  // had failed.
  await page.addInitScript(() => (localStorage.RENDER_FAILED = 'true'));
  const removeFault = backend.faults.set(STATUS, { status: 500 });
  await page.goto('/phone/');
  await expect(button(page, 'Thử lại')).toBeVisible();

  removeFault();
  await button(page, 'Thử lại').click();
  await expect(firstItem(page)).toBeVisible();
  // The person still has the one district with its alias; onboarding would have put another choice
  // in its place.
  expect(me.districts).toMatchObject([{ aliasName: 'Nhà' }]);
});
