/*
 * Tests the password screen from both sides: signing in, with its special cases for guests and
 * legacy accounts, and asking for a reset code. The services and useEndSignIn are mocked, so the
 * tests check which values reach them and which screen opens, not how the session is stored.
 * Before each render, open() puts a profile into the store, because the guest id comes from there.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { UserProfile } from '@/models/UserProfile';
import { requestOtpForgotPasswordService, tolvoSignInService } from '@/services/signIn/accountServices';
import { LoginSuccessAction } from '@/state/Login/actions';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { SetUnsentAction } from '@/state/Writes/actions';
import {
  alerts,
  dispatch,
  getState,
  lastAlert,
  openedScreens,
  press,
  pressAlertButton,
  renderScreen,
  typeText,
} from '@/testing';

import { SignInFillPassword } from './SignInFillPassword';

const PHONE = '+84912345678';
/**
 * Begins with digits like a phone number, so the tests also prove that it is still treated as an
 * email.
 */
const EMAIL = '0912345678@gmail.com';

/**
 * Jest moves jest.mock calls above the imports and lets their factories use only outside variables
 * with the prefix "mock". The inner function reads it when called, by which time it is set.
 */
const mockEndSignIn = jest.fn();
// The source of the { id: 7 } that the tests expect as the profile of the new session.
jest.mock('@/services/profile/profileServices', () => ({ getUserProfileService: async () => ({ data: { id: 7 } }) }));
jest.mock('@/services/signIn/accountServices');
// Puts the hook's own argument in front of those of the returned function, so one assertion covers
// both.
jest.mock('../useEndSignIn', () => ({
  useEndSignIn:
    (closeAnimationMs: number) =>
    (...session: unknown[]) =>
      mockEndSignIn(closeAnimationMs, ...session),
}));

const signIn = jest.mocked(tolvoSignInService);
const requestCode = jest.mocked(requestOtpForgotPasswordService);

const field = () => screen.getByLabelText('Mật khẩu');

/**
 * The profile with id 41 gives guestId 41 for the type GUEST and none for other types.
 */
async function open(phoneNumber: string, accountType: UserProfile['accountType'] = 'GUEST') {
  dispatch(ProfileSuccessAction({ id: 41, accountType } as UserProfile));
  await renderScreen(<SignInFillPassword />, { name: 'SignInFillPassword', params: { phoneNumber } });
}

async function enter(password: string) {
  typeText(field(), password);
  await press('Tiếp tục');
}

test.each([
  [PHONE, 'GUEST', { phoneNumber: PHONE, guestId: 41 }],
  [EMAIL, 'GUEST', { email: EMAIL, guestId: 41 }],
  [EMAIL, 'ZALO', { email: EMAIL }],
] as const)('%s signs in from an account of type %s', async (identifier, accountType, sent) => {
  const status = { locales: [], likeCateIds: [3] };
  signIn.mockResolvedValueOnce({ responseCode: 200, data: { token: 'new', isPellinoAccount: true, status } });
  await open(identifier, accountType);
  // An empty password must not cause a request.
  await enter('');
  expect(signIn).not.toHaveBeenCalled();

  await enter(' mật khẩu ');
  // The spaces around the password must survive. For the ZALO row toEqual ignores a guestId that
  // is undefined, so the expected object can leave it out.
  expect(signIn.mock.calls).toEqual([[{ ...sent, password: ' mật khẩu ' }]]);
  expect(mockEndSignIn.mock.calls).toEqual([
    [350, LoginSuccessAction({ token: 'new' }, 'username/password'), status, { id: 7 }, accountType === 'GUEST'],
  ]);
});

