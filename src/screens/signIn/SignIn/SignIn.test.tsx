/*
 * Tests the contact step through the rendered screen: which request a typed text produces, which
 * screen opens for each answer, and how errors and double submits behave. The account service is
 * mocked and each test queues the answers it needs, while store and navigation are read through
 * the helpers of '@/testing'. The last group covers the seller's form with its way to go on
 * without an account.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import {
  alerts,
  coverScreen,
  currentRoute,
  delayed,
  getState,
  goBack,
  lastAlert,
  openedScreens,
  press,
  pressAlertButton,
  renderScreen,
  routeNames,
  typeText,
  wait,
} from '@/testing';

import { AuthStackProvider, type AuthStackValue } from '../AuthStackContext';

import { SignIn } from './SignIn';

jest.mock('@/services/signIn/accountServices');
// Answers at once with 'granted', so no permission prompt can get in the way of a test.
jest.mock('@/platform/permissions/permissions', () => ({
  checkPermission: async () => 'granted',
  requestPermission: async () => 'granted',
}));
// Renders nothing, so lookups by label or role meet only the controls of the contact form itself.
jest.mock('../SocialSignInButtons/SocialSignInButtons', () => ({ SocialSignInButtons: () => null }));

const request = jest.mocked(requestOtpForRegisterService);

const field = () => screen.getByLabelText('Email');

/**
 * The default flow shows the plain form. A test passes another context to reach the seller's form.
 */
const open = async (context: AuthStackValue = { flow: 'SIGNIN' }) =>
  await renderScreen(
    <AuthStackProvider value={context}>
      <SignIn />
    </AuthStackProvider>,
  );

/**
 * Works for the plain form only, because the seller's button has a different title.
 */
async function submit(text: string) {
  typeText(field(), text);
  await press('Tiếp tục');
}

// Each row holds the typed text, the expected request and the identifier for the next screen. '
// 0912 345 678' loses its spaces and its leading 0 becomes +84, which gives '+84912345678'. An
// email keeps its capitals and even a trailing space, and one that begins with digits still counts
// as an email.
test.each([
  ['0912345678', { phoneNumber: '+84912345678' }, '+84912345678'],
  ['+84912345678', { phoneNumber: '+84912345678' }, '+84912345678'],
  [' 0912 345 678', { phoneNumber: '+84912345678' }, '+84912345678'],
  ['Thu.Ha@morvani.test ', { email: 'Thu.Ha@morvani.test ' }, 'Thu.Ha@morvani.test '],
  ['0912345678@morvani.test', { email: '0912345678@morvani.test' }, '0912345678@morvani.test'],
])('a new user who types %p goes to the code screen', async (typed, contact, phoneNumber) => {
  request.mockResolvedValueOnce({ data: { defaultAvatar: 'face.png', defaultFullname: 'hangxom_7' } } as never);
  const setSocialIdLinked = jest.fn();
  await open({ flow: 'SIGNIN', socialIdLinked: 'fb-1', setSocialIdLinked });
  await submit(typed);

  expect(request.mock.calls).toEqual([[contact]]);
  // [[]] means exactly one call with no arguments, so the id 'fb-1' is not passed back.
  expect(setSocialIdLinked.mock.calls).toEqual([[]]);
  expect(openedScreens()).toEqual([['SignUpVerifyOTP', { phoneNumber }]]);
  expect(getState().SignUp).toMatchObject({
    context: 'signup',
    defaultAvatar: 'face.png',
    defaultUserName: 'hangxom_7',
  });
});

// The code may be a number or a string, and both must be recognized as an existing account.
test.each([508, '508'])('an existing user goes to the password screen (code %p)', async code => {
  const before = getState().SignUp;
  request.mockRejectedValueOnce(new ApiError(400, 'Đã có tài khoản', code));
  await open();
  await submit('0912345678');
  expect(openedScreens()).toEqual([['SignInFillPassword', { phoneNumber: '+84912345678' }]]);
  expect(alerts()).toEqual([]);
  // toBe compares references, so this fails even if the slice was replaced by an equal copy.
  expect(getState().SignUp).toBe(before);
});

