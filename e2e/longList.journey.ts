/*
 * These tests fill the list with a hundred items and check that it mounts a small part of them
 * without losing its place. The first measures one row's position before and after disturbances,
 * so its steps share the same scroll offset and must run in order. The second checks keyboard
 * scrolling.
 */
import type { Page } from '@playwright/test';

import { addItems, button, expect, signInPhone, test } from './phone';

const item = (page: Page, number: number) => page.getByText(`#${number} `);
/**
 * Rounded to whole pixels, so that fractions from layout do not fail an exact comparison.
 */
const topOf = async (page: Page, number: number) => Math.round((await item(page, number).boundingBox())!.y);

test('a long list mounts few rows, and holds its place whatever happens around them', async ({ page, backend }) => {
  addItems(backend, 100);
  await signInPhone(page, backend);
  await page.goto('/phone/');
  // Moves two rows at a time because a row can be scrolled to only once it is mounted, and distant
  // rows are not.
  for (let number = 1; number <= 61; number += 2) {
    await item(page, number).evaluate(name => name.scrollIntoView({ block: 'center' }));
  }
  const cards = page.getByText(/^#\d+ /);
  expect(await cards.count()).toBeLessThan(24);
  const list = await item(page, 61).evaluateHandle((node: Element) => {
    // Climbs from the row to its nearest scrolling ancestor. The handle is kept for the later
    // steps.
    while (getComputedStyle(node).overflowY !== 'auto') {
      node = node.parentElement!;
    }
    return node;
  });
  const top = await topOf(page, 61);

  await test.step('a row above the screen and the header grow', async () => {
    await cards.first().evaluate(name => (name.style.height = '90px'));
    await list.evaluate(node => (node.querySelector<HTMLElement>(':scope > * > *')!.style.paddingTop = '2000px'));
    // A callback in the first frame runs before painting, so a second frame is awaited to let the
    // list react to the new sizes.
    await list.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))));
    expect(await topOf(page, 61)).toBe(top);
  });

  await test.step('another screen covers it', async () => {
    // The header that holds this button has slid out of reach.
    await page.getByRole('button', { name: /yêu thích/i }).dispatchEvent('click');
    await expect(item(page, 61)).toBeHidden();
    await button(page, 'Quay lại').click();
    await expect.poll(() => topOf(page, 61)).toBe(top);
  });

  await test.step('a jump shows rows in its first frame', async () => {
    // Jump and measurement share one call in the browser. Separate calls would let more frames
    // pass and hide an empty first one.
    const cardsOnScreen = await list.evaluate(async node => {
      node.scrollTop -= 5000;
      await new Promise(requestAnimationFrame);
      const tops = Array.from(node.querySelectorAll('[role=button]'), card => card.getBoundingClientRect().top);
      return tops.filter(y => y > 0 && y < innerHeight).length;
    });
    expect(cardsOnScreen).toBeGreaterThan(0);
  });
});

test('the keyboard keeps scrolling after the focused card has unmounted', async ({ page, backend }) => {
  addItems(backend, 100);
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await page.getByRole('button', { name: '#1 ' }).focus();
  // Keeps pressing until a row from #30 to #39 is mounted, far beyond the card that had the focus.
  await expect(async () => {
    await page.keyboard.press('PageDown');
    expect(await page.getByText(/^#3\d /).count()).toBeGreaterThan(0);
  }).toPass({ intervals: [100], timeout: 20_000 });
});
