/*
 * Drives the phone app through choosing a district under three conditions: a position far from the
 * city, a position request that never answers, and a denied permission. All journeys start from
 * one helper that empties a sample person's districts in the backend's data before the app loads.
 * The last two then poll that same person, so they pass only once the choice has reached the
 * backend.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';

import { button, expect, signInPhone, test } from './phone';

/**
 * Changes the first sample person in place and returns that very object, so callers can watch
 * `person.districts` for what the backend saves. The districts have to be emptied before
 * signInPhone, which builds the app's stored profile from the person.
 */
async function openWithoutDistrict(page: Page, backend: Backend) {
  const person = Object.assign(backend.db.people[0]!, { districts: [] });
  await signInPhone(page, backend, { person });
  // The journeys measure labels and a drawn path, which don't need the tile server.
  await page.route('https://tile.openstreetmap.org/**', route => route.abort());
  await page.goto('/phone/');
  return person;
}

test.describe('far from the city', () => {
  test.use({ geolocation: { latitude: 52.52, longitude: 13.405 } });

  test('a newcomer picks a district and sees its radius drawn to scale', async ({ page, backend }) => {
    await openWithoutDistrict(page, backend);
    await button(page, 'Quận 3').click();
    const map = page.getByRole('region', { name: 'Bản đồ' });
    await expect(map.getByText('Vị trí mặc định của Quận 3')).toBeVisible();

    const centerXOf = async (name: string) => {
      const { x, width } = (await map.getByText(name, { exact: true }).boundingBox())!;
      return x + width / 2;
    };
    // The slider holds a stop number, not a distance: stop 2 means 3 km and stop 4 means 10 km.
    for (const [stop, km] of [
      [2, 3],
      [4, 10],
    ] as const) {
      await page.getByRole('slider').fill(String(stop));
      // Retries the whole measurement, because the boxes are read one after another and may belong
      // to a map that is still zooming. At 60 px per km a 3 km radius should give a circle 360 px
      // wide, and 360 / (2 * 3 * 60) = 1; the ratio may be off by less than 0.05.
      await expect(async () => {
        // The centre of Quận 1 is 1.75 km east of the centre of Quận 3.
        const pxPerKm = ((await centerXOf('Quận 1')) - (await centerXOf('Quận 3'))) / 1.75;
        const circle = (await map.locator('path').boundingBox())!;
        expect(circle.width / (2 * km * pxPerKm)).toBeCloseTo(1, 1);
        expect(circle.width).toBeGreaterThan(300);
        expect(circle.width).toBeLessThan(page.viewportSize()!.width);
      }).toPass();
    }
  });
});

test('a district can be picked even if the position request hangs', async ({ page, backend }) => {
  // Calls neither callback, so the app's request stays pending for good. It has to be registered
  // before the helper opens the page.
  await page.addInitScript(() => (navigator.geolocation.getCurrentPosition = () => {}));
  const person = await openWithoutDistrict(page, backend);
  // Typed without diacritics, yet it must find "Gò Vấp".
  await page.getByPlaceholder('Hãy chọn quận/huyện bạn ở?').fill('go vap');
  await button(page, 'Gò Vấp').click();
  await button(page, 'Tiếp tục').click();
  // A district picked by hand is stored as unverified; the one found by position in the last
  // journey is verified.
  await expect.poll(() => person.districts).toMatchObject([{ aliasName: 'Gò Vấp', isVerified: false }]);
});

test.describe('with location permission denied', () => {
  test.use({ permissions: [] });

  test('granting it in the settings selects the district without another tap', async ({ page, context, backend }) => {
    const person = await openWithoutDistrict(page, backend);
    await button(page, 'Thoát').click();
    await button(page, 'Lấy vị trí hiện tại').click();
    await expect(page.getByText('Quyền truy cập vị trí')).toBeVisible();

    await context.grantPermissions(['geolocation']);
    await expect.poll(() => person.districts).toMatchObject([{ aliasName: 'Quận 1', isVerified: true }]);
    await expect(page.getByText('Quyền truy cập vị trí')).toBeHidden();
  });
});
