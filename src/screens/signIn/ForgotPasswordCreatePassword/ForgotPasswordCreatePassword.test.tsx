import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { Provider } from 'react-redux';

import { ApiError } from '@/models/ApiError';
import { forgotPasswordCreateNewPasswordService } from '@/services/signIn/accountServices';
import { SetPhoneNumberVeryfiedAction } from '@/state/ForgotPassword/actions';
import { store } from '@/state/store';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { AuthStackProvider } from '../AuthStackContext';

import { ForgotPasswordCreatePassword } from './ForgotPasswordCreatePassword';

let mockParams: object | undefined;

jest.mock('@react-navigation/native', () => ({
  NavigationContext: require('react').createContext(undefined),
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/services/profile/profileServices', () => ({ getUserProfileService: async () => ({ data: { id: 7 } }) }));
jest.mock('@/services/signIn/accountServices');
jest.mock('@/utils/functional/alerts');

const service = jest.mocked(forgotPasswordCreateNewPasswordService);
const callbackResult = jest.fn();
const closeStack = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  jest.spyOn(NavigationServices, 'areTabsOpen').mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const field = () => screen.getByLabelText('Mật khẩu');
const INVALID = 'Mật khẩu không hợp lệ. Từ 6-12 ký tự';

/** Also waits until the button takes another press. */
async function create() {
  fireEvent.press(screen.getByRole('button', { name: 'Tạo mật khẩu' }));
  await pass(600);
}

function open(params: object | undefined, phoneVeryfied: string) {
  mockParams = params;
  store.dispatch(SetPhoneNumberVeryfiedAction(phoneVeryfied));
  const navigation = { getParent: () => ({ dispatch: closeStack }) } as unknown as ContextType<
    typeof NavigationContext
  >;
  render(
    <Provider store={store}>
      <NavigationContext value={navigation}>
        <AuthStackProvider value={{ callbackResult }}>
          <ForgotPasswordCreatePassword />
        </AuthStackProvider>
      </NavigationContext>
    </Provider>,
  );
}

test.each([
  ['+84912345678', { phoneNumber: '+84912345678' }],
  ['lan@morvani.test', { email: 'lan@morvani.test' }],
])('the new password of %s signs in, and what was interrupted goes on', async (address, contact) => {
  open({ tokenResetPassword: 'a proof' }, address);
  fireEvent.changeText(field(), 'morvani123');
  const status = { locales: [], likeCateIds: [3] };
  service.mockResolvedValueOnce({ responseCode: 200, data: { token: `token of ${address}`, status } });
  fireEvent.press(screen.getByRole('button', { name: 'Tạo mật khẩu' }));
  await pass(20);

  expect(service.mock.calls).toEqual([[{ ...contact, password: 'morvani123', tokenResetPassword: 'a proof' }]]);
  expect(store.getState().AuthPersistent).toMatchObject({
    session: { token: `token of ${address}` },
    loginType: 'username/password',
  });
  expect(closeStack).toHaveBeenCalledTimes(1);
  expect(callbackResult).not.toHaveBeenCalled();
  await pass(450);
  expect(callbackResult.mock.calls).toEqual([[]]);
  expect(InfoAlert).not.toHaveBeenCalled();
});

test('every failure says something and keeps the password; its length is for the backend to judge', async () => {
  open({ tokenResetPassword: 'a proof' }, '+84912345678');
  fireEvent.changeText(field(), '12345');
  expect(screen.getByText(INVALID)).toBeVisible();

  for (const [outcome, message] of [
    [() => Promise.reject(new ApiError(400, 'Mật khẩu phải từ 6-12 ký tự')), 'Mật khẩu phải từ 6-12 ký tự'],
    [() => Promise.reject(new ApiError(500)), 'Xảy ra lỗi. Vui lòng thử lại'],
    [() => Promise.resolve({ responseCode: 200 }), 'Xảy ra lỗi. Vui lòng thử lại'],
  ] as const) {
    service.mockImplementationOnce(outcome);
    await create();
    expect(InfoAlert).toHaveBeenLastCalledWith('Lỗi', message);
  }
  expect(service).toHaveBeenCalledTimes(3);
  expect(field()).toHaveDisplayValue('12345');
  expect(closeStack).not.toHaveBeenCalled();

  fireEvent.changeText(field(), '123456');
  expect(screen.queryByText(INVALID)).toBeNull();
});

test.each([
  ['without the proof of a code', undefined, 'morvani123'],
  ['without a password', { tokenResetPassword: 'a proof' }, ''],
])('%s nothing is sent', async (_, params, password) => {
  open(params, '+84912345678');
  fireEvent.changeText(field(), password);
  await create();
  expect(InfoAlert).toHaveBeenLastCalledWith('Lỗi', 'Thiếu dữ liệu');
  expect(service).not.toHaveBeenCalled();
});
