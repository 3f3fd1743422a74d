import type { Line } from './table';

const LONG_FRAME_MS = 50;

interface ScrollOptions {
  item: number;
  /** Matches the rows. */
  selector: string;
  /** Negative to scroll up. */
  pxPerMs: number;
}

/** Runs in the page. Scrolls at a constant speed until the row whose text has "#<item> " is visible. */
export async function scrollToItem({ item, selector, pxPerMs }: ScrollOptions) {
  const SAMPLE_INTERVAL_MS = 200;
  const numberOf = (card: Element) => Number(/#(\d+) /.exec(card.textContent)?.[1] ?? 0);
  let list = Array.from(document.querySelectorAll(selector)).find(numberOf)!;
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
      const cards = Array.from(list.querySelectorAll(selector)).filter(isOnScreen);
      result.emptyScreens += Number(!cards.length);
      reached = Math.max(reached, ...cards.map(numberOf));
    }

    const from = list.scrollTop;
    const distance = frameMs * pxPerMs;
    list.scrollTop = from + distance;
    const missedPx = Math.abs(from + distance - list.scrollTop);
    const isStalled = missedPx > 1;
    result.stalls += Number(isStalled && !wasStalled);
    result.stalledMs += isStalled ? missedPx / Math.abs(pxPerMs) : 0;
    wasStalled = isStalled;
  }
  return result;
}

// Frame times are multiples of 1/60 s, so rounding keeps timer jitter from counting a 50 ms frame.
const countLong = (frames: number[]) => frames.filter(ms => Math.round(ms) > LONG_FRAME_MS).length;
const sum = (frames: number[]) => frames.reduce((total, ms) => total + ms);

export const frameLines: Line<{ frames: number[]; emptyScreens: number }>[] = [
  { label: 'Frames a second', value: r => (r.frames.length / sum(r.frames)) * 1000, decimals: 1, atLeast: 55 },
  { label: `Frames over ${LONG_FRAME_MS} ms`, value: r => countLong(r.frames) },
  { label: '  % of all frames', value: r => (countLong(r.frames) / r.frames.length) * 100, decimals: 1, atMost: 1 },
  { label: '  the longest, ms', value: r => Math.max(...r.frames) },
  { label: 'Empty screens', value: r => r.emptyScreens, atMost: 0 },
];
