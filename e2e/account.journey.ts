/*
 * Drives the profile tab in a browser against a test backend whose data the tests read directly.
 * The first test makes each change fail before it succeeds, through a lost connection or bad
 * input, and goes on in the same page to show that entries survive. The second does the same for a
 * guest's phone number, then links an account through a popup.
 */
import { resolve } from 'node:path';

import type { Page } from '@playwright/test';

import { button, expect, field, signInPhone, test, text } from './phone';

const OFFLINE = /^Lỗi internet, vui lòng kiểm tra kết nối/;

async function chooseAvatar(page: Page) {
  await button(page, 'Đổi ảnh đại diện').click({ delay: 500 });
  // Starts listening before the click that opens the chooser, which could otherwise be missed.
  // Awaiting it here would block that click.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Thư viện ảnh').click();
  await (await chooser).setFiles(resolve('src/assets/app/icon.png'));
  await button(page, 'Chọn').click();
}

async function dismissPopup(page: Page, message: string | RegExp) {
  await expect(text(page, message)).toBeVisible();
  await button(page, 'Đóng').click();
  // Waits for the popup to go, so that a later check for the same message can't match this one.
  await expect(text(page, message)).toBeHidden();
}

test('a new avatar, new details and a new password survive a lost connection', async ({ page, backend }) => {
  const [person] = backend.db.people;
  // Copied now, because the backend changes this same `person`: the old avatar is compared and the
  // old password typed later.
  const { avatar, password } = person!;
  await signInPhone(page, backend, { person });
  await page.goto('/phone/');
  await page.getByRole('tab', { name: 'Cá nhân' }).click();
  await expect(text(page, 'Xác minh độ tin cậy')).toBeVisible();

  backend.faults.offline = true;
  await chooseAvatar(page);
  await dismissPopup(page, OFFLINE);
  backend.faults.offline = false;
  await chooseAvatar(page);
  // Polls, since the click returns before the upload has reached the backend.
  await expect.poll(() => person!.avatar).not.toBe(avatar);

  await button(page, 'Cài đặt tài khoản').click();
  await button(page, 'Thông tin cá nhân').click();
  // 31 February 1990 doesn't exist, so the form must refuse it.
  await field(page, 'Ngày sinh').pressSequentially('31021990');
  await field(page, 'Địa chỉ thường trú').pressSequentially('12 Lê Lợi');
  await button(page, 'Xong').click();
  await dismissPopup(page, 'Ngày sinh không đúng định dạng.');
  await field(page, 'Ngày sinh').fill('28/02/1990');
  backend.faults.offline = true;
  await button(page, 'Xong').click();
  await dismissPopup(page, OFFLINE);
  backend.faults.offline = false;
  // Nothing is typed again: the form has to have kept its entries after the failed attempt.
  await button(page, 'Xong').click();
  await expect(text(page, 'Cập nhật thông tin thành công.')).toBeVisible();
  expect(person).toMatchObject({ dob: '1990-02-28', permanentAddress: '12 Lê Lợi' });

  await page.getByRole('link', { name: 'Đổi mật khẩu' }).click();
  await field(page, 'Mật khẩu hiện tại').fill('khong-phai');
  // The confirmation field's name contains the same words, so `first()` picks the new password.
  await field(page, 'Mật khẩu mới').first().fill('matkhau2');
  await field(page, 'Xác nhận mật khẩu mới').fill('matkhau2');
  await button(page, 'Đổi mật khẩu').click();
  await dismissPopup(page, 'Mật khẩu hiện tại không đúng');
  // Only the wrong field is corrected; both entries of the new password must still be there.
  await field(page, 'Mật khẩu hiện tại').fill(password!);
  await field(page, 'Mật khẩu hiện tại').press('Enter');
  await expect(text(page, 'Đổi mật khẩu thành công.')).toBeVisible();
  expect(person!.password).toBe('matkhau2');
  await expect(field(page, 'Địa chỉ thường trú')).toHaveValue('12 Lê Lợi');
});

test('a guest publishes a number and verifies a Facebook account', async ({ page, backend }) => {
  const guest = await signInPhone(page, backend);
  await page.goto('/phone/');
  await page.getByRole('tab', { name: 'Cá nhân' }).click();
  const publish = page.getByRole('switch');
  await publish.click();
  // This number already belongs to someone in the database, so publishing it must fail and the
  // switch must go back to off.
  await field(page, 'Nhập số điện thoại của bạn').fill(backend.db.people[0]!.phoneNumber!);
  await button(page, 'Xong').click();
  await expect(page.getByRole('alertdialog', { name: 'Cập nhật thất bại' })).toBeVisible();
  await button(page, 'Đóng').click();
  await expect(publish).not.toBeChecked();

  await publish.click();
  await field(page, 'Nhập số điện thoại của bạn').fill('0909111222');
  await button(page, 'Xong').click();
  await expect(publish).toBeChecked();
  await expect(text(page, '0909111222')).toBeVisible();
  expect(guest).toMatchObject({ phoneNumber: '0909111222', publishPhoneNumber: true });

  const opened = page.waitForEvent('popup');
  await button(page, 'Facebook').click();
  await (await opened).getByText('Hoàng Quốc Bảo').click();
  await expect(button(page, 'Facebook, đã xác minh')).toBeDisabled();
});
