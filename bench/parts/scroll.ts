import { setTimeout as sleep } from 'node:timers/promises';

import { addItems, signInPhone } from '../../e2e/phone';
import { part, type Subject } from '../part';
import { onSlowPhone, SCROLL_PX_PER_MS, type SlowPhone } from '../slowPhone';

const ITEMS = 1000;
const FIRST_ITEMS = 50;
const LONG_FRAME_MS = 50;
const PAUSE_BEFORE_SCROLL_MS = 2000;

/** Runs in the page. Scrolls at a constant speed until the item with that number is visible. */
async function scrollToItem({ item, pxPerMs }: { item: number; pxPerMs: number }) {
  const SAMPLE_INTERVAL_MS = 200;
  const numberOf = (card: Element) => Number(/#(\d+) /.exec(card.textContent)?.[1] ?? 0);
  let list = Array.from(document.querySelectorAll('[role=button]')).find(numberOf)!;
  while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) {
    list = list.parentElement!;
  }
  const screen = list.getBoundingClientRect();
  const isOnScreen = (card: Element) => {
    const { top, bottom } = card.getBoundingClientRect();
    return bottom > screen.top && top < screen.bottom;
  };

  const result = { frames: [] as number[], emptyScreens: 0, stalls: 0, stalledMs: 0 };
  let previous = await new Promise(requestAnimationFrame);
  let sampledAt = previous;
  let wasStalled = false;
  for (let reached = 0; reached < item;) {
    const now = await new Promise(requestAnimationFrame);
    const frameMs = now - previous;
    previous = now;
    result.frames.push(frameMs);

    // Samples before scrolling further, to see what the last frame showed.
    if (now - sampledAt >= SAMPLE_INTERVAL_MS) {
      sampledAt = now;
      const cards = Array.from(list.querySelectorAll('[role=button]')).filter(isOnScreen);
      result.emptyScreens += Number(!cards.length);
      reached = Math.max(reached, ...cards.map(numberOf));
    }

    const from = list.scrollTop;
    const distance = frameMs * pxPerMs;
    list.scrollTop = from + distance;
    const missedPx = distance - (list.scrollTop - from);
    const isStalled = missedPx > 1;
    result.stalls += Number(isStalled && !wasStalled);
    result.stalledMs += isStalled ? missedPx / pxPerMs : 0;
    wasStalled = isStalled;
  }
  return result;
}

async function scrollTo(item: number, phone: SlowPhone) {
  const cpuBefore = await phone.cpuMs();
  const result = await phone.evaluate(scrollToItem, { item, pxPerMs: SCROLL_PX_PER_MS });
  const cpuMs = (await phone.cpuMs()) - cpuBefore;
  return { ...result, cpuMs, memoryMb: await phone.memoryMb() };
}

const measure = ({ browser, backend }: Subject) =>
  onSlowPhone(browser, async phone => {
    await signInPhone(phone, backend);
    await phone.open(`${backend.url}/phone/`);
    await phone.waitForText('#1 ');
    await sleep(PAUSE_BEFORE_SCROLL_MS);
    const first = await scrollTo(FIRST_ITEMS, phone);
    const rest = await scrollTo(ITEMS, phone);
    const frames = [...first.frames, ...rest.frames];
    return {
      frames,
      // Frame times are multiples of 1/60 s, so rounding keeps timer jitter from counting a 50 ms frame.
      longFrames: frames.filter(ms => Math.round(ms) > LONG_FRAME_MS).length,
      wallMs: frames.reduce((sum, ms) => sum + ms),
      cpuMs: first.cpuMs + rest.cpuMs,
      emptyScreens: first.emptyScreens + rest.emptyScreens,
      stalls: first.stalls + rest.stalls,
      stalledMs: first.stalledMs + rest.stalledMs,
      memoryMb: rest.memoryMb,
      memoryGrowth: rest.memoryMb / first.memoryMb,
    };
  });

export const scroll = part({
  title: `Scrolling the feed through ${ITEMS} items`,
  rounds: 3,
  order: 'together',
  prepare: backend => addItems(backend, ITEMS + 100),
  measure,
  lines: [
    { label: 'Frames a second', value: r => (r.frames.length / r.wallMs) * 1000, decimals: 1, atLeast: 55 },
    { label: `Frames over ${LONG_FRAME_MS} ms`, value: r => r.longFrames },
    { label: '  % of all frames', value: r => (r.longFrames / r.frames.length) * 100, decimals: 1, atMost: 1 },
    { label: '  the longest, ms', value: r => Math.max(...r.frames) },
    { label: 'Empty screens', value: r => r.emptyScreens, atMost: 0 },
    { label: 'Stalls for a next page', value: r => r.stalls },
    { label: '  ms in all', value: r => r.stalledMs },
    { label: 'Wall time, s', value: r => r.wallMs / 1000, decimals: 1 },
    { label: '  CPU s', value: r => r.cpuMs / 1000, decimals: 1 },
    { label: '  CPU ms a frame', value: r => r.cpuMs / r.frames.length, decimals: 1 },
    { label: 'Memory at the end, MB', value: r => r.memoryMb, decimals: 1 },
    { label: `  times that after ${FIRST_ITEMS} items`, value: r => r.memoryGrowth, decimals: 2, atMost: 1.5 },
  ],
});
