/*
 * Times a cold start on the throttled page for three cases: an empty build, a newcomer and a
 * signed-in user. `measure` gives each case its own browser context, so nothing cached by one
 * helps the next, and returns their wall and CPU times as one round. The lines then divide the
 * app's times by those of the empty build from the same round.
 */
import { startBackend } from '../../backend/core/backend';
import { addItems, signInPhone } from '../../e2e/phone';
import { part, type Subject } from '../part';
import { onSlowPhone, type SlowPhone } from '../slowPhone';

/**
 * `performance.now()` in the page counts from the navigation, so the wall time needs no starting
 * value. CPU time is a running total and does, which also leaves out work done before this call,
 * such as signing in.
 */
async function openUntil(text: string, phone: SlowPhone, url: string) {
  const cpuBefore = await phone.cpuMs();
  await phone.open(`${url}/phone/`);
  const wallMs = await phone.waitForText(text);
  return { wallMs, cpuMs: (await phone.cpuMs()) - cpuBefore };
}

/** Runs in the page. Resolves with the time at which the first row's images have loaded. */
async function waitForImages() {
  // Stays inside the function because the script is serialised into the page, where outer
  // variables don't exist.
  const isItemImage = (image: Element) => image.closest('[role=button]')?.textContent.includes('#');
  for (;;) {
    await new Promise(requestAnimationFrame);
    const images = Array.from(document.querySelectorAll<HTMLImageElement>('img[src*="/md/"]')).filter(isItemImage);
    // `naturalWidth` is 0 until an image has loaded, and a missing image gives undefined; both
    // keep the loop waiting.
    if (images[0]?.naturalWidth && images[1]?.naturalWidth) {
      await new Promise(requestAnimationFrame);
      return performance.now();
    }
  }
}

async function measure({ browser, backend }: Subject) {
  // The empty app is measured in every round, so each ratio compares figures taken seconds apart.
  const emptyApp = await startBackend({ builtApp: 'dist/empty' });
  const empty = await onSlowPhone(browser, phone => openUntil('Morvani', phone, emptyApp.url));
  await emptyApp.close();
  const newcomer = await onSlowPhone(browser, phone => openUntil('Bắt đầu sử dụng', phone, backend.url));
  // The images are awaited in the page that has just shown the tabs, so both times count from one
  // navigation and can be subtracted.
  return onSlowPhone(browser, async phone => {
    await signInPhone(phone, backend);
    const tabs = await openUntil('Tin nhắn', phone, backend.url);
    return { empty, newcomer, tabs, imagesAtMs: await phone.evaluate(waitForImages) };
  });
}

export const start = part({
  title: 'Start, with nothing cached',
  rounds: 7,
  order: 'inTurns',
  prepare: backend => addItems(backend, 24),
  warmUp: measure,
  measure,
  lines: [
    { label: 'Empty app, ms', value: r => r.empty.wallMs },
    { label: '  CPU ms', value: r => r.empty.cpuMs },
    { label: "Newcomer's first screen, ms", value: r => r.newcomer.wallMs },
    { label: '  CPU ms', value: r => r.newcomer.cpuMs },
    { label: '  times the empty app', value: r => r.newcomer.wallMs / r.empty.wallMs, decimals: 2, atMost: 1.7 },
    { label: '  times its CPU', value: r => r.newcomer.cpuMs / r.empty.cpuMs, decimals: 2 },
    { label: 'Tabs of a signed-in user, ms', value: r => r.tabs.wallMs },
    { label: '  CPU ms', value: r => r.tabs.cpuMs },
    { label: '  times the empty app', value: r => r.tabs.wallMs / r.empty.wallMs, decimals: 2, atMost: 2.1 },
    { label: '  times its CPU', value: r => r.tabs.cpuMs / r.empty.cpuMs, decimals: 2 },
    { label: 'First item pictures, ms', value: r => r.imagesAtMs },
    { label: '  ms after the tabs', value: r => r.imagesAtMs - r.tabs.wallMs, atMost: 1000 },
  ],
});
