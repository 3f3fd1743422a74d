/*
 * These journeys cover the spoken pitches of items: hearing them in the feed and on an item's
 * page, and recording one for a post. Sounds made with `new Audio` need not be in the DOM, so a
 * script that runs before the app collects them in `window.sounds`, where `audible` and
 * `loadedCount` read them. The recording tests start from a stored draft: `signInWithDraft` must
 * run before `continueDraft`, which loads the page and opens the draft.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { conditions, shippings } from '../backend/features/products/options';

import { drag } from './drag';
import { addItems, button, callsTo, expect, signInPhone, test } from './phone';

declare global {
  interface Window {
    /**
     * Holds the sounds in order of creation. Stopped ones stay in the list, so readers have to
     * filter.
     */
    sounds: HTMLAudioElement[];
  }
}

test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    // The script runs at every page load, so a reload starts with an empty list.
    window.sounds = [];
    window.Audio = new Proxy(Audio, {
      // `push` returns the new length, so length - 1 is the index of the new element: the first
      // push returns 1 and the app gets `sounds[0]`. The app and the list thus share one element.
      construct: (Sound, [url]) => window.sounds[window.sounds.push(new Sound(url)) - 1]!,
    });
  }),
);

/** The links of the sounds that are playing. */
const audible = (page: Page) =>
  page.evaluate(() => window.sounds.filter(sound => !sound.paused && sound.currentTime > 0).map(({ src }) => src));
/**
 * Counts the sounds that still have a source, even when paused. Zero means that the app has let go
 * of them, which silence alone doesn't show.
 */
const loadedCount = (page: Page) => page.evaluate(() => window.sounds.filter(({ src }) => src).length);

test.describe('on a touch screen', () => {
  test.use({ hasTouch: true });

  test('the voice feed plays one pitch after another, and none behind another screen', async ({ page, backend }) => {
    // The suffix ties a playing link to its item: the link of item 7 ends in `?item=7`. As
    // `heardItem` looks for `=7`, item 17 doesn't match.
    backend.db.items.filter(({ audioUrl }) => audioUrl).forEach(item => (item.audioUrl += `?item=${item.id}`));
    const heardItem = async () => {
      // Polling bridges the moment between two pitches, and the length of 1 also rules out two
      // playing at once.
      await expect.poll(() => audible(page)).toHaveLength(1);
      const [link] = await audible(page);
      return backend.db.items.find(({ id }) => link!.endsWith(`=${id}`))!;
    };
    await signInPhone(page, backend);
    await page.goto('/phone/');
    await page.getByText('Nghe rao').click();

    const first = await heardItem();
    await expect(button(page, first.name)).toBeInViewport();
    // One pitch is playing, yet three products have been requested. Waiting for them gives the
    // drag a next pitch to move to.
    await expect.poll(() => callsTo(backend, '/public/product/next').length).toBe(3);

    await drag(page, [200, 600], [200, 100]);
    await expect.poll(async () => (await heardItem()).id).not.toBe(first.id);
    const second = await heardItem();
    await expect(button(page, second.name)).toBeInViewport();

    await button(page, second.name).click();
    await expect(page.getByText('Mô tả mặt hàng')).toBeVisible();
    // This is checked without polling: the feed must already be silent when the other screen
    // shows.
    expect(await audible(page)).toEqual([]);
    await button(page, 'Đóng').click();
    // `heardItem` returns the object from the backend's own list, so `toBe` can compare by
    // identity.
    expect(await heardItem()).toBe(second);

    await button(page, 'Hỏi người bán').nth(1).click();
    await expect(page.getByText('Xin chào! Mặt hàng này còn không bạn?')).toBeVisible();
    expect(await audible(page)).toEqual([]);
    await button(page, 'Quay lại').click();
    expect(await heardItem()).toBe(second);
    await expect(button(page, second.name)).toBeInViewport();

    await button(page, 'Quay lại').click();
    // Leaving the feed must unload its sounds, while a screen on top only had to silence them.
    await expect.poll(() => loadedCount(page)).toBe(0);
  });
});

