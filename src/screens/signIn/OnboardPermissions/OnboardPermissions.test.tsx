import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';

import { ApiError } from '@/models/ApiError';
import { requestPermission } from '@/platform/permissions/permissions';
import type { PermissionAnswer } from '@/platform/permissions/types';
import { requestPushPermission } from '@/platform/push/push';
import { getGuestAccountService } from '@/services/signIn/accountServices';
import { store } from '@/state/store';
import { InfoAlert } from '@/utils/functional/alerts';

import { OnboardPermissions } from './OnboardPermissions';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/push/push', () => ({ requestPushPermission: jest.fn() }));
jest.mock('@/services/signIn/installationId', () => ({ getInstallationId: async () => 'this phone' }));
jest.mock('@/services/signIn/accountServices');
jest.mock('@/utils/functional/alerts');

const answerOf = (token?: string) => ({ responseCode: 200, data: { token } });

const location = () => screen.getByRole('checkbox', { name: /^Vị trí hiện tại/ });
const notifications = () => screen.getByRole('checkbox', { name: /^Mở thông báo/ });
const next = () => screen.getByRole('button', { name: 'Tiếp tục' });

async function press(element: () => ReturnType<typeof next>) {
  fireEvent.press(element());
  await act(() => jest.advanceTimersByTimeAsync(600));
}

function open(system: 'ios' | 'android') {
  jest.replaceProperty(Platform, 'OS', system);
  render(
    <Provider store={store}>
      <OnboardPermissions />
    </Provider>,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  jest.mocked(requestPermission).mockResolvedValue('granted');
  jest.mocked(requestPushPermission).mockResolvedValue('denied');
});
afterEach(() => jest.useRealTimers());

test.each<PermissionAnswer>(['denied', 'unavailable'])(
  'on Android the answer "%s" is enough to go on',
  async answer => {
    jest.mocked(requestPermission).mockResolvedValue(answer);
    open('android');
    expect(screen.getAllByRole('checkbox')).toHaveLength(1);
    expect(next()).toBeDisabled();
    await press(location);
    expect(location()).toBeChecked();
    expect(next()).toBeEnabled();
  },
);

test('on iOS both answers are needed, and a question that failed is asked again', async () => {
  jest.mocked(requestPermission).mockRejectedValueOnce(new Error('no service'));
  open('ios');
  await press(notifications);
  await press(location);
  expect(location()).not.toBeChecked();
  expect(next()).toBeDisabled();
  await press(location);
  expect(next()).toBeEnabled();
});

test('a failure says why and can be tried again; the account is asked for once at a time', async () => {
  const service = jest.mocked(getGuestAccountService);
  open('android');
  await press(location);

  for (const [outcome, message] of [
    [() => Promise.reject(new ApiError(601, 'Lỗi internet')), 'Lỗi internet'],
    [() => Promise.reject(new ApiError(500)), 'Xảy ra lỗi, vui lòng thử lại.'],
    [() => Promise.reject(new Error('Keychain is locked')), 'Xảy ra lỗi, vui lòng thử lại.'],
    [() => Promise.resolve(answerOf()), 'Xảy ra lỗi, vui lòng thử lại.'],
  ] as const) {
    service.mockImplementationOnce(outcome);
    await press(next);
    expect(InfoAlert).toHaveBeenLastCalledWith('Lỗi', message);
    expect(store.getState().AuthPersistent.session?.token).toBeFalsy();
  }

  service.mockClear();
  service.mockImplementationOnce(() => new Promise(resolve => setTimeout(resolve, 2000, answerOf('a token'))));
  await press(next);
  expect(next()).toBeBusy();
  await press(next);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(service.mock.calls).toEqual([['this phone']]);
  expect(store.getState().AuthPersistent).toMatchObject({ session: { token: 'a token' }, loginType: 'guest' });
});
