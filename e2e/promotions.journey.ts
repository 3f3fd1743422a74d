/*
 * Checks what the home tab shows besides the feed: event banners, auctions, a promotion popup and
 * a notice of a newer version. Each test first sets up the backend's data, then signs in and opens
 * the app, since the app asks for this data as it starts. Positions are measured in pixels, to
 * prove that the feed stays put or a carousel has moved. Where a press should open a screen, the
 * request which that screen makes serves as the proof.
 */
import type { Locator, Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { welcomePromotion } from '../backend/features/promotions/samples';

import { drag } from './drag';
import { expect, signInPhone, test } from './phone';

test.use({ permissions: ['notifications'] });
// Some tests launch the app twice, and the first to run waits for the banners to be drawn.
test.describe.configure({ timeout: 60_000 });

/**
 * One pattern covers both requests, so a single fault holds them back and a single release lets
 * them go.
 */
const ABOVE_THE_FEED = /loadEvents|getBiddingProducts/;
const LONG_WAIT = { timeout: 15_000 };

const eventOf = (page: Page, position: number) => page.getByRole('button', { name: `Sự kiện ${position} trên` });
const auctionsOf = (page: Page) => page.getByRole('button', { name: /^Đấu giá .* lượt$/ });
const callsTo = ({ requests }: Backend, name: string) => requests.filter(({ path }) => path.endsWith(name));
const leftOf = async (locator: Locator) => (await locator.boundingBox())!.x;
/**
 * Gives undefined while the heading isn't on the screen, so a poll simply tries again instead of
 * failing on a missing box.
 */
const topOfFeed = async (page: Page) => (await page.getByText('Đồ xung quanh').boundingBox())?.y;

test("the feed doesn't shift while banners and auctions load, and moves up when there are none", async ({
  page,
  backend,
}) => {
  await signInPhone(page, backend);
  let releaseResponses = backend.faults.set(ABOVE_THE_FEED, { delay: Infinity });
  await page.goto('/phone/');
  await page.getByText('Đồ xung quanh').waitFor();
  // Measured while both answers are held back, so this is the position with nothing loaded above
  // the feed. It must be the same once everything is there.
  const feedTop = (await topOfFeed(page))!;
  releaseResponses();
  await expect(eventOf(page, 1)).toBeVisible(LONG_WAIT);
  await expect(auctionsOf(page)).toHaveCount(6);
  expect(await topOfFeed(page)).toBe(feedTop);

  // The next start shows the same events without waiting for the backend.
  backend.db.events = [];
  backend.db.auctions = [];
  releaseResponses = backend.faults.set(ABOVE_THE_FEED, { delay: Infinity });
  // A reload before the state is written to storage would start without the stored events.
  await page.waitForFunction(() => localStorage['persist:root']?.includes('banner-auction'));
  await page.reload();
  await expect(eventOf(page, 1)).toBeVisible(LONG_WAIT);
  releaseResponses();
  // With both answers empty, the two sections disappear and the feed rises by 156 + 157 = 313
  // pixels.
  await expect.poll(() => topOfFeed(page)).toBe(feedTop - 156 - 157);
});

test('dragging a carousel by mouse or touch opens nothing, and a click opens the visible slide', async ({
  page,
  backend,
}) => {
  // Turns off the carousels' autoplay.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  backend.db.events.forEach(event => (event.payload = { action: 'OPEN_SCREEN_ANY', id: 'Terms' }));
  // The second event alone leads to the favourites, so a request for them proves that this slide
  // was opened and not one of its neighbours.
  backend.db.events[1]!.payload = { action: 'OPEN_SCREEN_ANY', id: 'FavoriteList' };
  await signInPhone(page, backend);
  await page.goto('/phone/');

  await eventOf(page, 1).hover({ ...LONG_WAIT, position: { x: 300, y: 70 } });
  await page.mouse.down();
  // `hover` takes a position within the slide but `move` takes one within the page, so the slide's
  // top is added to keep the pointer at the same height.
  await page.mouse.move(200, (await eventOf(page, 1).boundingBox())!.y + 70, { steps: 5 });
  await page.mouse.up();
  // A slide at rest has its left edge at 16, so the second one has taken the place of the first.
  await expect.poll(() => leftOf(eventOf(page, 2))).toBe(16);

  const { y } = (await auctionsOf(page).first().boundingBox())!;
  await drag(page, [320, y + 70], [60, y + 70]);
  // Counts how many slides the row has moved, at 330 pixels a slide: a left edge of -314 gives (16
  // + 314) / 330 = 1. A swipe may carry it further, hence at least one.
  await expect.poll(async () => (16 - (await leftOf(auctionsOf(page).first()))) / 330).toBeGreaterThanOrEqual(1);

  await eventOf(page, 2).click();
  // Exactly one request also shows that neither drag had opened the screen before.
  await expect.poll(() => callsTo(backend, 'getFavoriteProducts')).toHaveLength(1);
  await expect(page.getByText('Đồ xung quanh')).toBeHidden();
});

test('a promotion pops up once, and its button opens its target', async ({ page, backend }) => {
  const payload = { action: 'OPEN_SCREEN_ANY', id: 'FavoriteList' };
  backend.db.promotion = { ...welcomePromotion, button: { title: 'Xem ngay', payload } };
  await signInPhone(page, backend);
  await page.goto('/phone/');

  await page.getByRole('button', { name: 'Xem ngay' }).click(LONG_WAIT);
  await expect.poll(() => callsTo(backend, 'getFavoriteProducts')).toHaveLength(1);
  await page.keyboard.press('Escape');
  await expect(page.getByText('Đồ xung quanh')).toBeVisible();
  // Pressing the button reports the popup as accepted, once; going back from the target adds no
  // second report.
  expect(callsTo(backend, 'closePromotionPopup').map(({ body }) => body)).toEqual([{ accept: true }]);

  // The wait starts before the reload, so the response can't slip past. An answer without data
  // means there is no promotion to show this time.
  const popupResponse = page.waitForResponse('**/loadPromotionPopup');
  await page.reload();
  expect((await (await popupResponse).json()).data).toBeUndefined();
  await expect(page.getByText('Đồ xung quanh')).toBeVisible();
});

test('a newer version is announced above the feed until the card is pressed', async ({ page, backend }) => {
  // Far above the app's own version, so the backend's value counts as newer.
  backend.db.storeVersion = '99.0.0';
  await signInPhone(page, backend);
  await page.goto('/phone/');

  const notice = page.getByRole('button', { name: 'Đã có phiên bản mới' });
  await notice.click(LONG_WAIT);
  // The web build has no app store to open.
  await expect(page.getByText('Xảy ra lỗi khi truy cập bản cập nhật. Vui lòng thử lại sau!')).toBeVisible();
  await expect(notice).toBeHidden();
});