test('a mouse drag pages the voice feed without pressing what it started on', async ({ page, backend }) => {
  backend.db.items.filter(({ audioUrl }) => audioUrl).forEach(item => (item.audioUrl += `?item=${item.id}`));
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await page.getByText('Nghe rao').click();
  await expect.poll(() => audible(page)).toHaveLength(1);
  await expect.poll(() => callsTo(backend, '/public/product/next').length).toBe(3);
  const [first] = await audible(page);

  // Hovering puts the pointer on the button, so the drag starts on something that a plain click
  // would press.
  await button(page, 'Hỏi người bán').first().hover();
  await page.mouse.down();
  await page.mouse.move(380, 450, { steps: 10 });
  // The mouse button is still down here: the pitch stops during the drag, and one starts again
  // after the release.
  await expect.poll(() => audible(page)).toEqual([]);
  await page.mouse.up();
  await expect.poll(() => audible(page)).toHaveLength(1);
  expect(await audible(page)).not.toEqual([first]);
  // Had the drag counted as a press, the chat would have opened instead of the next pitch.
  await expect(button(page, 'Hỏi người bán').nth(1)).toBeInViewport();
});

test("an item's page plays its pitch and reports how far it was heard", async ({ page, backend }) => {
  addItems(backend, 1);
  const item = Object.assign(backend.db.items.at(-1)!, { audioUrl: '/sounds/tune-0' });
  const me = await signInPhone(page, backend);
  await page.goto('/phone/');
  await page.getByText(item.name).click();
  // More than a second must be heard before the pause, because the reported `seconds` are compared
  // with 1 below.
  await expect.poll(() => page.evaluate(() => window.sounds[0]?.currentTime)).toBeGreaterThan(1);
  await button(page, 'Tạm dừng giọng rao').click();
  await expect.poll(() => audible(page)).toEqual([]);

  await button(page, 'Quay lại').click();
  // The report is awaited after leaving the page. `isWhole` is false because the pitch was paused
  // before its end.
  await expect.poll(() => backend.db.listens).toMatchObject([{ personId: me.id, itemId: item.id, isWhole: false }]);
  expect(backend.db.listens[0]!.seconds).toBeGreaterThan(1);
  expect(await loadedCount(page)).toBe(0);
});

/** Signs in a seller whose draft lacks only the pitch. */
async function signInWithDraft(page: Page, backend: Backend) {
  const { categoryId, pictures } = backend.db.items[0]!;
  const draft = {
    infoDescriptionPost: {
      name: 'Giày leo núi',
      price: '250000',
      description: 'Mới đi hai lần, đế còn nguyên.',
      category: { id: categoryId, name: 'Giày' },
      additionalInfo: { quality: conditions[0], shipping: [shippings[0]] },
    },
    imagesPostCatch: [
      { id: '1', isCover: true, takeBy: 'CAMERA', remoteSource: { status: 'UPLOADED', url: pictures[0]!.imageName } },
    ],
    _persist: { version: 1, rehydrated: true },
  };
  // Each value is stringified by itself and then the whole record again, so `_persist` is stored
  // as a string such as '{"version":1,"rehydrated":true}'.
  const record = JSON.stringify(
    Object.fromEntries(Object.entries(draft).map(([key, value]) => [key, JSON.stringify(value)])),
  );
  // The script runs again at each load, so `??=` writes the draft only when none is stored. A
  // plain assignment would wipe out the recorded pitch at the reload.
  await page.addInitScript(stored => void (localStorage['persist:PostProduct'] ??= stored), record);
  await signInPhone(page, backend, {
    person: backend.db.people.find(({ phoneNumber }) => phoneNumber === '0900000001'),
  });
}

async function continueDraft(page: Page) {
  await page.goto('/phone/');
  await button(page, 'Đăng bán').click();
  await page.getByText('Tiếp tục đăng bài cũ').click();
}

