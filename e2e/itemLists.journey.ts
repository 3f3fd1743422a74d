/*
 * Browser journeys through the phone app's item lists: the feed of nearby sellers, the favourites
 * and an advertisement's item group. The tests change `backend.db` directly, inject delays or
 * failures through `backend.faults`, and compare the screen with the requests that the backend
 * recorded. The number of first-page requests tells how often a list was loaded, so an extra pull
 * or reload in a test changes the expected counts. A fault has to be set before the action whose
 * request it should hit.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { findItems } from '../backend/features/products/findItems';

import { drag } from './drag';
import { button, expect, launchAddress, signInPhone, test, text } from './phone';

const FOLLOWED = '/private/follow/getProductsOfFollowing';
const SELLERS = '/public/product/loadLocalSellers2';
const FAVOURITES = '/private/product/getFavoriteProducts';
const GROUP = '/public/advertising/getPickAdsProducts';

const queriesTo = ({ requests }: Backend, path: string) =>
  requests.filter(call => call.method === 'GET' && call.path === path).map(({ query }) => query);

/**
 * The eight intermediate moves make this a drag instead of a single jump. The pointer stays at the
 * end point afterwards, which a following `mouse.down()` can build on.
 */
async function pullByMouse(page: Page, [x, y] = [100, 260], distance = 160) {
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + distance, { steps: 8 });
  await page.mouse.up();
}

/** Scrolls with the mouse wheel until the text is in the viewport. */
const scrollTo = (page: Page, content: string) =>
  expect(async () => {
    // Each failed attempt scrolls another 500 pixels and waits up to 300 ms for the text. The
    // pointer is placed first because a wheel event goes to whatever lies under it.
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 500);
    await expect(text(page, content)).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [0] });

test.describe('on a touch screen', () => {
  test.use({ hasTouch: true });

  test("a guest follows a nearby seller, and pull to refresh loads that seller's items", async ({ page, backend }) => {
    const me = await signInPhone(page, backend);
    await page.goto('/phone/');
    await page.getByText('Từ hàng xóm').click();
    await expect(text(page, 'Không có mặt hàng nào')).toBeVisible();

    const name = await page.getByRole('group').first().getAttribute('aria-label');
    const seller = backend.db.people.find(({ fullname }) => fullname === name)!;
    const card = page.getByRole('group', { name: seller.fullname });
    const removeFault = backend.faults.set('POST /private/follow', { delay: Infinity });
    // The request hangs until `removeFault()`, so the second press of the double click lands while
    // the first is still pending and must not undo the follow. `exact` matters because "Quan tâm"
    // is otherwise also found within "Đã quan tâm".
    await card.getByRole('button', { name: 'Quan tâm', exact: true }).dblclick();
    await expect(card.getByRole('progressbar')).toBeVisible();
    removeFault();
    await expect(card.getByText('Đã quan tâm')).toBeVisible();
    expect(backend.db.follows).toContainEqual({ followerId: me.id, followedId: seller.id });

    // A mostly horizontal drag scrolls the strip and doesn't trigger a refresh.
    await drag(page, [380, 300], [60, 420]);
    await expect(card.getByText('Đã quan tâm')).not.toBeInViewport({ ratio: 1 });
    // One request each from opening the feed. The drag went 320 pixels sideways and 120 down, and
    // a refresh would have raised these counts.
    expect([queriesTo(backend, FOLLOWED).length, queriesTo(backend, SELLERS).length]).toEqual([1, 1]);

    // Holding the response keeps the refresh in progress long enough to check the spinner and the
    // hidden empty state.
    const releaseItems = backend.faults.set(`GET ${FOLLOWED}`, { delay: Infinity });
    await drag(page, [200, 300], [200, 480]);
    await expect(page.getByRole('progressbar', { name: 'Đang làm mới' })).toBeInViewport();
    await expect(text(page, 'Không có mặt hàng nào')).toBeHidden();
    releaseItems();
    await expect(page.getByText('Người bán uy tín xung quanh')).toBeVisible();
    await expect(card.getByText('Đã quan tâm')).toBeAttached();
    await expect(page.getByRole('progressbar', { name: 'Đang làm mới' })).toBeHidden();
    // Returning `[]` drops the items of other sellers, so `names[0]` is this seller's first item
    // in the order of `findItems`.
    const names = findItems(backend.db, {}).flatMap(item => (item.sellerId === seller.id ? item.name : []));
    await expect(page.getByText(names[0]!).last()).toBeInViewport();

    await page.reload();
    await page.getByText('Từ hàng xóm').click();
    await card.getByText('Đã quan tâm').click();
    await expect(card.getByText('Quan tâm', { exact: true })).toBeVisible();
    expect(backend.db.follows).not.toContainEqual({ followerId: me.id, followedId: seller.id });
  });
});

