/*
 * Drives the phone-number screen through a rendered SignUp, with the account services mocked so
 * that no code is really requested. A test opens the screen, types a number and presses the submit
 * button, then looks at the request sent, the alerts, the opened screens and the sign-up state.
 * Both modes are covered: a plain sign-up, and the conversion chosen with the convertFlow
 * parameter.
 */
import { screen } from '@testing-library/react-native';

import { ApiError, NO_INTERNET } from '@/models/ApiError';
import { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import {
  alertButtons,
  getState,
  lastAlert,
  openedScreens,
  press,
  pressAlertButton,
  renderScreen,
  typeText,
} from '@/testing';

import { SignUp } from './SignUp';

jest.mock('@/services/signIn/accountServices');

const request = jest.mocked(requestOtpForRegisterService);

const field = () => screen.getByLabelText('Số điện thoại của bạn');

const open = (params?: object) => renderScreen(<SignUp />, { name: 'SignUp', params });

async function submit(button: string, number: string) {
  typeText(field(), number);
  await press(button);
}

// The row's params decide the mode: without them the context is "signup", and with convertFlow it
// is "social_convert", which also changes the title and the button.
test.each([
  [undefined, 'signup', 'Nhập số điện thoại', 'Tiếp tục'],
  [{ convertFlow: true }, 'social_convert', 'Cập nhật tài khoản', 'Cập nhật'],
])('with %p an unregistered number gets a code for "%s"', async (params, context, title, button) => {
  request.mockResolvedValueOnce({ data: { defaultAvatar: 'face.png', defaultFullname: 'hangxom_7' } } as never);
  await open(params);
  expect(screen.getByRole('header', { name: title })).toBeOnTheScreen();
  // Only the conversion has a way back, so the count is 1 with params and 0 without.
  expect(screen.queryAllByRole('button', { name: 'Quay lại' })).toHaveLength(params ? 1 : 0);

  await submit(button, '912345678');
  // The nine typed digits 912345678 leave as +84912345678, and the next screen receives the same
  // converted number.
  expect(request.mock.calls).toEqual([[{ phoneNumber: '+84912345678' }]]);
  expect(openedScreens()).toEqual([['SignUpVerifyOTP', { phoneNumber: '+84912345678' }]]);
  expect(getState().SignUp).toMatchObject({
    context,
    defaultAvatar: 'face.png',
    defaultUserName: 'hangxom_7',
  });
});

// The code 508 may arrive as a number or as a string, and both must lead to the sign-in offer
// instead of the general failure alert.
test.each([508, '508'])('signing up with a registered number offers sign-in (code %p)', async code => {
  request.mockRejectedValueOnce(new ApiError(400, '', code));
  await open();
  await submit('Tiếp tục', '0912345678');
  expect(lastAlert()).toEqual(['Số điện thoại đã được đăng ký trước đó', 'Bạn có muốn đăng nhập ngay?']);
  expect(openedScreens()).toEqual([]);
  await pressAlertButton('Đồng ý');
  expect(openedScreens()).toEqual([['SignIn']]);
});

test('during a conversion a registered number only shows an alert', async () => {
  request.mockRejectedValueOnce(new ApiError(400, '', 508));
  await open({ convertFlow: true });
  await submit('Cập nhật', '0912345678');
  expect(lastAlert()).toEqual(['Số điện thoại đã được đăng ký', undefined]);
  expect(alertButtons()).toHaveLength(1);
});

test('any other failure keeps the number, which can be resubmitted', async () => {
  await open();
  const message = 'Xảy ra lỗi khi đăng ký. Vui lòng thử lại.';
  // Both failures hit the same mounted screen, so the second round also proves that a failed
  // request leaves it usable. Code 601 adds the no-internet line to the message, while the
  // server's own text "Sai số" for 405 is not shown.
  for (const [error, shown] of [
    [new ApiError(601, 'Mất mạng'), `${message}\n${NO_INTERNET}`],
    [new ApiError(400, 'Sai số', 405), message],
  ] as const) {
    request.mockRejectedValueOnce(error);
    await submit('Tiếp tục', '12');
    expect(lastAlert()).toEqual(['Lỗi', shown]);
    expect(field()).toHaveProp('value', '12');
  }
  expect(request).toHaveBeenCalledTimes(2);
  expect(openedScreens()).toEqual([]);
});
