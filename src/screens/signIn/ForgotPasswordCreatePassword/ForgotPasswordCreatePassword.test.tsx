/*
 * Runs the last step of a password reset inside a real navigation stack, with the account service
 * mocked. The tests cover a successful reset by phone and by email, the failures that leave the
 * user on the screen, and the input that must not reach the service. The verified address is
 * preloaded in the store, while the reset token comes in as a route param, as in the app.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { forgotPasswordCreateNewPasswordService } from '@/services/signIn/accountServices';
import { alerts, getState, lastAlert, press, renderScreen, routeNames, typeText, wait } from '@/testing';

import { AuthStackProvider } from '../AuthStackContext';

import { ForgotPasswordCreatePassword } from './ForgotPasswordCreatePassword';

// Signing in also loads the profile. This is a plain function and not a jest.fn, so the reset
// before each test leaves it working.
jest.mock('@/services/profile/profileServices', () => ({ getUserProfileService: async () => ({ data: { id: 7 } }) }));
jest.mock('@/services/signIn/accountServices');

const service = jest.mocked(forgotPasswordCreateNewPasswordService);
const callbackResult = jest.fn();

beforeEach(() => {
  // Clears recorded calls and also drops queued answers, so that one test can't use up another's.
  jest.resetAllMocks();
});

const field = () => screen.getByLabelText('Mật khẩu');
const INVALID = 'Mật khẩu không hợp lệ. Từ 6-12 ký tự';

const Stack = createNativeStackNavigator();

const open = async (params: object | undefined, phoneVeryfied: string) =>
  await renderScreen(
    <AuthStackProvider value={{ callbackResult }}>
      <Stack.Navigator>
        <Stack.Screen
          name="ForgotPasswordCreatePassword"
          component={ForgotPasswordCreatePassword}
          initialParams={params}
        />
      </Stack.Navigator>
    </AuthStackProvider>,
    { name: 'InAppAuthStack', state: { ForgotPassword: { phoneVeryfied } } },
  );

// The form of the address decides whether the request carries `phoneNumber` or `email`.
test.each([
  ['+84912345678', { phoneNumber: '+84912345678' }],
  ['lan@morvani.test', { email: 'lan@morvani.test' }],
])('a new password for %s signs in and resumes the interrupted action', async (address, contact) => {
  await open({ tokenResetPassword: 'a proof' }, address);
  typeText(field(), 'morvani123');
  const status = { locales: [], likeCateIds: [3] };
  service.mockResolvedValueOnce({ responseCode: 200, data: { token: `token of ${address}`, status } });
  await press('Tạo mật khẩu', { waitMs: 20 });

  // Comparing the whole call list proves that there was one request and that it held no second
  // contact key.
  expect(service.mock.calls).toEqual([[{ ...contact, password: 'morvani123', tokenResetPassword: 'a proof' }]]);
  expect(getState().AuthPersistent).toMatchObject({
    session: { token: `token of ${address}` },
    loginType: 'username/password',
  });
  // The sign-in stack is already closed here, but the interrupted action has to wait until the
  // delay is over.
  expect(routeNames()).toEqual(['MainTabbar']);
  expect(callbackResult).not.toHaveBeenCalled();
  await wait(450);
  // One call without arguments: the user signed in and did not skip.
  expect(callbackResult.mock.calls).toEqual([[]]);
  expect(alerts()).toEqual([]);
});

test('every failure shows an alert and keeps the password; the backend validates its length', async () => {
  await open({ tokenResetPassword: 'a proof' }, '+84912345678');
  // Five characters is one too few, so the field shows its error, yet the presses below still
  // reach the service.
  typeText(field(), '12345');
  expect(screen.getByText(INVALID)).toBeVisible();

  // A rejection with a message shows that message. One without, or a success that carries no
  // token, falls back to the general text.
  for (const [outcome, message] of [
    [() => Promise.reject(new ApiError(400, 'Mật khẩu phải từ 6-12 ký tự')), 'Mật khẩu phải từ 6-12 ký tự'],
    [() => Promise.reject(new ApiError(500)), 'Xảy ra lỗi. Vui lòng thử lại'],
    [() => Promise.resolve({ responseCode: 200 }), 'Xảy ra lỗi. Vui lòng thử lại'],
  ] as const) {
    service.mockImplementationOnce(outcome);
    await press('Tạo mật khẩu');
    expect(lastAlert()).toEqual(['Lỗi', message]);
  }
  expect(service).toHaveBeenCalledTimes(3);
  expect(field()).toHaveDisplayValue('12345');
  expect(routeNames()).toEqual(['MainTabbar', 'InAppAuthStack']);

  // Six is the shortest length that passes.
  typeText(field(), '123456');
  expect(screen.queryByText(INVALID)).toBeNull();
});

// The address is present in both cases, so one missing value is enough to stop the request.
test.each([
  ['without a reset token', undefined, 'morvani123'],
  ['without a password', { tokenResetPassword: 'a proof' }, ''],
])('sends nothing %s', async (_, params, password) => {
  await open(params, '+84912345678');
  typeText(field(), password);
  await press('Tạo mật khẩu');
  expect(lastAlert()).toEqual(['Lỗi', 'Thiếu dữ liệu']);
  expect(service).not.toHaveBeenCalled();
});
