import type { Browser, Page } from '@playwright/test';

const SLOWDOWN = 4;
export const ROUNDS = 7;
/** A fast flick, in px a ms. */
export const SCROLL_SPEED = 4;

export const median = (figures: number[]) => figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)]!;
export const ms = (figure: number) => `${figure.toFixed(figure < 100 ? 1 : 0)} ms`;

/** A page as a first-time visitor on a slow phone has it: nothing cached. */
export async function onSlowPhone<Result>(browser: Browser, use: (page: Page) => Promise<Result>): Promise<Result> {
  const context = await browser.newContext({ viewport: { width: 414, height: 736 } });
  const page = await context.newPage();
  await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const result = await use(page);
  await context.close();
  return result;
}
