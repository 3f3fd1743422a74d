/*
 * Scrolls the feed on a slowed phone in two stretches, up to item 50 and on to item 1000, and
 * reports them as one run. The stop between them exists for the memory figure, which needs an
 * early value from the same page to compare with. Frames, stalls and processor time are joined
 * from both stretches.
 */
import { setTimeout as sleep } from 'node:timers/promises';

import { addItems, signInPhone } from '../../e2e/phone';
import { part, type Subject } from '../part';
import { frameLines, scrollToItem } from '../scrolling';
import { onSlowPhone, SCROLL_PX_PER_MS, type SlowPhone } from '../slowPhone';

const ITEMS = 1000;
const FIRST_ITEMS = 50;
/**
 * Keeps the work of loading out of the first frames.
 */
const PAUSE_BEFORE_SCROLL_MS = 2000;

async function scrollTo(item: number, phone: SlowPhone) {
  const cpuBefore = await phone.cpuMs();
  const result = await phone.evaluate(scrollToItem, { item, selector: '[role=button]', pxPerMs: SCROLL_PX_PER_MS });
  // Read before the memory, so that measuring memory doesn't add to the processor time.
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
    // Continues on the same page, so `first` must be complete before this starts.
    const rest = await scrollTo(ITEMS, phone);
    const frames = [...first.frames, ...rest.frames];
    // Memory isn't added up: the last value stands for the end, and 90 MB after an early 60 gives
    // a growth of 1.5, just within the aim.
    return {
      frames,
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
  // The spare 100 keep the list from ending at the last item scrolled to.
  prepare: backend => addItems(backend, ITEMS + 100),
  measure,
  lines: [
    ...frameLines,
    { label: 'Stalls for a next page', value: r => r.stalls },
    { label: '  ms in all', value: r => r.stalledMs },
    { label: 'Wall time, s', value: r => r.wallMs / 1000, decimals: 1 },
    { label: '  CPU s', value: r => r.cpuMs / 1000, decimals: 1 },
    { label: '  CPU ms a frame', value: r => r.cpuMs / r.frames.length, decimals: 1 },
    { label: 'Memory at the end, MB', value: r => r.memoryMb, decimals: 1 },
    { label: `  times that after ${FIRST_ITEMS} items`, value: r => r.memoryGrowth, decimals: 2, atMost: 1.5 },
  ],
});