test.each([
  ['SignUpVerifyOTP', async () => ({ responseCode: 200 })],
  ['SignInFillPassword', () => Promise.reject(new ApiError(400, '', 508))],
])('%s opens once the user is back from the screen that he has opened meanwhile', async (next, answer) => {
  // The answer is created only after the 3000 ms, so the rejected promise doesn't exist before
  // something handles it.
  request.mockImplementationOnce(() => delayed(3000, undefined).then(answer) as never);
  await open();
  await submit('0912345678');
  await coverScreen();
  await wait(3000);
  // The answer has arrived by now, yet the navigation must wait: the new screen may not open on
  // top of 'Cover'.
  expect(routeNames()).toEqual(['MainTabbar', 'Screen', 'Cover']);
  await goBack();
  expect(routeNames()).toEqual(['MainTabbar', 'Screen', next]);
});

test('an error shows its message, keeps the input and can be retried', async () => {
  await open();
  // All four errors run on the same open screen, so each round also proves that the form works
  // again after the one before. Code 702 replaces the server's text, 601 shows its own, and the
  // error without a message gets the general one.
  for (const [error, message] of [
    [new ApiError(400, 'Email invalid', 702), 'Vui lòng nhập đúng email của bạn.'],
    [new ApiError(400, 'Email invalid', '702'), 'Vui lòng nhập đúng email của bạn.'],
    [new ApiError(601, 'Lỗi internet'), 'Lỗi internet'],
    [new ApiError(500), 'Có lỗi xảy ra, vui lòng thử lại'],
  ] as const) {
    request.mockRejectedValueOnce(error);
    await submit('thu.ha@');
    expect(lastAlert()).toEqual(['Lỗi', message]);
    expect(field()).toHaveProp('value', 'thu.ha@');
  }
  expect(request).toHaveBeenCalledTimes(4);
  expect(openedScreens()).toEqual([]);
});

test('sends one request at a time, and passes the submitted number to the code screen', async () => {
  request.mockReturnValueOnce(delayed(3000, { responseCode: 200 }));
  await open();
  await submit('0912345678');
  expect(screen.getByRole('button', { name: 'Tiếp tục' })).toBeBusy();
  // Tries a second number by button and then by keyboard while the first request is pending.
  // Neither may send, and the next screen must get the first number although the field now shows
  // another.
  await submit('0987654321');
  fireEvent(field(), 'submitEditing');
  await wait(3000);
  expect(request).toHaveBeenCalledTimes(1);
  expect(openedScreens()).toEqual([['SignUpVerifyOTP', { phoneNumber: '+84912345678' }]]);
});

describe('a seller', () => {
  const SKIP = 'Đăng bán không cần tài khoản';
  // A function, because the flag changes during a test and has to be read afresh.
  const ignores = () => !!getState().TooltipManagement.ignoreSellerSignIn;

  test('can continue without an account after confirming the warning', async () => {
    const callbackResult = jest.fn();
    await open({ flow: 'WILL_BE_SELLER', callbackResult });
    await press(SKIP);
    await pressAlertButton('Huỷ');
    // Cancelling must leave no trace: no stored choice and no callback.
    expect(ignores()).toBe(false);
    expect(callbackResult).not.toHaveBeenCalled();

    await press(SKIP);
    // The gate reads the choice inside the callback.
    callbackResult.mockImplementation(() => expect(ignores()).toBe(true));
    await pressAlertButton('Đã biết');
    expect(callbackResult.mock.calls).toEqual([[true]]);
    expect(currentRoute().name).toBe('Screen');
  });

  test('is the default when a link gives no flow, and then begins to sell', async () => {
    // With neither flow nor callback, the screen closes first and the sale starts later. That is
    // why only 'MainTabbar' is left at first and 'TakePhotos' appears after the wait.
    await open({});
    await press(SKIP);
    await pressAlertButton('Đã biết');
    expect([ignores(), routeNames()]).toEqual([true, ['MainTabbar']]);
    await wait(1000);
    expect(routeNames()).toEqual(['MainTabbar', 'TakePhotos']);
  });

  test("can't skip while a code request is pending", async () => {
    // This promise never settles, so the request stays pending for the whole test.
    request.mockReturnValueOnce(new Promise(() => undefined));
    await open({ flow: 'WILL_BE_SELLER' });
    await press('Đăng ký tài khoản');
    expect(screen.getByLabelText(SKIP)).toBeBusy();
    await press(screen.getByLabelText(SKIP));
    // The press on the disabled button must not even open the warning.
    expect(alerts()).toEqual([]);
  });
});
