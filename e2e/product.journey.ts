/*
 * Exercises the item screen as a visitor meets it: from the feed, from a link at launch and from
 * links that arrive while the app runs. The tests change the backend's in-memory records directly,
 * and then compare the screen with those records after acting on the page. Live bids need the
 * visitor's socket to be in the auction's room first. The last test opens and leaves many items,
 * and compares the timers, players, listeners and rooms that remain with a count taken after a
 * first visit.
 */
import type { Page } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Backend } from '../backend/core/backend';
import { biddingInfoOf } from '../backend/features/bidding/auctions';
import type { Item } from '../backend/features/products/records';
import { slugOf } from '../backend/features/products/text';

import { addItems, button, expect, launchAddress, signInPhone, test } from './phone';

/**
 * Hands the link to the running page as a message instead of navigating, so the screens already
 * open stay underneath the new one.
 */
const openLink = (page: Page, url: string) =>
  page.evaluate(link => window.postMessage({ type: 'morvani/link', url: link }, '*'), url);

const photoSwitch = (page: Page) => page.getByRole('switch', { name: 'Xem ảnh thực tế' });

/** Puts a fixed-price item with three photos, none of them an actual one, at the top of the feed. */
function addItem(backend: Backend) {
  // The new item is the last in the list. Its picture is copied before the flag is changed, so
  // other holders of the same picture object aren't affected, and the copy is used three times.
  addItems(backend, 1);
  const item = backend.db.items.at(-1)!;
  const picture = { ...item.pictures[0]!, takenByMorvani: false };
  return Object.assign(item, { sellingType: 'PRIVATE', price: 1250000, pictures: [picture, picture, picture] });
}

/**
 * The switch belongs to the item's screen, so seeing it means that the screen has opened and can
 * be used.
 */