test('a guest who would lose a comment is asked once, before his items move to the account', async () => {
  // The queue holds a refusal and then a success, so the second password goes through only after a
  // failed try.
  signIn.mockRejectedValueOnce(new ApiError(400, 'Mật khẩu không đúng'));
  signIn.mockResolvedValueOnce({ responseCode: 200, data: { token: 'new', isPellinoAccount: true } });
  await open(PHONE);
  dispatch(SetUnsentAction({ form: 'comment/3', drafts: [{ text: 'Còn không?' }] }));
  await enter('sai');
  // The s flag lets the dot match line breaks, as the two phrases may stand on different lines.
  expect(lastAlert()![1]).toMatch(/đăng nhập tài khoản khác.*bình luận/s);
  await pressAlertButton('Không');
  // Refusing must stop everything before the request is sent.
  expect(signIn).not.toHaveBeenCalled();

  await press('Tiếp tục');
  await pressAlertButton('Có');
  await enter('morvani123');
  // The three alerts are the question that was refused, the question that was accepted and the
  // error for the wrong password. A fourth would mean that the last try asked again.
  expect(alerts()).toHaveLength(3);
  expect(mockEndSignIn.mock.lastCall).toEqual([350, expect.anything(), undefined, { id: 7 }, true]);
});

test("a legacy account's token is not stored before conversion", async () => {
  // The answer has no isPellinoAccount, which is what marks the account as legacy.
  signIn.mockResolvedValueOnce({
    responseCode: 200,
    data: { token: 'old', defaultAvatar: 'face.png', defaultFullname: 'thanh.truc' },
  });
  await open(PHONE);
  await enter('morvani123');
  expect(openedScreens()).toEqual([['SignUpCreatePassword', { convertToken: 'old' }]]);
  expect(getState().SignUp).toMatchObject({
    context: 'phone_convert',
    defaultAvatar: 'face.png',
    defaultUserName: 'thanh.truc',
  });
  expect(mockEndSignIn).not.toHaveBeenCalled();
  // Searches the whole store as text, so the token or password would be found in whatever slice it
  // ended up. The quotes keep "old" from matching inside a longer word.
  expect(JSON.stringify(getState())).not.toMatch(/"old"|morvani123/);
});

test('an error keeps the password, which can be resubmitted', async () => {
  await open(PHONE);
  for (const [error, message] of [
    [new ApiError(400, 'Mật khẩu không đúng'), 'Mật khẩu không đúng'],
    [new ApiError(500), 'Xảy ra lỗi khi đăng ký. Vui lòng thử lại.'],
  ] as const) {
    signIn.mockRejectedValueOnce(error);
    await enter('sai');
    expect(lastAlert()).toEqual(['Lỗi', message]);
    // The failed password stays in the field, ready to be corrected or sent again.
    expect(field()).toHaveProp('value', 'sai');
  }
  expect(signIn).toHaveBeenCalledTimes(2);
});

test('"forgot password" for a phone number opens the code screen directly', async () => {
  await open(PHONE);
  await press('Quên mật khẩu?');
  expect(openedScreens()).toEqual([['ForgotPasswordVerifyOTP', { phoneNumber: PHONE }]]);
  // For a phone number this screen only navigates and requests no code itself.
  expect(requestCode).not.toHaveBeenCalled();
});

test('"forgot password" for an email sends a code after confirmation', async () => {
  await open(EMAIL);
  const confirm = async () => {
    await press('Quên mật khẩu?');
    expect(lastAlert()).toEqual(['Lấy mã OTP', `Morvani sẽ gửi OTP về ${EMAIL}`]);
    await pressAlertButton('Xác nhận');
  };
  // Code 405 gets a fixed text, 429 shows the server's message, and the error without a message
  // gets the general one.
  for (const [error, message] of [
    [new ApiError(400, 'Not found', 405), 'Tài khoản không tồn tại'],
    [new ApiError(400, 'Thử lại sau', 429), 'Thử lại sau'],
    [new ApiError(500), 'Xảy ra lỗi. Vui lòng thử lại'],
  ] as const) {
    requestCode.mockRejectedValueOnce(error);
    await confirm();
    expect(lastAlert()).toEqual(['Lỗi', message]);
  }
  // None of the three failures may have opened the code screen.
  expect(openedScreens()).toEqual([]);

  requestCode.mockResolvedValueOnce({ responseCode: 200 });
  await confirm();
  expect(requestCode).toHaveBeenLastCalledWith({ email: EMAIL });
  // Exact equality needs a clock that stands still between the dispatch and this line.
  expect(getState().ForgotPassword.timeSentOtp).toBe(Date.now());
  expect(openedScreens()).toEqual([['ForgotPasswordVerifyOTP', { phoneNumber: EMAIL }]]);
});
