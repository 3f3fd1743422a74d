import type { Page } from '@playwright/test';

/** Drags a finger and pauses before lifting it, so that distance counts and velocity doesn't. */
export async function drag(page: Page, from: [number, number], to: [number, number]) {
  const session = await page.context().newCDPSession(page);
  const pointAt = (progress: number) => ({
    x: from[0] + (to[0] - from[0]) * progress,
    y: from[1] + (to[1] - from[1]) * progress,
  });
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', progress?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: progress === undefined ? [] : [pointAt(progress)] });

  await touch('touchStart', 0);
  for (let step = 1; step <= 10; step++) {
    await touch('touchMove', step / 10);
  }
  await page.waitForTimeout(100);
  await touch('touchEnd');
}