test('a pitch from the microphone outlives a reload and is posted with the item', async ({ page, backend }) => {
  // Triples the time limit, since the recording runs in real time.
  test.slow();
  await signInWithDraft(page, backend);
  await continueDraft(page);
  await button(page, 'Thu âm giọng rao').click();
  await button(page, 'Bắt đầu thu âm').click();
  // Waits for at least three seconds of sound: '3.05s' matches and '2.99s' doesn't.
  await expect(page.getByText(/^[3-9]\.\d\ds$/)).toBeVisible({ timeout: 10_000 });
  await button(page, 'Tạm dừng thu âm').click();
  await button(page, 'Hoàn tất thu âm').click();
  await expect(button(page, 'Nghe giọng rao')).toBeVisible();

  // `goto` loads the page afresh, so the pitch must now come from storage and not from memory.
  await continueDraft(page);
  await button(page, 'Nghe giọng rao').click();
  await expect.poll(() => audible(page)).toHaveLength(1);
  await expect(page.getByText(/^00:0[3-9]$/).last()).toBeVisible();

  await button(page, 'Đăng bán').click();
  await expect.poll(() => backend.db.items.at(-1)!.name).toBe('Giày leo núi');
  // The stored link may be relative, so it is resolved against the backend's address.
  const pitch = await fetch(new URL(backend.db.items.at(-1)!.audioUrl!, backend.url));
  expect(pitch.headers.get('content-type')).toMatch(/^audio/);
  expect((await pitch.arrayBuffer()).byteLength).toBeGreaterThan(1000);
  await expect.poll(() => loadedCount(page)).toBe(0);
});

test('a second tap on what closes over "Đăng bán" posts nothing', async ({ page, backend }) => {
  const created = () => callsTo(backend, '/private/product/sell-a-product');
  async function tapTwice(name: string) {
    // The place is measured before the first tap, because the button may be gone by the second.
    // With x = 20 and a width of 100, the tap lands at 70.
    const { x, y, width, height } = (await button(page, name).boundingBox())!;
    const place = [x + width / 2, y + height / 2] as const;
    await page.mouse.click(...place);
    await page.waitForTimeout(300);
    // A tap at coordinates hits whatever lies there by now, whereas a locator would wait for its
    // own button.
    await page.mouse.click(...place);
    await expect(button(page, name)).toBeHidden();
  }
  await signInWithDraft(page, backend);
  await continueDraft(page);
  await page.getByText('Tìm hiểu thêm').click();
  // The whole button must be in view first, or its place would be measured while it still moves.
  await expect(button(page, 'Tôi đã hiểu')).toBeInViewport({ ratio: 1 });
  await tapTwice('Tôi đã hiểu');
  await button(page, /^Phương thức giao hàng/).click();
  await tapTwice('Xong');
  // Polling can't prove that nothing happens, so a wrongly sent request gets half a second to
  // arrive.
  await page.waitForTimeout(500);
  expect(created()).toEqual([]);

  // A deliberate press does post, which shows that the draft was complete and that the taps above
  // were ignored.
  await button(page, 'Đăng bán').click();
  await expect.poll(created).toHaveLength(1);
});

test('a blocked microphone leads to the permission screen', async ({ page, backend }) => {
  await page.addInitScript(() => {
    // The answer is a real `EventTarget`, so code that listens for permission changes still works
    // on it.
    navigator.permissions.query = async () => Object.assign(new EventTarget(), { state: 'denied' }) as PermissionStatus;
  });
  await signInWithDraft(page, backend);
  await continueDraft(page);
  await button(page, 'Thu âm giọng rao').click();
  await button(page, 'Bắt đầu thu âm').click();
  await expect(page.getByText('Bạn chưa cấp quyền')).toBeVisible();
  await expect(page.getByText('Mở quyền truy cập microphone của bạn.')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Đóng').click();
  await expect(button(page, 'Thu âm giọng rao')).toBeVisible();
});
