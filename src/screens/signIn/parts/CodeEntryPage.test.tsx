/*
 * Runs the code pages for sign-up and for a forgotten password through the same scenarios, with
 * the account services mocked and the real state and countdown in place. The first part covers
 * verification: what is sent, which message follows each kind of answer, and where the user goes
 * next. The rest covers how typed or pasted text becomes a code, and when another code can be
 * requested. Time is simulated, so the tests for the countdown step through it second by second.
 */
import { screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { ApiError } from '@/models/ApiError';
import * as services from '@/services/signIn/accountServices';
import * as ForgotPassword from '@/state/ForgotPassword/actions';
import * as SignUp from '@/state/SignUp/actions';
import { alerts, dispatch, getState, lastAlert, openedScreens, press, renderScreen, typeText, wait } from '@/testing';

import { ForgotPasswordVerifyOTP } from '../ForgotPasswordVerifyOTP/ForgotPasswordVerifyOTP';
import { SignUpVerifyOTP } from '../SignUpVerifyOTP/SignUpVerifyOTP';

jest.mock('@/services/signIn/accountServices');

const PHONE = '+84912345678';
/**
 * The part before the "@" looks like a phone number, so a check that searched for digits alone
 * would send this address as a phone number.
 */
const EMAIL = '0912345678@gmail.com';
const service = jest.mocked(services);

// A reset also removes queued one-time results, so an answer that one test didn't use can't reach
// the next.
beforeEach(() => {
  jest.resetAllMocks();
});

const button = (name: string) => screen.getByRole('button', { name });
const field = () => screen.getByLabelText('Mã xác nhận');

const open = async (page: ReactElement, phoneNumber?: string) =>
  await renderScreen(page, { name: 'SignUpVerifyOTP', params: phoneNumber ? { phoneNumber } : undefined });

/**
 * The flows differ in their requests. Sign-up sends `phoneNumber` or `email` with `otp`, while the
 * forgotten password sends either kind of address as `phoneNumber` with `otpNumber`. A wrong code
 * is also reported differently: by a false `result` in one, by a missing token in the other.
 */
const screens = [
  {
    name: 'sign-up',
    page: <SignUpVerifyOTP />,
    verify: service.verifyOtpForRegisterService,
    wrong: { data: { result: false } },
    right: { data: { result: true } },
    next: ['SignUpCreatePassword'],
    slice: 'SignUp',
    sent: {
      [PHONE]: { phoneNumber: PHONE, otp: '1234' },
      [EMAIL]: { email: EMAIL, otp: '1234' },
    },
  },
  {
    name: 'forgotten password',
    page: <ForgotPasswordVerifyOTP />,
    verify: service.verifyOtpForForgotPasswordService,
    wrong: { data: {} },
    right: { data: { tokenResetPassword: 'a proof' } },
    next: ['ForgotPasswordCreatePassword', { tokenResetPassword: 'a proof' }],
    slice: 'ForgotPassword',
    sent: {
      [PHONE]: { phoneNumber: PHONE, otpNumber: '1234' },
      [EMAIL]: { phoneNumber: EMAIL, otpNumber: '1234' },
    },
  },
] as const;

describe.each(screens)('$name', ({ page, verify, wrong, right, next, slice, sent }) => {
  test.each([PHONE, EMAIL] as const)('verifies the code for %s', async address => {
    // The two services have different parameter types. The cast gives them one signature, so that
    // the same steps can queue answers for both.
    const request = jest.mocked(verify as (request: object) => Promise<object>);
    await open(page, address);
    // Three digits are one short, so the page must refuse by itself, before any request.
    typeText(field(), '123');
    await press('Xác nhận');
    expect(lastAlert()).toEqual(['Thông tin không hợp lệ', 'Vui lòng kiểm tra OTP']);
    expect(request).not.toHaveBeenCalled();

    typeText(field(), '1234');
    // A failed request says nothing about the code. It has to show the general alert, neither the
    // server's words nor the message for a wrong code.
    request.mockRejectedValueOnce(new ApiError(500, 'Words of the server'));
    await press('Xác nhận');
    expect(lastAlert()).toEqual(['Lỗi', 'Xảy ra lỗi khi đăng ký. Vui lòng thử lại.']);
    expect(screen.queryByText('Sai mã OTP')).toBeNull();

    request.mockResolvedValueOnce(wrong);
    await press('Xác nhận');
    expect(screen.getByText('Sai mã OTP')).toBeVisible();
    // The two alerts come from the short code and the failed request. The wrong code adds none,
    // because its message stands under the boxes.
    expect(alerts()).toHaveLength(2);
    expect(openedScreens()).toEqual([]);

    request.mockResolvedValueOnce(right);
    await press('Xác nhận');
    // `lastCall` is the list of arguments, hence the array around the single request.
    expect(request.mock.lastCall).toEqual([sent[address]]);
    expect(getState()[slice].phoneVeryfied).toBe(address);
    expect(openedScreens()).toEqual([next]);
  });

  test('without an address nothing is sent', async () => {
    await open(page);
    typeText(field(), '1234');
    await press('Xác nhận');
    expect(lastAlert()).toEqual(['Thông tin không hợp lệ', 'Vui lòng kiểm tra OTP']);
    expect(verify).not.toHaveBeenCalled();
    expect(screen.queryByText('Gửi lại')).toBeNull();
  });
});

// The columns are the test's name, the text before the change, the field's new text, and the code
// that must remain. The new text is the whole content of the field, as the input reports it, not
// only the added part.
test.each([
  ['a fifth digit', '1234', '12345', '1234'],
  ['a code pasted over a wrong one', '1234', '12345678', '5678'],
  ['a pasted code in two halves', '', '56 78', '5678'],
  ['a pasted message', '', ' 5678 là mã xác nhận của bạn.', '5678'],
  ['a code that the phone fills in', '5', '5678', '5678'],
])('%s', async (_, before, text, code) => {
  await open(<SignUpVerifyOTP />, PHONE);
  typeText(field(), before);
  typeText(field(), text);
  expect(field()).toHaveDisplayValue(code);
});

/**
 * The number is a separate child of the text element, so the pieces are joined. The result is
 * undefined while no count is shown.
 */
const count = () => screen.queryByText(/^\(trong \d+ giây\)$/)?.children.join('');

test.each([
  [
    'a sign-up',
    <SignUpVerifyOTP />,
    SignUp.SentOtpAction,
    service.requestOtpForRegisterService,
    { email: EMAIL },
    { data: { defaultAvatar: 'a face', defaultFullname: 'hangxom_7' } },
  ],
  [
    'a forgotten password',
    <ForgotPasswordVerifyOTP />,
    ForgotPassword.SentOtpAction,
    service.requestOtpForgotPasswordService,
    { phoneNumber: EMAIL },
    {},
  ],
] as const)('the code for %s can be resent after a minute', async (_, page, SentOtpAction, request, body, response) => {
  const resend = jest.mocked(request as (contact: object) => Promise<object>);
  dispatch(SentOtpAction({ timeSentOtp: Date.now() }));
  await open(page, EMAIL);

  // Checks one complete wait. Ticks 1 to 59 show 59 down to 1, tick 60 shows no number but leaves
  // the button disabled, and tick 61 enables it, since the countdown is over only below zero.
  const waitThrough = async () => {
    expect(count()).toBeUndefined();
    const counts = [];
    for (let second = 1; second <= 60; second++) {
      await wait(1000);
      counts.push(count());
      expect(button('Gửi lại')).toBeDisabled();
    }
    const shown = Array.from({ length: 59 }, (_unused, index) => `(trong ${59 - index} giây)`);
    expect(counts).toEqual([...shown, undefined]);
    await wait(1000);
    expect(button('Gửi lại')).toBeEnabled();
    expect(count()).toBeUndefined();
  };
  await waitThrough();

  // A failure must not start a new wait, so the user can try again at once.
  resend.mockRejectedValueOnce(new ApiError(500, 'Words of the server'));
  await press('Gửi lại');
  expect(lastAlert()).toEqual(['Lỗi', 'Xảy ra lỗi gửi lại. Vui lòng thử lại']);
  expect(button('Gửi lại')).toBeEnabled();

  // The pause stays well below a second, because `waitThrough` expects that the new countdown
  // hasn't ticked yet.
  resend.mockResolvedValueOnce(response);
  await press(button('Gửi lại'), { waitMs: 20 });
  expect(resend.mock.calls).toEqual([[body], [body]]);
  await waitThrough();
});

test('cannot resend while a code is being verified', async () => {
  // An hour has passed since the last code, so the countdown is over and can't be what blocks the
  // button.
  dispatch(SignUp.SentOtpAction({ timeSentOtp: Date.now() - 3_600_000 }));
  await open(<SignUpVerifyOTP />, PHONE);
  typeText(field(), '1234');
  // A promise that never settles keeps the verification in progress for the rest of the test.
  service.verifyOtpForRegisterService.mockReturnValueOnce(new Promise(() => undefined));
  await press('Xác nhận');
  await press('Gửi lại');
  expect(service.requestOtpForRegisterService).not.toHaveBeenCalled();
});

test('resending a sign-up code updates the default name and avatar', async () => {
  dispatch(SignUp.SentOtpAction({ timeSentOtp: Date.now() - 3_600_000 }));
  await open(<SignUpVerifyOTP />, PHONE);
  service.requestOtpForRegisterService.mockResolvedValueOnce({
    responseCode: 200,
    data: { defaultAvatar: 'a face', defaultFullname: 'hangxom_7' },
  });
  await press('Gửi lại');
  expect(service.requestOtpForRegisterService.mock.calls).toEqual([[{ phoneNumber: PHONE }]]);
  // The response's `defaultFullname` is stored under another name, `defaultUserName`.
  expect(getState().SignUp).toMatchObject({ defaultAvatar: 'a face', defaultUserName: 'hangxom_7' });
});

test('the countdown follows the clock after the phone has slept', async () => {
  dispatch(SignUp.SentOtpAction({ timeSentOtp: Date.now() }));
  await open(<SignUpVerifyOTP />, PHONE);
  await wait(1000);
  // Moves the clock without running the timers, as during sleep. With the ticks before and after
  // it, 1 + 30 + 1 = 32 seconds have passed, which leaves 28. Counting ticks would give 58.
  jest.setSystemTime(Date.now() + 30_000);
  await wait(1000);
  expect(count()).toBe('(trong 28 giây)');
});

test('a reset code for a phone number is sent only on request', async () => {
  await open(<ForgotPasswordVerifyOTP />, PHONE);
  await wait(1000);
  expect(screen.queryByText('Gửi lại')).toBeNull();
  expect(service.requestOTPToChangePasswordService).not.toHaveBeenCalled();

  service.requestOTPToChangePasswordService.mockRejectedValueOnce(new ApiError(500, 'Words of the server'));
  await press('Yêu cầu mã OTP');
  expect(lastAlert()).toEqual(['Lỗi', 'Xảy ra lỗi. Vui lòng thử lại.']);

  service.requestOTPToChangePasswordService.mockResolvedValueOnce({ responseCode: 200 });
  await press('Yêu cầu mã OTP');
  expect(lastAlert()).toEqual(['Thành công', expect.stringContaining('trong vòng 24 giờ')]);
  // This service takes the bare phone number, not an object. The first call is the one that
  // failed.
  expect(service.requestOTPToChangePasswordService.mock.calls).toEqual([[PHONE], [PHONE]]);
});