test("dragging the list or the strip with a mouse doesn't press a button", async ({ page, backend }) => {
  // Without follows of their own, this person gets the "Quan tâm" button on the cards, which the
  // test needs on at least two of them.
  backend.db.follows = backend.db.follows.filter(({ followerId }) => followerId !== backend.db.people[0]!.id);
  await signInPhone(page, backend, { person: backend.db.people[0] });
  await page.goto('/phone/');
  await page.getByText('Từ hàng xóm').click();
  const follow = page.getByRole('group').getByRole('button', { name: 'Quan tâm', exact: true });
  // Hovering scrolls the button into view, so the box measured next has coordinates that the mouse
  // can reach.
  await follow.first().hover();
  const { x, y } = (await follow.first().boundingBox())!;

  // Both drags begin on the button. With y = 300 the first goes from 304 to 324, and the second
  // starts where that one ended and moves sideways at 324 to x = 20.
  await pullByMouse(page, [x + 40, y + 4], 20);
  await page.mouse.down();
  await page.mouse.move(20, y + 24, { steps: 8 });
  await page.mouse.up();
  await follow.nth(1).click();

  await expect(text(page, 'Đã quan tâm')).toBeVisible();
  // The single request comes from the click on the second card; a drag taken for a press would add
  // another.
  expect(backend.requests.filter(({ path }) => path === '/private/follow')).toHaveLength(1);
  await expect(page.getByRole('group').nth(1).getByText('Đã quan tâm')).toBeVisible();
});

test('favourites recover from a failed page, and the empty state links to the feed', async ({ page, backend }) => {
  const { id: personId } = await signInPhone(page, backend);
  // Nine likes are one more than the first page of eight holds, so a second page has to be loaded.
  const items = findItems(backend.db, {}).slice(-9);
  backend.db.likes = items.map(({ id }) => ({ personId, itemId: id }));
  await page.goto('/phone/');
  await page.getByText('Từ hàng xóm').click();

  // The HTTP status is a success and the refusal is in the body's code, which the app must also
  // treat as a failure.
  const removeFault = backend.faults.set(`GET ${FAVOURITES}`, { status: 200, responseCode: 403 });
  await page.getByRole('button', { name: /yêu thích/i }).click();
  await expect(text(page, '9 mặt hàng')).toBeVisible();
  await expect(text(page, 'Mất kết nối!')).toBeVisible();
  await expect(text(page, 'DANH SÁCH TRỐNG')).toBeHidden();
  removeFault();

  // The first fault uses up one request without failing it, so the reload succeeds. The second
  // then hits the request for the next page.
  backend.faults.set(`GET ${FAVOURITES}`, { times: 1 });
  backend.faults.set(`GET ${FAVOURITES}`, { times: 1, status: 500 });
  await button(page, 'Tải lại').click();
  await scrollTo(page, 'Tải tiếp');
  await button(page, 'Tải tiếp').click();
  await scrollTo(page, items[0]!.name);
  // In order: the refused first page, its reload, the failed second page and its retry. The list
  // shows the likes in reverse, so `items[0]` is alone on the second page and `items[8]` is at the
  // top.
  expect(queriesTo(backend, FAVOURITES).map(({ offset }) => offset)).toEqual(['0', '0', '8', '8']);

  await page.mouse.wheel(0, -5000);
  await expect(text(page, items[8]!.name)).toBeInViewport();
  backend.db.likes = [];
  // Pulls again until the new count shows, waiting at most a second after each pull.
  await expect(async () => {
    await pullByMouse(page);
    await expect(text(page, '0 mặt hàng')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await button(page, 'Tìm mặt hàng').click();
  await expect(page.getByRole('tab', { name: 'Khám phá', selected: true })).toBeVisible();
});

test("a link opens an advertisement's item group, which can be shared", async ({ page, context, backend }) => {
  await signInPhone(page, backend);
  const [ad] = backend.db.advertisements;
  const [first] = findItems(backend.db, { catId: ad!.categoryIds[0] });
  backend.faults.set(`GET ${GROUP}`, { status: 500, times: 1 });
  // The heading takes its text from the link's `name`, so it shows even though the first request
  // for the group fails.
  await page.goto(launchAddress(`morvani://app/ads?id=${ad!.id}&name=Góc%20học%20tập`));

  await expect(page.getByRole('heading', { name: 'Góc học tập' })).toBeVisible();
  await button(page, 'Tải lại').click();
  await expect(text(page, first!.name)).toBeVisible();

  await button(page, 'Chia sẻ').click();
  await expect(text(page, 'Đã sao chép liên kết')).toBeVisible();
  // Needed just for the test's own read of the clipboard; the app has already copied the link by
  // now.
  await context.grantPermissions(['clipboard-read']);
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain(`${backend.url}/ads?id=${ad!.id}`);

  // Too short for a refresh.
  await pullByMouse(page, [100, 120], 60);
  backend.db.items = [];
  await pullByMouse(page, [100, 120]);
  await expect(text(page, 'Danh sách trống')).toBeVisible();
  // The failed load, the reload and the long pull make three. The 60 pixel pull would have made a
  // fourth.
  expect(queriesTo(backend, GROUP).filter(({ offset }) => offset === '0')).toHaveLength(3);
});

test("a seller's card shows a follow and an unfollow made on another phone", async ({ page, backend }) => {
  const me = await signInPhone(page, backend);
  const others = backend.db.people.filter(person => person !== me);
  // Following everybody else means that the first card shows a follow, whichever seller it belongs
  // to.
  backend.db.follows.push(...others.map(({ id }) => ({ followerId: me.id, followedId: id })));
  await page.goto('/phone/');
  await page.getByText('Từ hàng xóm').click();
  const card = page.getByRole('group').first();
  await expect(button(card, 'Đã quan tâm')).toBeVisible();

  // Changing the database behind the app's back stands for the other phone; this app learns of it
  // through the refresh.
  backend.db.follows = [];
  await pullByMouse(page);
  await expect(button(card, 'Quan tâm')).toBeVisible();
});
