import { setTimeout as sleep } from 'node:timers/promises';

import type { Browser, Send } from './browser';

export const SLOWDOWN = 4;
/** The speed of a fast flick. */
export const SCROLL_PX_PER_MS = 4;
const SCREEN = { width: 414, height: 736 };
const TIMEOUT_MS = 300_000;

// tsx wraps named functions in `__name`, which the page doesn't have.
const sourceOf = (script: (arg: never) => unknown, arg: unknown) =>
  `(__name => (${script})(${JSON.stringify(arg)}))(fn => fn)`;

/** A CPU-throttled page. Scripts are serialised into it, so they can use their argument but no outer variables. */
export class SlowPhone {
  constructor(private readonly send: Send) {}

  /** Runs the script before the page's own scripts on every later navigation. */
  async addInitScript<Arg>(script: (arg: Arg) => void, arg: Arg) {
    await this.send('Page.addScriptToEvaluateOnNewDocument', { source: sourceOf(script, arg) });
  }

  async open(url: string) {
    await this.send('Page.navigate', { url });
  }

  async evaluate<Result, Arg = undefined>(script: (arg: Arg) => Result | Promise<Result>, arg?: Arg): Promise<Result> {
    const { result, exceptionDetails } = await Promise.race([
      this.send('Runtime.evaluate', { expression: sourceOf(script, arg), awaitPromise: true, returnByValue: true }),
      sleep(TIMEOUT_MS, undefined, { ref: false }).then(() => Promise.reject(new Error(`Timed out: ${script.name}`))),
    ]);
    if (exceptionDetails) {
      throw new Error(exceptionDetails.exception?.description ?? exceptionDetails.text);
    }
    return result.value;
  }

  /** Resolves, with the time since the page was opened, once a frame with this text has been drawn. */
  waitForText(text: string) {
    return this.evaluate(async function waitForText(wanted: string) {
      const nextFrame = () => new Promise(requestAnimationFrame);
      do {
        await nextFrame();
      } while (!document.getElementById('root')?.textContent.includes(wanted));
      await nextFrame();
      return performance.now();
    }, text);
  }

  /** Types one character into the focused field. */
  async pressKey(text: string) {
    await this.send('Input.dispatchKeyEvent', { type: 'keyDown', key: text, text });
    await this.send('Input.dispatchKeyEvent', { type: 'keyUp', key: text });
  }

  /** The main thread's CPU time so far, slowdown included. Unlike wall time it leaves out waiting for a free core. */
  async cpuMs() {
    const { metrics } = await this.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ThreadTime')!.value * 1000;
  }

  /** The memory retained by JavaScript and the DOM after garbage collection. */
  async memoryMb() {
    await this.send('HeapProfiler.collectGarbage');
    const { usedSize, embedderHeapUsedSize } = await this.send('Runtime.getHeapUsage');
    return (usedSize + embedderHeapUsedSize) / 2 ** 20;
  }
}

/** Opens a page with CPU throttling and an empty cache and storage. */
export async function onSlowPhone<Result>(browser: Browser, use: (phone: SlowPhone) => Promise<Result>) {
  const toBrowser = browser.session();
  const { browserContextId } = await toBrowser('Target.createBrowserContext');
  const { targetId } = await toBrowser('Target.createTarget', { url: 'about:blank', browserContextId });
  const { sessionId } = await toBrowser('Target.attachToTarget', { targetId, flatten: true });
  const send = browser.session(sessionId);
  await send('Page.enable');
  await send('Performance.enable');
  await send('Emulation.setDeviceMetricsOverride', { ...SCREEN, deviceScaleFactor: 1, mobile: false });
  await send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const result = await use(new SlowPhone(send));
  await toBrowser('Target.disposeBrowserContext', { browserContextId });
  return result;
}
