import type { Page } from '@playwright/test';

/** Moves a finger; slowly, so that only the way counts. */
export async function drag(page: Page, from: [number, number], to: [number, number]) {
  const phone = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share?: number) =>
    phone.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        share === undefined ? [] : [{ x: from[0] + (to[0] - from[0]) * share, y: from[1] + (to[1] - from[1]) * share }],
    });

  await touch('touchStart', 0);
  for (let step = 1; step <= 10; step++) {
    await touch('touchMove', step / 10);
  }
  await page.waitForTimeout(100);
  await touch('touchEnd');
}
