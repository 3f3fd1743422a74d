/*
 * Scrolls a grid at a steady speed and tells how many rows had content when they came into view,
 * and what share of the frames was lost. The whole loop runs inside the page, so no traffic with
 * the bench disturbs it.
 */
import { part } from '../part';
import { onSlowPhone, SCROLL_PX_PER_MS } from '../slowPhone';

const ROWS = 500;

/** Runs in the page. Counts the rows that had rendered when they scrolled into view, and the dropped frames. */
async function scrollGrid(pxPerMs: number) {
  const nextFrame = () => new Promise(requestAnimationFrame);
  while (!document.querySelector('[role=button]')) {
    await nextFrame();
  }
  const content = document.querySelector('[role=button]')!.parentElement!.parentElement!.parentElement!;
  const list = content.parentElement!;
  const rendered = new Set<Element>();
  // A row that is still empty when it comes into view isn't added.
  const observer = new IntersectionObserver(changes =>
    changes.forEach(({ isIntersecting, target }) => isIntersecting && target.firstChild && rendered.add(target)),
  );
  const start = await nextFrame();
  let now = start;
  let frames = 0;
  // The spare pixel allows for fractional scroll positions, which might never reach the exact end.
  while (list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    // Picks up rows added since the last frame; observing a row again changes nothing.
    Array.from(content.children).forEach(row => observer.observe(row));
    now = await nextFrame();
    // Follows the clock, so a slow frame makes a longer jump instead of a slower scroll.
    list.scrollTop = (now - start) * pxPerMs;
    frames++;
  }
  Array.from(content.children).forEach(row => observer.observe(row));
  await new Promise(resolve => setTimeout(resolve, 500));
  // Ten seconds make 600 expected frames; with 570 counted, 5% are lost.
  return { rows: rendered.size, frames, expectedFrames: Math.round(((now - start) * 60) / 1000) };
}

export const grid = part({
  title: `Scrolling the design kit's grid through ${ROWS} rows`,
  rounds: 1,
  order: 'together',
  measure: ({ browser, backend }) =>
    onSlowPhone(browser, async phone => {
      await phone.open(`${backend.url}/phone/?kit=Grid`);
      return phone.evaluate(scrollGrid, SCROLL_PX_PER_MS);
    }),
  lines: [
    { label: 'Rows drawn in time', value: r => r.rows, atLeast: ROWS },
    { label: 'Frames lost, %', value: r => (1 - r.frames / r.expectedFrames) * 100, decimals: 1, atMost: 5 },
  ],
});
