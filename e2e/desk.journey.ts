import { addItems, expect, signInPhone, test } from './phone';

test('each window is a phone of its own, and its messages stand beside it', async ({ page, context, backend }) => {
  await page.goto('/');
  const second = await context.newPage();
  await second.goto('/');

  for (const [window, number] of [
    [page, 1],
    [second, 2],
  ] as const) {
    await expect(window.getByRole('heading', { name: `Phone ${number}` })).toBeVisible();
    await expect(window.frameLocator('#phone').getByText('Bắt đầu sử dụng')).toBeVisible();
  }

  backend.outside.send({ kind: 'code', to: '0901234567', title: 'Mã xác thực', text: '123456', phone: 2 });
  await expect(second.getByText('123456', { exact: true })).toBeVisible();
  await expect(page.getByText('123456', { exact: true })).toBeHidden();

  await page.reload();
  await expect(page.getByRole('heading', { name: 'Phone 1' })).toBeVisible();
});

test('one of two phones loses its network', async ({ page, context, backend }) => {
  addItems(backend, 1);
  await signInPhone(page, backend);
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Phone 1' })).toBeVisible();
  const second = await context.newPage();
  await signInPhone(second, backend);
  await second.goto('/');

  await second.getByLabel('Lost').check();
  await expect.poll(() => backend.faults.networkOf(2).offline).toBe(true);
  await second.reload();
  await page.reload();

  await expect(second.getByLabel('Lost')).toBeChecked();
  await expect(second.frameLocator('#phone').getByText('Mất kết nối!')).toBeVisible();
  await expect(page.getByLabel('Good')).toBeChecked();
  await expect(page.frameLocator('#phone').getByText('#1 ')).toBeVisible();
});

test.describe('at a desk whose browser gives no position', () => {
  test.use({ permissions: [] });

  test('the phone is put somewhere by hand, and stays there', async ({ page, backend }) => {
    const person = Object.assign(backend.db.people[0]!, { districts: [] });
    await signInPhone(page, backend, { person });
    await page.goto('/');
    const phone = page.frameLocator('#phone');
    const position = page.getByLabel('Position');
    await phone.getByRole('button', { name: 'Thoát' }).click();

    await position.selectOption('Hà Nội');
    await expect(phone.getByText('Morvani chưa hoạt động tại vị trí của bạn')).toBeVisible();
    await phone.getByRole('button', { name: 'Thoát' }).click();

    await position.selectOption('Gò Vấp');
    await phone.getByRole('button', { name: 'Lấy vị trí hiện tại' }).click();
    await expect.poll(() => person.districts).toMatchObject([{ aliasName: 'Gò Vấp', isVerified: true }]);

    await page.reload();
    await expect(position.locator(':checked')).toHaveText('Gò Vấp');
  });
});
