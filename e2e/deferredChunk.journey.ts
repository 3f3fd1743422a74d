import { addItems, button, expect, signInPhone, test } from './phone';

const CHUNK = /\/contents-\w+\.js$/;

test('the rest of the app is fetched once, unasked, after the first item pictures', async ({ page, backend }) => {
  addItems(backend, 1);
  await signInPhone(page, backend);
  const order: string[] = [];
  page.on('response', response => void (response.url().includes('/pictures/md/') && order.push('picture')));
  page.on('request', request => void (CHUNK.test(request.url()) && order.push('chunk')));
  await page.goto('/phone/');
  await page.waitForResponse(CHUNK);

  await page.getByRole('tab', { name: 'Cá nhân' }).click();
  await expect(page.getByText('Đăng nhập').first()).toBeVisible();
  expect(order[0]).toBe('picture');
  expect(order.filter(entry => entry === 'chunk')).toHaveLength(1);
});

test('a screen whose code fails to load says so, can be left, and appears once the network is back', async ({
  page,
}) => {
  await page.route(CHUNK, route => route.abort());
  await page.goto('/phone/');
  const start = button(page, 'Bắt đầu sử dụng');
  await start.click();
  await expect(page.getByText('Mất kết nối!')).toBeVisible();

  await button(page, 'Quay lại').click();
  await expect(page.getByText('Mất kết nối!')).toBeHidden();
  await expect(async () => {
    await start.click({ timeout: 500 });
    await expect(page.getByText('Mất kết nối!')).toBeVisible({ timeout: 500 });
  }).toPass();

  await page.unroute(CHUNK);
  await expect(button(page, 'Tiếp tục')).toBeVisible({ timeout: 20_000 });
});

test('a sheet asked for before its code has loaded opens when it arrives', async ({ page, backend }) => {
  await signInPhone(page, backend);
  let arrive!: () => void;
  const arrival = new Promise<void>(resolve => (arrive = resolve));
  await page.route(CHUNK, route => arrival.then(() => route.continue()));
  await page.goto('/phone/');
  await button(page, 'Lọc theo: Mới nhất').click();

  arrive();
  await expect(page.getByRole('radio', { checked: true })).toHaveText('Mới nhất');
});
