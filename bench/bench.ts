import { type Browser, chromium } from '@playwright/test';
import { build } from 'esbuild';

import { type Backend, startBackend } from '../backend/core/backend';
import { signInPhone } from '../e2e/phone';
import { findChromium } from '../scripts/chromium.mjs';

import { benchFeed } from './feed';
import { median, ms, onSlowPhone, ROUNDS, SCROLL_SPEED } from './slowPhone';

// As text: the compiler's own helpers don't exist in the page.
const watchFor = (text: string) => `(function look() {
  const isShown = document.getElementById('root')?.textContent.includes('${text}');
  requestAnimationFrame(isShown ? () => { window.firstScreen = performance.now(); } : look);
})()`;

/** From opening the app to the frame that first shows the text. */
const timeUntil = (text: string, browser: Browser, backend: Backend, prepare?: typeof signInPhone) =>
  onSlowPhone(browser, async page => {
    await prepare?.(page, backend);
    await page.addInitScript(watchFor(text));
    await page.goto(`${backend.url}/phone/`);
    return (await page.waitForFunction<number>('window.firstScreen')).jsonValue();
  });

async function benchStart(browser: Browser) {
  const app = await startBackend();
  const empty = await startBackend({ builtApp: 'dist/empty' });
  const times = { empty: [] as number[], newcomer: [] as number[], tabs: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    times.empty.push(await timeUntil('Morvani', browser, empty));
    times.newcomer.push(await timeUntil('Bắt đầu sử dụng', browser, app));
    times.tabs.push(await timeUntil('Tin nhắn', browser, app, signInPhone));
  }
  await Promise.all([app.close(), empty.close()]);
  const emptyTime = median(times.empty);
  const compare = (figures: number[]) => `${ms(median(figures))}, ${(median(figures) / emptyTime).toFixed(2)} times`;
  console.log(`An empty app on the same stack: ${ms(emptyTime)}`);
  console.log(`A newcomer's first screen: ${compare(times.newcomer)} that (aim: 1.5)`);
  console.log(`The tabs of a signed-in user: ${compare(times.tabs)} that`);
}

async function benchFeedLayout(browser: Browser) {
  const { outputFiles } = await build({
    entryPoints: ['bench/feedLayout.ts'],
    bundle: true,
    write: false,
    resolveExtensions: ['.web.ts', '.ts', '.js'],
    define: { 'process.env.EXPO_PUBLIC_BACKEND': 'undefined' },
  });
  const times = await onSlowPhone(browser, async page => {
    await page.addScriptTag({ content: outputFiles[0]!.text });
    return page.evaluate<number[]>(`layOut(10000, ${ROUNDS})`);
  });
  console.log(`Laying out 10,000 feed entries: ${ms(median(times))} (aim: 50 ms)`);
}

// Counts the rows that stood drawn when they came on the screen, and the frames that came too late.
const SCROLL_GRID = `new Promise(tell => {
  const list = document.querySelector('[role=button]').parentElement.parentElement.parentElement;
  const view = list.parentElement;
  const rows = new Set();
  const watch = new IntersectionObserver(changes => {
    changes.filter(({ isIntersecting, target }) => isIntersecting && target.firstChild).forEach(({ target }) => rows.add(target));
  });
  let start;
  let frames = 0;
  requestAnimationFrame(function scroll(now) {
    start ??= now;
    view.scrollTop = (now - start) * ${SCROLL_SPEED};
    [...list.children].forEach(row => watch.observe(row));
    if (view.scrollTop + view.clientHeight < view.scrollHeight - 1) {
      frames++;
      requestAnimationFrame(scroll);
    } else {
      const due = Math.round((now - start) * 60 / 1000);
      setTimeout(() => tell({ rows: rows.size, due, lost: due - frames }), 500);
    }
  });
})`;

async function benchGrid(browser: Browser) {
  const app = await startBackend();
  const { rows, due, lost } = await onSlowPhone(browser, async page => {
    await page.goto(`${app.url}/phone/?kit=Grid`);
    await page.getByRole('button').first().waitFor();
    return page.evaluate<{ rows: number; due: number; lost: number }>(SCROLL_GRID);
  });
  await app.close();
  console.log(
    `Scrolling a thousand cells: ${rows} of 500 rows drawn in time, ${lost} of ${due} frames lost (aim: all rows, 5%)`,
  );
}

async function bench() {
  const browser = await chromium.launch({ executablePath: findChromium() });
  await benchStart(browser);
  await benchFeedLayout(browser);
  await benchGrid(browser);
  await benchFeed(browser);
  await browser.close();
}

bench();
