/*
 * Tests the password form through its labels, its alerts and the request that it sends. The first
 * test walks through the checks field by field, and the second covers a refused request followed
 * by a successful one.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { changePasswordApi } from '@/services/signIn/signInApis';
import { backend, coverScreen, press, renderScreen, routeNames, startWatchers, toasts, typeText } from '@/testing';

import { ChangePassword } from './ChangePassword';

const [OLD, NEW, AGAIN] = ['Mật khẩu hiện tại', 'Mật khẩu mới', 'Xác nhận mật khẩu mới'];
const SHORT = 'Mật khẩu của bạn phải có độ dài ít nhất 6 ký tự.';
const DIFFERENT = 'Mật khẩu mới của bạn hiện không khớp.';

/**
 * Gives the visible messages from top to bottom. Fields without an error add nothing, so an
 * entry's position isn't the field's position.
 */
const errors = () => screen.queryAllByRole('alert').map(({ props }) => props.children);
const submit = () => press('Đổi mật khẩu');

beforeEach(async () => {
  startWatchers();
  await renderScreen(<ChangePassword />);
});

test('refuses what is missing, short, long or different', async () => {
  await submit();
  expect(errors()).toEqual(Array(3).fill('Bạn chưa nhập thông tin'));

  // Five characters, one below the minimum of six.
  typeText(OLD, '12345');
  typeText(NEW, 'matkhau2');
  typeText(AGAIN, 'matkhau3');
  expect(errors()).toEqual([SHORT, DIFFERENT]);

  // 256 characters, one above the limit.
  typeText(OLD, 'x'.repeat(256));
  // Now equal to the repeated password, so the mismatch shown under that field has to disappear as
  // well.
  typeText(NEW, 'matkhau3');
  expect(errors()).toEqual(['Bạn không thể nhập quá 255 kí tự']);
  // The repeated password had passed, so this time the mismatch is reported under the new
  // password.
  typeText(NEW, 'matkhau4');
  expect(errors()).toEqual(['Bạn không thể nhập quá 255 kí tự', DIFFERENT]);
  typeText(OLD, 'matkhau1');
  await submit();
  // The mismatch was still there when the form was submitted, so no request may have gone out.
  expect(backend.calls()).toEqual([]);
  typeText(NEW, 'matkhau3');
  expect(errors()).toEqual([]);
});

test('a wrong password keeps the form; the next try closes the screen', async () => {
  typeText(OLD, 'matkhau1');
  // The repeat is typed before the new password, so typing the latter has to clear the mismatch.
  typeText(AGAIN, 'matkhau2');
  typeText(NEW, 'matkhau2');
  await submit();
  await backend.lastCall(changePasswordApi).reply(new ApiError(400, 'Mật khẩu hiện tại không đúng'));
  expect(screen.getByText('Mật khẩu hiện tại không đúng')).toBeOnTheScreen();
  await press('Đóng');

  typeText(OLD, 'matkhau0');
  await submit();
  expect(backend.lastCall(changePasswordApi).body).toEqual({
    ...{ oldPassword: 'matkhau0', newPassword: 'matkhau2', confirmPassword: 'matkhau2' },
  });
  // As a push message does.
  await coverScreen();
  const cover = routeNames().at(-1);
  await backend.lastCall(changePasswordApi).reply();
  // The form's screen is gone from beneath the covering one, which stays open.
  expect(routeNames()).toEqual(['MainTabbar', cover]);
  expect(toasts()).toEqual(['Đổi mật khẩu thành công.']);
});
