/*
 * Walks through the ways a guest can become a signed-in person: signing up by email, signing in
 * with a password, converting a legacy phone account, and using a social account. Each test starts
 * with `signInPhone`, drives the app by its visible labels, and compares the result with the
 * backend's in-memory records, which it can read and change directly. `sell` starts an action that
 * needs an account, so the tests that use it end by checking that the posting screen opens after
 * all. Codes are taken from the messages the backend has recorded as sent.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { SAMPLE_PASSWORD } from '../backend/features/accounts/samples';

import { button, expect, field, launchAddress, signInPhone, test } from './phone';

const press = (page: Page, name: string) => button(page, name).click();

/** Waits for the code screen and returns the code that was sent. */
async function codeFor(page: Page, { outside }: Backend): Promise<string> {
  // The code screen is awaited first, because reading the messages sooner could find none or an
  // older one. The last message is taken to be the code, so nothing else may be sent in between.
  await page.getByLabel('Mã xác nhận').waitFor();
  return outside.messages.at(-1)!.data!.code as string;
}

/** Starts posting an item, which asks a guest to sign in first. */
async function sell(page: Page): Promise<void> {
  await page.goto('/phone/');
  await page.getByText('Quản lý').click();
  await press(page, 'Đăng bán ngay');
}

test('a guest signs up, keeps their data, and signs out', async ({ page, backend }) => {
  const guest = await signInPhone(page, backend);
  const [item] = backend.db.items;
  // Gives the guest an item, so that there is something to lose: the check after the sign-up finds
  // the account through this item's seller.
  item!.sellerId = guest.id;

  await page.goto('/phone/');
  await page.getByText('Cá nhân').click();
  await page.getByText('Đăng ký/Đăng nhập').click();
  await page.getByLabel('Email').fill('lan@morvani.test');
  await press(page, 'Tiếp tục');

  const code = page.getByLabel('Mã xác nhận');
  const rightCode = await codeFor(page, backend);
  // Picks a code that is surely wrong: '0000', unless that happens to be the right one, and then
  // '1111'.
  await code.fill(rightCode === '0000' ? '1111' : '0000');
  await press(page, 'Xác nhận');
  await expect(page.getByText('Sai mã OTP')).toBeVisible();
  await code.fill(rightCode);
  await code.press('Enter');

  const name = page.getByLabel('Tên đăng ký');
  // The field first fills itself with a suggested name. Waiting for it keeps a late suggestion
  // from mixing with the name typed next.
  await expect(name).not.toHaveValue('');
  // A name that is already taken is refused while typing, before the form is sent.
  await name.fill('thu.ha');
  await expect(page.getByText('Tên đăng ký đã tồn tại')).toBeVisible();
  await name.fill('lan.binhthanh');
  await page.getByLabel('Mật khẩu', { exact: true }).fill('batmi123');
  await press(page, 'Hoàn tất');

  await expect(page.getByText('lan.binhthanh')).toBeVisible();
  await expect(page.getByText('Đăng ký/Đăng nhập')).toBeHidden();
  // Looks up whoever owns the item now. Exactly one person must match, with the new email and the
  // districts of the former guest, so the check holds whether the record was changed in place or
  // the item was handed over.
  expect(backend.db.people.filter(({ id }) => id === item!.sellerId)).toEqual([
    expect.objectContaining({ accountType: 'EMAIL', email: 'lan@morvani.test', districts: guest.districts }),
  ]);

  await press(page, 'Cài đặt tài khoản');
  await press(page, 'Đăng xuất');
  await press(page, 'Có');
  await expect(page.getByRole('button', { name: 'Bắt đầu sử dụng' })).toBeVisible();
});

