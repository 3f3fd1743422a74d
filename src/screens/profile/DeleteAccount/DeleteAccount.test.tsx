/*
 * Tests the deletion from the feedback step to the request and the sign-out that follows. The
 * store is filled with a profile of the wanted account type, and a token is set so that the tests
 * can see whether the session survives a failure and ends after a success.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { AccountType } from '@/models/UserProfile';
import { submitDeleteAccountApi } from '@/services/profile/profileApis';
import { sessionHeaders, setToken } from '@/services/sessionHeaders';
import {
  backend,
  coverScreen,
  dispatchedTypes,
  getState,
  lastAlert,
  press,
  pressBackButton,
  renderScreen,
  routeNames,
  typeText,
  wait,
} from '@/testing';

import { DeleteAccount } from './DeleteAccount';

/**
 * The space at the end is part of the text sent, so the comparison of the request body needs it.
 */
const question = 'Bạn có thể cho góp ý để cải thiện Morvani tốt hơn không? ';
/**
 * A function, because each press makes a new request and the latest one is wanted.
 */
const call = () => backend.lastCall(submitDeleteAccountApi);

async function open(accountType: AccountType) {
  setToken('of-ha');
  await renderScreen(<DeleteAccount />, {
    state: { MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id: 7, accountType } } },
  });
  // The screen stays empty until it has settled, so there is no button to find before this wait.
  await wait(500);
  expect(screen.getByRole('button', { name: 'Tiếp Tục' })).toBeDisabled();
  typeText('Góp ý của bạn', 'Ít dùng');
  await press('Tiếp Tục');
}

test('deletes an account only with its password, and signs out on this phone', async () => {
  await open('PHONE_DUSKLEAF');
  expect(screen.getByRole('button', { name: 'Đồng ý xóa' })).toBeDisabled();
  typeText('Mật khẩu của bạn', 'matkhau1');
  // Each round is a failed attempt on the same form. The first shows the backend's message, the
  // second replaces "No account" with a fixed text because of its code 405, and the third has no
  // message and gets the general text.
  for (const [error, message] of [
    [new ApiError(400, 'Mật khẩu không đúng'), 'Mật khẩu không đúng'],
    [new ApiError(400, 'No account', 405), 'Tài khoản không tồn tại'],
    [{ responseCode: 500 }, 'Xảy ra lỗi. Vui lòng thử lại'],
  ] as const) {
    await press('Đồng ý xóa');
    await call().reply(error);
    expect(lastAlert()).toEqual(['Lỗi', message]);
  }
  // After three failures the token and the profile must be as they were.
  expect(sessionHeaders.Authorization).toBe('of-ha');
  expect(getState().MyProfile.userProfile.id).toBe(7);

  await press('Đồng ý xóa');
  expect(call().body).toEqual({ password: 'matkhau1', reason: { question, reason: 'Ít dùng' } });
  // Leaving would look like a cancellation.
  expect(screen.getByRole('button', { name: 'Tiếp tục sử dụng' })).toBeDisabled();
  await pressBackButton();
  // The back button was pressed during the request, so the screen must still be there.
  expect(routeNames()).toEqual(['MainTabbar', 'Screen']);
  // A notification can still open another screen.
  await coverScreen();
  await call().reply();
  expect(sessionHeaders.Authorization).toBe('');
  // The invoice is reset before the sign-out is reported, even though another screen now covers
  // this one.
  expect(dispatchedTypes().slice(-2)).toEqual(['@@invoice/RESET_INVOICE', '@@profile/SIGN_OUT_SUCCESS']);
});

test('a guest needs no password', async () => {
  await open('GUEST');
  expect(screen.queryByLabelText('Mật khẩu của bạn')).toBeNull();
  await press('Đồng ý xóa');
  // toEqual treats a property that is undefined like a missing one, so this holds whether or not
  // the body has a password key.
  expect(call().body).toEqual({ reason: { question, reason: 'Ít dùng' } });
});
