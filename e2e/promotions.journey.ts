import type { Locator, Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { welcomePromotion } from '../backend/features/promotions/samples';

import { drag } from './drag';
import { expect, signInPhone, test } from './phone';

test.use({ permissions: ['notifications'] });
// Some start the app twice, and the first one to run has the banners drawn.
test.describe.configure({ timeout: 60_000 });

const ABOVE_THE_FEED = /loadEvents|getBiddingProducts/;
const SOON = { timeout: 15_000 };

const eventOf = (page: Page, place: number) => page.getByRole('button', { name: `Sự kiện ${place} trên` });
const auctionsOf = (page: Page) => page.getByRole('button', { name: /^Đấu giá .* lượt$/ });
const callsTo = ({ requests }: Backend, name: string) => requests.filter(({ path }) => path.endsWith(name));
const leftOf = async (locator: Locator) => (await locator.boundingBox())!.x;
const topOfFeed = async (page: Page) => (await page.getByText('Đồ xung quanh').boundingBox())?.y;

test('the feed stays where it is while banners and auctions come, and closes up when there are none', async ({
  page,
  backend,
}) => {
  await signInPhone(page, backend);
  let answer = backend.faults.set(ABOVE_THE_FEED, { delay: Infinity });
  await page.goto('/phone/');
  await page.getByText('Đồ xung quanh').waitFor();
  const below = (await topOfFeed(page))!;
  answer();
  await expect(eventOf(page, 1)).toBeVisible(SOON);
  await expect(auctionsOf(page)).toHaveCount(6);
  expect(await topOfFeed(page)).toBe(below);

  // The next start shows the same events without waiting for the backend.
  backend.db.events = [];
  backend.db.auctions = [];
  answer = backend.faults.set(ABOVE_THE_FEED, { delay: Infinity });
  await page.waitForFunction(() => localStorage['persist:root']?.includes('banner-auction'));
  await page.reload();
  await expect(eventOf(page, 1)).toBeVisible(SOON);
  answer();
  await expect.poll(() => topOfFeed(page)).toBe(below - 156 - 157);
});

test('a mouse and a finger move the carousels without opening anything, and a click opens what is seen', async ({
  page,
  backend,
}) => {
  // Nothing moves by itself.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  backend.db.events.forEach(event => (event.payload = { action: 'OPEN_SCREEN_ANY', id: 'Terms' }));
  backend.db.events[1]!.payload = { action: 'OPEN_SCREEN_ANY', id: 'FavoriteList' };
  await signInPhone(page, backend);
  await page.goto('/phone/');

  await eventOf(page, 1).hover({ ...SOON, position: { x: 300, y: 70 } });
  await page.mouse.down();
  await page.mouse.move(200, (await eventOf(page, 1).boundingBox())!.y + 70, { steps: 5 });
  await page.mouse.up();
  await expect.poll(() => leftOf(eventOf(page, 2))).toBe(16);

  const { y } = (await auctionsOf(page).first().boundingBox())!;
  await drag(page, [320, y + 70], [60, y + 70]);
  await expect.poll(async () => (16 - (await leftOf(auctionsOf(page).first()))) / 330).toBeGreaterThanOrEqual(1);

  await eventOf(page, 2).click();
  await expect.poll(() => callsTo(backend, 'getFavoriteProducts')).toHaveLength(1);
  await expect(page.getByText('Đồ xung quanh')).toBeHidden();
});

test('a promotion pops up once, and its button leads on', async ({ page, backend }) => {
  const payload = { action: 'OPEN_SCREEN_ANY', id: 'FavoriteList' };
  backend.db.promotion = { ...welcomePromotion, button: { title: 'Xem ngay', payload } };
  await signInPhone(page, backend);
  await page.goto('/phone/');

  await page.getByRole('button', { name: 'Xem ngay' }).click(SOON);
  await expect.poll(() => callsTo(backend, 'getFavoriteProducts')).toHaveLength(1);
  await page.keyboard.press('Escape');
  await expect(page.getByText('Đồ xung quanh')).toBeVisible();
  expect(callsTo(backend, 'closePromotionPopup').map(({ body }) => body)).toEqual([{ accept: true }]);

  const asked = page.waitForResponse('**/loadPromotionPopup');
  await page.reload();
  expect((await (await asked).json()).data).toBeUndefined();
  await expect(page.getByText('Đồ xung quanh')).toBeVisible();
});

test('a newer version is announced above the feed until the card is pressed', async ({ page, backend }) => {
  backend.db.storeVersion = '99.0.0';
  await signInPhone(page, backend);
  await page.goto('/phone/');

  const notice = page.getByRole('button', { name: 'Đã có phiên bản mới' });
  await notice.click(SOON);
  // A browser has no store.
  await expect(page.getByText('Xảy ra lỗi khi truy cập bản cập nhật. Vui lòng thử lại sau!')).toBeVisible();
  await expect(notice).toBeHidden();
});
