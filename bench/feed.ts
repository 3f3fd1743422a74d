/*
 * Measures the feed on a slowed phone: how soon the first item pictures come, then how smoothly it
 * scrolls and how much memory it gains. Both measurements share one backend, filled beforehand
 * with more items than the scrolling passes. The scripts that run in the page are texts, which
 * report through `window.pictures` or a promise. Results are printed, not returned.
 */
import type { Browser, Page } from '@playwright/test';

import { type Backend, startBackend } from '../backend/core/backend';
import { addItems, signInPhone } from '../e2e/phone';

import { median, ms, onSlowPhone, ROUNDS, SCROLL_SPEED } from './slowPhone';

/**
 * Three frames at 60 a second. A frame of 50.1 ms rounds to 50 and passes; one of four sixtieths,
 * 66.7 ms, counts as long.
 */
const LONG_FRAME = 50;
/** How long somebody looks at the first screen before he scrolls, in ms. */
const GLANCE = 2000;

// As text: the compiler's own helpers don't exist in the page.
const WATCH_START = `(function look() {
  if (document.getElementById('root')?.textContent.includes('Tin nhắn')) {
    window.tabs ??= performance.now();
  }
  const isItem = picture => picture.closest('[role=button]')?.textContent.includes('#');
  const pictures = [...document.querySelectorAll('img[src*="/md/"]')].filter(isItem).slice(0, 2);
  const areShown = pictures.length === 2 && pictures.every(({ naturalWidth }) => naturalWidth);
  requestAnimationFrame(areShown ? () => { window.pictures = performance.now() - window.tabs; } : look);
})()`;

async function benchFirstPictures(browser: Browser, backend: Backend) {
  const times = [];
  for (let round = 0; round < ROUNDS; round++) {
    // Every round gets a phone of its own, and the median keeps one odd round from deciding the
    // figure.
    times.push(
      await onSlowPhone(browser, async page => {
        await signInPhone(page, backend);
        // Must come before `goto`, because an init script only runs in documents that load after
        // it was added.
        await page.addInitScript(WATCH_START);
        await page.goto(`${backend.url}/phone/`);
        // Waits until the script has stored a time, which is counted from the appearance of the
        // tabs and not from the start of the load.
        return (await page.waitForFunction<number>('window.pictures')).jsonValue();
      }),
    );
  }
  console.log(`From the tabs to the first item pictures: ${ms(median(times))} (aim: 1000 ms)`);
}

/** Scrolls until the item of that number has come. Tells how long each frame took, and how often no item was seen. */
const scrollTo = (item: number) => `new Promise(tell => {
  const tiles = () => [...document.querySelectorAll('[role=button]:has(img[src*="/md/"])')];
  let view = tiles().find(tile => tile.textContent.includes('#'));
  while (getComputedStyle(view).overflowY !== 'auto') view = view.parentElement;
  const frames = [];
  let before, blank = 0, passed = 0;
  const look = setInterval(() => {
    const seen = tiles().filter(tile => Math.abs(tile.getBoundingClientRect().top - 300) < 500);
    blank += !seen.length;
    passed = Math.max(passed, ...seen.map(tile => Number(/#(\\d+)/.exec(tile.textContent)?.[1] ?? 0)));
  }, 250);
  requestAnimationFrame(function scroll(now) {
    if (before) {
      frames.push(now - before);
      view.scrollTop += (now - before) * ${SCROLL_SPEED};
    }
    before = now;
    if (passed < ${item}) {
      return requestAnimationFrame(scroll);
    }
    clearInterval(look);
    tell({ frames, blank });
  });
})`;

/** What the page's scripts and elements hold on to, in MB. */
async function memoryOf(page: Page) {
  const session = await page.context().newCDPSession(page);
  // Without this, garbage that happens to be uncollected would count as growth.
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize, embedderHeapUsedSize } = await session.send('Runtime.getHeapUsage');
  // Adds the memory of the page's elements to that of its scripts, and turns bytes into MB.
  return (usedSize + embedderHeapUsedSize) / 2 ** 20;
}

async function benchScrolling(browser: Browser, backend: Backend) {
  await onSlowPhone(browser, async page => {
    await signInPhone(page, backend);
    await page.goto(`${backend.url}/phone/`);
    await page.getByText(/^#1 /).waitFor();
    // The pause keeps the work of loading out of the first frames.
    await page.waitForTimeout(GLANCE);
    const scroll = (item: number) => page.evaluate<{ frames: number[]; blank: number }>(scrollTo(item));
    // The first 50 items give the memory to compare with, taken when the feed is already in use.
    const start = await scroll(50);
    const early = await memoryOf(page);
    // Goes on from item 50, as the page isn't reopened.
    const rest = await scroll(1000);
    const late = await memoryOf(page);

    const frames = [...start.frames, ...rest.frames];
    // Frames come at whole sixtieths of a second, give or take the clock's rounding.
    const long = frames.filter(frame => Math.round(frame) > LONG_FRAME).length;
    console.log(
      `Scrolling the feed through 1,000 items: ${long} of ${frames.length} frames over ${LONG_FRAME} ms, ` +
        `the longest ${ms(Math.max(...frames))}, an empty screen at ${start.blank + rest.blank} looks (aim: none)`,
    );
    // 60 MB after 50 items and 84 MB at the end make 1.40, below the aim of 1.5.
    const growth = (late / early).toFixed(2);
    console.log(`Memory after them: ${late.toFixed(1)} MB, ${growth} times that after the first 50 (aim: below 1.5)`);
  });
}

export async function benchFeed(browser: Browser) {
  const backend = await startBackend();
  // The 100 items beyond the last one scrolled to keep the end of the feed out of the measurement.
  addItems(backend, 1100);
  await benchFirstPictures(browser, backend);
  await benchScrolling(browser, backend);
  await backend.close();
}
