import { expect, newestItem, signInPhone, test } from './phone';

test('a neighbour sees what is for sale around him, with real pictures', async ({ page, backend }) => {
  await signInPhone(page, backend);
  await page.goto('/phone/');

  const { name } = newestItem(backend);
  await expect(page.getByText(name)).toBeVisible();
  const picture = page.locator('img[src*="/pictures/"]').first();
  await expect.poll(() => picture.evaluate((img: HTMLImageElement) => img.naturalWidth)).toBeGreaterThan(100);
});

test('a lost network says so, and the feed comes once it is back', async ({ page, backend }) => {
  await signInPhone(page, backend);
  backend.faults.offline = true;
  await page.goto('/phone/');
  await expect(page.getByText('Mất kết nối!')).toBeVisible();

  backend.faults.offline = false;
  await page.getByRole('button', { name: 'Tải lại' }).dblclick();

  await expect(page.getByText(newestItem(backend).name)).toBeVisible();
  await expect(page.getByText('Mất kết nối!')).toBeHidden();
});