async function openFirstCard(page: Page) {
  await page.goto('/phone/');
  await page.getByText(/^#1 /).click();
  await expect(photoSwitch(page)).toBeVisible();
}

test('a visitor browses an item, votes, follows its seller and asks for actual photos', async ({ page, backend }) => {
  // With no votes at the start, one press must give exactly one point. Six lines and a tag make
  // the description long enough to be folded behind 'Xem thêm'.
  const item = Object.assign(addItem(backend), { upvotedBy: [], description: 'Còn tốt.\n'.repeat(6) + '#đồcũ' });
  const visitor = await signInPhone(page, backend);
  await openFirstCard(page);
  await expect(page.getByText('1,250,000 đ')).toBeVisible();

  // A drag of 250 pixels to the left, in steps so that the page sees movement between press and
  // release. It takes the photos from the first to the second of three.
  await page.mouse.move(350, 250);
  await page.mouse.down();
  await page.mouse.move(100, 250, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('2/3')).toBeVisible();

  await button(page, 'Bình chọn lên').click();
  await expect(page.getByLabel('1 điểm bình chọn')).toBeVisible();
  expect(item.upvotedBy).toEqual([visitor.id]);

  await button(page, 'Xem thêm').last().click();
  await expect(button(page, 'Rút gọn')).toBeVisible();
  await button(page, 'Quan tâm').click();
  await expect(button(page, 'Bỏ quan tâm')).toBeVisible();

  // No picture of this item is marked as an actual one, so the switch shows the notice, and the
  // item's status changes in the backend.
  await photoSwitch(page).click();
  await expect(page.getByText('KHÔNG CÓ ẢNH THỰC TẾ MẶT HÀNG')).toBeVisible();
  await expect(button(page, 'Tuỳ chọn khác')).toBeHidden();
  expect(item.statusId).toBe(PRODUCT_STATUS.MISSING_PROOF);
});

test('selling the same opens the form with the text of the item and new photos', async ({ page, backend }) => {
  const item = addItem(backend);
  await signInPhone(page, backend);
  await openFirstCard(page);
  await button(page, 'Đăng bán').click();
  await button(page, 'Chụp ảnh').click();
  await expect(button(page, 'Xoá ảnh 1')).toBeVisible();
  // The name and price below were never typed in this test; they can only have come from the item.
  // The photo is a new one.
  await button(page, 'Xong').click();
  await expect(page.getByRole('textbox', { name: 'Tên mặt hàng' })).toHaveValue(item.name);
  await expect(page.getByRole('textbox', { name: 'Giá bán' })).toHaveValue('1,250,000');
});

test("photos that don't load leave the page working", async ({ page, backend }) => {
  addItem(backend);
  await signInPhone(page, backend);
  // Aborts the requests for this one photo size; the rest of the app loads as usual.
  await page.route('**/ex-lg/**', route => route.abort());
  await openFirstCard(page);
  await button(page, 'Bình chọn xuống').click();
  await expect(button(page, 'Bỏ bình chọn xuống')).toBeVisible();
});

test("a link opens an auction, whose bids arrive live, and a deleted item's link says so", async ({
  page,
  backend,
}) => {
  const auction = backend.db.auctions[1]!;
  const item = backend.db.items.find(({ id }) => id === auction.itemId)!;
  const visitor = await signInPhone(page, backend);
  await page.goto(launchAddress(`${backend.url}/products/${slugOf(item)}`));
  await expect(button(page, /^Mua ngay giá/)).toBeEnabled();
  // A bid sent to the room before the visitor's socket has joined would not reach this page.
  await expect.poll(() => backend.live.socketsIn(`auction:${item.id}`, visitor.id)).toHaveLength(1);

  // Changing the record doesn't notify anyone, so the message to the room is sent by hand, built
  // from the auction with the new bid in it.
  auction.bids.push({ id: 9000, personId: 2, price: 77777000, createdAt: new Date() });
  backend.live.toRoom(`auction:${item.id}`, 'ON_BID', biddingInfoOf(backend, auction));
  await expect(page.getByText('77,777,000 đ')).toBeVisible();

  await openLink(page, 'morvani://product/999999');
  await expect(page.getByText('Mặt hàng không còn tồn tại')).toBeVisible();
  // Going back must uncover the auction with the live price still shown, so the failed link hasn't
  // replaced it.
  await button(page, 'Quay lại').last().click();
  await expect(page.getByText('77,777,000 đ')).toBeVisible();
});

/** Runs in the page, before the app. */
function trackResources() {
  const timers = new Set<number>();
  const players: HTMLAudioElement[] = [];
  // Keeps the native functions under their own names. The calls inside the replacements below
  // refer to these constants, not to the new properties of `window`, and so don't recurse.
  const { setTimeout, setInterval, clearTimeout, Audio } = window;
  const track = (id: number) => (timers.add(id), id);
  // Timeouts and intervals share one list of ids in browsers, so one function can clear both
  // kinds.
  const clear = (id: number) => (timers.delete(id), clearTimeout(id));
  Object.assign(window, {
    setTimeout(run: (...args: unknown[]) => void, ms: number, ...args: unknown[]) {
      // A timeout leaves the set when it fires, before its callback runs, so a callback that
      // throws isn't counted as a pending timer. An interval stays in the set until it is cleared.
      const id: number = setTimeout(() => (timers.delete(id), run(...args)), ms);
      return track(id);
    },
    setInterval: (run: () => void, ms: number) => track(setInterval(run, ms)),
    clearTimeout: clear,
    clearInterval: clear,
    Audio: class extends Audio {
      constructor(url: string) {
        super(url);
        players.push(this);
      }
    },
    // A player counts while it has a source. One whose `src` was removed is taken as released,
    // although the array still refers to it.
    countResources: () => ({ timers: timers.size, players: players.filter(({ src }) => src).length }),
  });
}

test('opening and leaving fifty items leaves no player, timer, listener or room behind', async ({ page, backend }) => {
  test.setTimeout(120_000);
  const { items, auctions } = backend.db;
  const onSale = items.filter(item => item.statusId === PRODUCT_STATUS.DANG_BAN && item.sellingType !== 'BIDDING');
  const auctioned = items.filter(({ id }) => auctions.some(({ itemId }) => itemId === id));
  // Auctions come first, so that rooms are joined and left during the visits. Of the 51 items, one
  // is for the first visit and fifty are for the measured ones.
  const [firstItem, ...fiftyItems] = [...auctioned, ...onSale].slice(0, 51);
  const { audioUrl, pictures } = items.find(item => item.audioUrl)!;
  // Gives every item a pitch and photos, so that each opened screen has a player and images to
  // release.
  items.forEach(item => Object.assign(item, { audioUrl, pictures }));

  const visitor = await signInPhone(page, backend);
  await page.addInitScript(trackResources);
  await page.goto('/phone/');
  await expect(page.locator('img[src*="/md/"]').first()).toBeVisible();

  const session = await page.context().newCDPSession(page);
  const countInPage = () => page.evaluate<{ timers: number; players: number }>('countResources()');
  // Garbage is collected first; otherwise listeners on elements that are already unreachable would
  // be counted as left behind. Rooms are summed over the auctions for this visitor's sockets.
  async function count() {
    await session.send('HeapProfiler.collectGarbage');
    const { jsEventListeners: listeners } = await session.send('Memory.getDOMCounters');
    const rooms = auctions.flatMap(({ itemId }) => backend.live.socketsIn(`auction:${itemId}`, visitor.id)).length;
    return { ...(await countInPage()), listeners, rooms };
  }
  /** Opens the items over each other, and then leaves them one by one. */
  async function visit(batch: Item[]) {
    // A CSS selector also finds the switches of screens covered by others, which a search by role
    // would skip if they are hidden.
    const loaded = page.locator('[role=switch]');
    for (const { id } of batch) {
      await openLink(page, `morvani://product/${id}`);
    }
    // A link waits a second unless another one follows it.
    await openLink(page, `morvani://nowhere/${batch[0]!.id}`);
    await expect(loaded).toHaveCount(batch.length, { timeout: 20_000 });
    // However many items are open, one player may hold a source, so a covered screen has to give
    // up its own.
    await expect.poll(async () => (await countInPage()).players).toBe(1);
    // For a batch of five, `left` runs from 4 to 0, and the number of switches must follow after
    // each step back. The click is dispatched straight to the element, without the checks and
    // waiting of a normal click.
    for (let left = batch.length - 1; left >= 0; left--) {
      await page.locator('[aria-label="Quay lại"]').last().dispatchEvent('click');
      await expect(loaded).toHaveCount(left);
    }
  }

  // The first visit loads what stays for good, such as the deferred code.
  await visit([firstItem!]);
  await expect.poll(count).toMatchObject({ players: 0, rooms: 0 });
  const before = await count();

  while (fiftyItems.length) {
    // `splice` takes the items out of the array, so the loop ends after ten batches of five.
    await visit(fiftyItems.splice(0, 5));
  }
  // Timers and listeners may take a moment to go, so the whole comparison is repeated until it
  // holds or the time runs out.
  await expect(async () => {
    const after = await count();
    expect(after).toMatchObject({ players: 0, rooms: 0 });
    expect(after.timers).toBeLessThanOrEqual(before.timers);
    // The count includes the home tab underneath and can differ by one; a leak adds one for each item of its kind.
    expect(after.listeners).toBeLessThanOrEqual(before.listeners + 2);
  }).toPass({ timeout: 15_000 });
});
