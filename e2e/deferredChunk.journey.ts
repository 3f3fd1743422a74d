/*
 * Checks how the phone page copes with code that it fetches after the first load: when the request
 * goes out, what a failed request leaves on screen, and what a slow one does to a sheet already
 * asked for. The tests recognise that script by one URL pattern and watch, block or hold it. Their
 * listeners and routes must be in place before the page opens, or the request could slip past
 * them.
 */
import { addItems, button, expect, signInPhone, test } from './phone';

const CHUNK = /\/contents-\w+\.js$/;

test('the deferred chunk is prefetched once, after the first item images', async ({ page, backend }) => {
  addItems(backend, 1);
  await signInPhone(page, backend);
  const order: string[] = [];
  // Pictures are logged when answered but the chunk when requested, so a leading 'picture' means
  // that the chunk request waited for a picture to arrive.
  page.on('response', response => void (response.url().includes('/pictures/md/') && order.push('picture')));
  page.on('request', request => void (CHUNK.test(request.url()) && order.push('chunk')));
  await page.goto('/phone/');
  await page.waitForResponse(CHUNK);

  await page.getByRole('tab', { name: 'Cá nhân' }).click();
  await expect(page.getByText('Đăng nhập').first()).toBeVisible();
  expect(order[0]).toBe('picture');
  expect(order.filter(entry => entry === 'chunk')).toHaveLength(1);
});

test('a screen whose code fails to load shows an error, can be left, and renders once back online', async ({
  page,
}) => {
  await page.route(CHUNK, route => route.abort());
  await page.goto('/phone/');
  const start = button(page, 'Bắt đầu sử dụng');
  await start.click();
  await expect(page.getByText('Mất kết nối!')).toBeVisible();

  await button(page, 'Quay lại').click();
  await expect(page.getByText('Mất kết nối!')).toBeHidden();
  // Click and check are retried together with short timeouts, so a press without effect is
  // followed by another.
  await expect(async () => {
    await start.click({ timeout: 500 });
    await expect(page.getByText('Mất kết nối!')).toBeVisible({ timeout: 500 });
  }).toPass();

  // No click follows: the screen left showing the error has to recover by itself.
  await page.unroute(CHUNK);
  await expect(button(page, 'Tiếp tục')).toBeVisible({ timeout: 20_000 });
});

test('a sheet opened before its code has loaded appears once it loads', async ({ page, backend }) => {
  await signInPhone(page, backend);
  // A promise runs its executor at once, so releaseChunk is set before anything calls it.
  let releaseChunk!: () => void;
  const released = new Promise<void>(resolve => (releaseChunk = resolve));
  await page.route(CHUNK, route => released.then(() => route.continue()));
  await page.goto('/phone/');
  await button(page, 'Lọc theo: Mới nhất').click();

  releaseChunk();
  await expect(page.getByRole('radio', { checked: true })).toHaveText('Mới nhất');
});
