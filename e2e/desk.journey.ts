/*
 * Drives the desk page, which shows a phone in a frame beside controls for its messages, network,
 * position and sample accounts. The tests work on both sides: the controls and message list are
 * reached through the page, the app through the '#phone' frame. They also send messages and read
 * people and faults directly on the backend object. Phones are told apart by number, and most of
 * the checks depend on a window keeping its number after a reload.
 */
import type { Locator } from '@playwright/test';

import { addItems, button, expect, signInPhone, test } from './phone';

test('each window is a separate phone and shows only its own messages', async ({ page, browser, context, backend }) => {
  await page.goto('/');
  // Listening starts before the click, because the new tab could open before a later listener is
  // registered.
  const opened = context.waitForEvent('page');
  await page.getByRole('link', { name: 'Another phone' }).click();
  const second = await opened;
  await expect(second.getByRole('heading', { name: 'Phone 2' })).toBeVisible();
  // A page made by the browser gets a context of its own, so it shares no cookies with the other
  // two windows, yet it still takes the next number, 3.
  const inAnotherBrowser = await browser.newPage();
  await inAnotherBrowser.goto(backend.url);

  for (const [window, number] of [
    [page, 1],
    [second, 2],
    [inAnotherBrowser, 3],
  ] as const) {
    await expect(window.getByRole('heading', { name: `Phone ${number}` })).toBeVisible();
    await expect(window.frameLocator('#phone').getByText('Bắt đầu sử dụng')).toBeVisible();
  }
  await inAnotherBrowser.close();

  backend.outside.send({ kind: 'code', to: '0901234567', title: 'Mã xác thực', text: '123456', phone: 2 });
  // Waiting for the code on phone 2 first shows that the message was delivered; the check that
  // phone 1 lacks it would otherwise pass before anything arrived.
  await expect(second.getByText('123456', { exact: true })).toBeVisible();
  await expect(page.getByText('123456', { exact: true })).toBeHidden();

  // The reloaded window must come back as phone 1 instead of taking a new number.
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Phone 1' })).toBeVisible();
});

test('a sign-out removes the notifications of the phone, but not its codes', async ({ page, backend }) => {
  await signInPhone(page, backend, { person: backend.db.people[0] });
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  await phone.getByText('Cá nhân').click();
  backend.outside.send({ kind: 'push', to: 'Hà', title: 'Quân đã trả giá', text: '', phone: 1 });
  backend.outside.send({ kind: 'code', to: '0901234567', title: 'Mã xác thực', text: '123456', phone: 1 });
  // The notification has to be seen before the sign-out, so that its absence afterwards means it
  // was removed.
  await expect(button(page, 'Quân đã trả giá')).toBeVisible();

  await button(phone, 'Cài đặt tài khoản').click();
  await button(phone, 'Đăng xuất').click();
  await button(phone, 'Có').click();
  await expect(button(page, 'Quân đã trả giá')).toBeHidden();
  await page.reload();
  // The code is awaited first because the notification would also count as hidden while the list
  // is still loading.
  await expect(page.getByText('123456', { exact: true })).toBeVisible();
  await expect(button(page, 'Quân đã trả giá')).toBeHidden();
});

test('one of two phones loses its network', async ({ page, context, backend }) => {
  addItems(backend, 1);
  await signInPhone(page, backend);
  await page.goto('/');
  // The heading confirms that this window has number 1 before the second one opens, so the fault
  // below can be looked up under 2.
  await expect(page.getByRole('heading', { name: 'Phone 1' })).toBeVisible();
  const second = await context.newPage();
  await signInPhone(second, backend);
  await second.goto('/');

  await second.getByLabel('Lost').check();
  // The control changes on screen at once, but the backend hears of it later. Reloading before
  // that could lose the choice.
  await expect.poll(() => backend.faults.networkOf(2).offline).toBe(true);
  await second.reload();
  await page.reload();

  await expect(second.getByLabel('Lost')).toBeChecked();
  await expect(second.frameLocator('#phone').getByText('Mất kết nối!')).toBeVisible();
  await expect(page.getByLabel('Good')).toBeChecked();
  await expect(page.frameLocator('#phone').getByText('#1 ')).toBeVisible();
});

test.describe('without browser geolocation', () => {
  // Without permissions the browser gives no position, so the one selected on the desk page
  // decides.
  test.use({ permissions: [] });

  test('a newcomer is verified in Quận 1, and signs in with a sample account', async ({ page, backend, context }) => {
    test.slow(true, 'A first launch and a sign-in.');
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await page.goto('/');
    const phone = page.frameLocator('#phone');
    await expect(page.getByLabel('Position').locator(':checked')).toHaveText('Quận 1');
    await button(phone, 'Bắt đầu sử dụng').click();
    await phone.getByText('Vị trí hiện tại của bạn').click();
    await button(phone, 'Tiếp tục').click();
    await button(phone, 'Xem mặt hàng').click();
    await button(phone, 'Bỏ qua').click();
    expect(backend.db.people.at(-1)!.districts).toMatchObject([{ aliasName: 'Quận 1', isVerified: true }]);

    const accounts = page.getByRole('region', { name: 'Sample accounts' });
    // Carries a value from the desk page to the phone through the clipboard, which needs the
    // permissions granted above. The key press focuses the field first, so the paste lands there.
    // The button then moves on, from the email to the password and from the password to the
    // signed-in state.
    const copyInto = async (field: string, copy: Locator) => {
      await copy.click();
      await phone.getByLabel(field, { exact: true }).press('ControlOrMeta+v');
      await button(phone, 'Tiếp tục').click();
    };
    await accounts.getByRole('button', { name: 'Show all' }).click();
    await phone.getByText('Cá nhân').click();
    await phone.getByText('Đăng ký/Đăng nhập').click();
    await copyInto('Email', accounts.getByRole('listitem').filter({ hasText: 'Lý Khánh Vy' }).getByRole('button'));
    await copyInto('Mật khẩu', accounts.getByText('Password').getByRole('button'));
    await expect(phone.getByText('Đăng ký/Đăng nhập')).toBeHidden();
    await expect(phone.getByText('Lý Khánh Vy').filter({ visible: true })).toBeVisible();
  });

  test('a manually chosen position applies and survives a reload', async ({ page, backend, context }) => {
    // "Where the browser is" was chosen earlier.
    await context.addCookies([{ name: 'position1', value: '', url: backend.url }]);
    // Object.assign changes and returns the backend's own person, so the poll below sees the
    // district that the app adds to it.
    const person = Object.assign(backend.db.people[0]!, { districts: [] });
    await signInPhone(page, backend, { person });
    await page.goto('/');
    const phone = page.frameLocator('#phone');
    const position = page.getByLabel('Position');
    await phone.getByRole('button', { name: 'Thoát' }).click();

    // The position changes while the phone is running, and the app has to react without a reload.
    // For Hà Nội it answers that it doesn't work there yet; for Gò Vấp it can go on to verify the
    // district.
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