test('a guest keeps his items if he would rather keep his comment, and is asked only once', async ({
  page,
  backend,
}) => {
  const { items, threads } = backend.db;
  const guest = await signInPhone(page, backend);
  items[0]!.sellerId = guest.id;
  await page.goto(launchAddress(`morvani://app/forumthread?id=${threads[0]!.id}`));
  // Leaves an unsent comment behind, which is what the later question is about.
  await field(page, 'Viết bình luận...').fill('Còn không bạn?');
  await press(page, 'Quay lại');
  await page.getByText('Cá nhân').click();
  await page.getByText('Đăng ký/Đăng nhập').click();
  await page.getByLabel('Email').fill('0900000001');
  await press(page, 'Tiếp tục');
  await page.getByLabel('Mật khẩu', { exact: true }).fill(SAMPLE_PASSWORD);
  await press(page, 'Tiếp tục');
  await press(page, 'Không');
  // The button being enabled again shows that the refusal has been dealt with. Only then does it
  // make sense to check that the item still belongs to the guest.
  await expect(button(page, 'Tiếp tục')).toBeEnabled();
  expect(items[0]!.sellerId).toBe(guest.id);

  // The second attempt is answered with yes. One answer must be enough to reach the signed-in
  // profile, since another question would keep the settings button from showing.
  await press(page, 'Tiếp tục');
  await press(page, 'Có');
  await expect(button(page, 'Cài đặt tài khoản')).toBeVisible();
  // Signing in to an existing account moves the item away from the guest's id.
  expect(items[0]!.sellerId).not.toBe(guest.id);
});

test('a legacy phone account is converted, then the interrupted action continues', async ({ page, backend }) => {
  await signInPhone(page, backend);
  await sell(page);
  await page.getByLabel('Email').fill('0900000043');
  await press(page, 'Đăng ký tài khoản');
  const password = page.getByLabel('Mật khẩu', { exact: true });
  await password.fill('morvani12');
  await password.press('Enter');
  // The wrong password is reported in a message that has to be closed before the field can be
  // corrected.
  await expect(page.getByText('Mật khẩu không đúng')).toBeVisible();
  await press(page, 'Đóng');
  await password.fill(SAMPLE_PASSWORD);
  await press(page, 'Tiếp tục');

  await page.getByLabel('Tên đăng ký').fill('truc.pham');
  await press(page, 'Hoàn tất');
  await expect(page.getByText('Chụp hình mặt hàng của bạn')).toBeVisible();
  await press(page, 'Đóng');
  await page.getByText('Cá nhân').click();
  await expect(page.getByText('truc.pham')).toBeVisible();
});

test('a profile that fails to load can be loaded again, then the interrupted action continues', async ({
  page,
  backend,
}) => {
  // Needs a legacy account that has a password, because the test types the stored one to get as
  // far as loading the profile.
  const person = backend.db.people.find(({ accountType, password }) => accountType === 'PHONE_DUSKLEAF' && password)!;
  await signInPhone(page, backend);
  await sell(page);
  await page.getByLabel('Email').fill(person.phoneNumber!);
  await press(page, 'Đăng ký tài khoản');
  await page.getByLabel('Mật khẩu', { exact: true }).fill(person.password!);
  // Set just before the password is sent, so the sign-in itself succeeds and only the profile
  // request that follows it fails. The returned function takes the fault away again.
  const repair = backend.faults.set('GET /private/profile', { status: 500 });
  await press(page, 'Tiếp tục');
  await expect(button(page, 'Thử lại')).toBeVisible();
  repair();
  await press(page, 'Thử lại');
  await expect(page.getByText('Chụp hình mặt hàng của bạn')).toBeVisible();
});

test('a social sign-in can be cancelled, and a legacy social account gets a phone number', async ({
  page,
  backend,
}) => {
  await signInPhone(page, backend);
  await sell(page);
  const facebook = page.getByRole('button', { name: 'Đăng nhập bằng Facebook' });
  const openConsent = async () => {
    // The wait has to begin before the click. A popup that opened before anyone listened would be
    // missed and the wait would time out.
    const opened = page.waitForEvent('popup');
    await facebook.click();
    return opened;
  };
  await press(await openConsent(), 'Huỷ');
  // After the cancellation the button must work again, which the second popup then proves.
  await expect(facebook).toBeEnabled();
  await (await openConsent()).getByText('Hoàng Quốc Bảo').click();

  await press(page, 'Chuyển đổi tài khoản');
  await page.getByLabel('Số điện thoại của bạn').fill('0912345678');
  await press(page, 'Cập nhật');
  // `codeFor` runs before `fill` does, so the code screen is already there when the field is
  // filled.
  await page.getByLabel('Mã xác nhận').fill(await codeFor(page, backend));
  await press(page, 'Xác nhận');
  await page.getByLabel('Tên đăng ký').fill('bao.hoang');
  await page.getByLabel('Mật khẩu', { exact: true }).fill('batmi123');
  await press(page, 'Hoàn tất');

  await expect(page.getByText('Chụp hình mặt hàng của bạn')).toBeVisible();
});
