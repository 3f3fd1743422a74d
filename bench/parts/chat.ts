/*
 * Measures a long conversation on a slowed phone: scrolling back to its oldest message, then
 * typing and sending a text. A first text is typed and sent without being counted, and the second
 * gives the figures. Functions marked as running in the page can't use this module's constants, so
 * they get what they need as arguments or leave it on `window`.
 */
import { setTimeout as sleep } from 'node:timers/promises';

import { addConversation, chatAddress } from '../../e2e/conversation';
import { signInPhone } from '../../e2e/phone';
import { part, type Subject } from '../part';
import { frameLines, scrollToItem } from '../scrolling';
import { onSlowPhone, SCROLL_PX_PER_MS, type SlowPhone } from '../slowPhone';

const MESSAGES = 1000;
const TYPED = 'Chieu mai minh ghe xem nha';
const SETTLE_MS = 1500;
const KEY_INTERVAL_MS = 150;

declare global {
  interface Window {
    typing: { keyMs: number[]; countRedrawnRows(): number };
  }
}

/** Runs in the page. Times each key until the frame after it, and notes how React last rendered the rows. */
function watchTyping() {
  // Only numbered messages count as rows, so the texts sent during the bench are left out.
  const rows = Array.from(document.querySelectorAll('[dir=auto]')).filter(row => /^#\d+ /.test(row.textContent));
  // React gives a node a new props object whenever it renders it.
  const propsOf = (row: Element) => Object.entries(row).find(([key]) => key.startsWith('__reactProps'))![1];
  // The comparison is by identity: a row whose props object is still this one hasn't been rendered
  // since.
  const before = rows.map(propsOf);
  const keyMs: number[] = [];
  const field = document.querySelector('textarea')!;
  field.focus();
  // `timeStamp` and `performance.now()` share a clock. The timeout inside the frame callback runs
  // after that frame's own work, so the figure includes it.
  field.addEventListener('keydown', ({ timeStamp }) =>
    field.addEventListener(
      'input',
      () => requestAnimationFrame(() => setTimeout(() => keyMs.push(performance.now() - timeStamp))),
      { once: true },
    ),
  );
  window.typing = { keyMs, countRedrawnRows: () => rows.filter((row, i) => propsOf(row) !== before[i]).length };
}

/** Runs in the page. Presses the send button and counts the frames until the text is in the list. */
async function sendText(text: string) {
  // The draft in the textarea doesn't match, since only a `div` with exactly this text counts.
  const isShown = () => Array.from(document.querySelectorAll('div[dir=auto]')).some(row => row.textContent === text);
  const start = performance.now();
  document.querySelector<HTMLElement>('[aria-label="Gửi"]')!.click();
  let sendFrames = 0;
  // Looks only after a frame has passed, so 1 is the lowest possible count and also the aim.
  do {
    await new Promise(requestAnimationFrame);
    sendFrames++;
  } while (!isShown());
  return { sendFrames, sendMs: performance.now() - start };
}

async function type(phone: SlowPhone) {
  // Takes a new baseline each time, so the second text isn't charged with rows redrawn by the
  // first.
  await phone.evaluate(watchTyping);
  for (const key of TYPED) {
    await phone.pressKey(key);
    await sleep(KEY_INTERVAL_MS);
  }
  return phone.evaluate(() => ({ keyMs: window.typing.keyMs, redrawnRows: window.typing.countRedrawnRows() }));
}

const measure = ({ browser, backend }: Subject) =>
  onSlowPhone(browser, async phone => {
    const { conversation, buyer } = addConversation(backend, MESSAGES);
    await signInPhone(phone, backend, { person: buyer });
    await phone.open(backend.url + chatAddress(conversation));
    await phone.waitForText('#1 ');
    await sleep(SETTLE_MS);
    // The negative speed scrolls up, towards older messages, which have the higher numbers.
    const scrolled = await phone.evaluate(scrollToItem, {
      item: MESSAGES,
      selector: '[dir=auto]',
      pxPerMs: -SCROLL_PX_PER_MS,
    });
    // The first text brings the list back to its newest message, with all of them loaded.
    await type(phone);
    await phone.evaluate(sendText, TYPED);
    // Lets the work that follows sending finish before keys are timed again.
    await sleep(SETTLE_MS);
    // Makes the second text differ from the first; otherwise `sendText` would find the earlier
    // message at once. It is pressed before the watch begins, so it isn't among the timed keys.
    await phone.pressKey('2');
    const typed = await type(phone);
    return { ...scrolled, ...typed, ...(await phone.evaluate(sendText, `2${TYPED}`)) };
  });

export const chat = part({
  title: `Scrolling back through ${MESSAGES} chat messages, then writing one`,
  rounds: 3,
  order: 'together',
  measure,
  lines: [
    ...frameLines,
    { label: 'Key to letter, ms', value: r => r.keyMs.reduce((sum, ms) => sum + ms) / r.keyMs.length, atMost: 50 },
    { label: '  the slowest, ms', value: r => Math.max(...r.keyMs) },
    { label: '  message rows redrawn', value: r => r.redrawnRows, atMost: 0 },
    { label: 'Frames until a sent text shows', value: r => r.sendFrames, atMost: 1 },
    { label: '  ms', value: r => r.sendMs },
  ],
});
