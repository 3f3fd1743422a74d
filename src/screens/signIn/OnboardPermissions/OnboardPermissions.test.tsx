/*
 * Checks the permission screen on both systems, with the prompts and the guest account request
 * mocked. The first tests cover when the button to continue becomes enabled. The last one covers
 * the request behind that button: its error messages, retrying, the busy state and the resulting
 * guest session.
 */
import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { ApiError } from '@/models/ApiError';
import { requestPermission } from '@/platform/permissions/permissions';
import type { PermissionResult } from '@/platform/permissions/types';
import { requestPushPermission } from '@/platform/push/push';
import { getGuestAccountService } from '@/services/signIn/accountServices';
import { delayed, getState, lastAlert, press, renderScreen, wait } from '@/testing';

import { OnboardPermissions } from './OnboardPermissions';

jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/push/push', () => ({ requestPushPermission: jest.fn() }));
// A plain function rather than a mock, so resetAllMocks leaves it alone and the id is the same in
// each test.
jest.mock('@/services/signIn/installationId', () => ({ getInstallationId: async () => 'this phone' }));
jest.mock('@/services/signIn/accountServices');

/**
 * Called without a token, it makes a response that succeeds but can't start a session.
 */
const responseWith = (token?: string) => ({ responseCode: 200, data: { token } });

const location = () => screen.getByRole('checkbox', { name: /^Vị trí hiện tại/ });
const notifications = () => screen.getByRole('checkbox', { name: /^Mở thông báo/ });
const next = () => screen.getByRole('button', { name: 'Tiếp tục' });

async function open(system: 'ios' | 'android') {
  // Set before rendering, so the screen is built for the chosen system from the start.
  jest.replaceProperty(Platform, 'OS', system);
  await renderScreen(<OnboardPermissions />);
}

beforeEach(() => {
  // Removes implementations as well as recorded calls, so the defaults have to be set again after
  // it.
  jest.resetAllMocks();
  jest.mocked(requestPermission).mockResolvedValue('granted');
  // Push permission is denied by default, so the iOS test also shows that a refusal counts as an
  // answer.
  jest.mocked(requestPushPermission).mockResolvedValue('denied');
});

test.each<PermissionResult>(['denied', 'unavailable'])(
  'on Android the result "%s" is enough to continue',
  async answer => {
    jest.mocked(requestPermission).mockResolvedValue(answer);
    await open('android');
    // Android has the location checkbox only. The iOS test finds one for notifications too.
    expect(screen.getAllByRole('checkbox')).toHaveLength(1);
    expect(next()).toBeDisabled();
    await press(location());
    expect(location()).toBeChecked();
    expect(next()).toBeEnabled();
  },
);

test('on iOS both prompts must be answered, and a failed prompt can be retried', async () => {
  // Fails the first prompt only. The second press on location falls back to the default,
  // 'granted'.
  jest.mocked(requestPermission).mockRejectedValueOnce(new Error('no service'));
  await open('ios');
  await press(notifications());
  await press(location());
  expect(location()).not.toBeChecked();
  expect(next()).toBeDisabled();
  await press(location());
  expect(next()).toBeEnabled();
});

test('a failure shows its message and can be retried; only one guest request runs at a time', async () => {
  const service = jest.mocked(getGuestAccountService);
  await open('android');
  await press(location());

  // An ApiError with a message shows that message. One without, any other error and a response
  // without a token all show the general text. Each round presses the same button again, which
  // proves that a failure leaves it usable.
  for (const [outcome, message] of [
    [() => Promise.reject(new ApiError(601, 'Lỗi internet')), 'Lỗi internet'],
    [() => Promise.reject(new ApiError(500)), 'Xảy ra lỗi, vui lòng thử lại.'],
    [() => Promise.reject(new Error('Keychain is locked')), 'Xảy ra lỗi, vui lòng thử lại.'],
    [() => Promise.resolve(responseWith()), 'Xảy ra lỗi, vui lòng thử lại.'],
  ] as const) {
    service.mockImplementationOnce(outcome);
    await press(next());
    expect(lastAlert()).toEqual(['Lỗi', message]);
    expect(getState().AuthPersistent.session?.token).toBeFalsy();
  }

  // Forgets the four failed calls, so that the count below covers only the next request.
  service.mockClear();
  service.mockImplementationOnce(() => delayed(2000, responseWith('a token')));
  await press(next());
  expect(next()).toBeBusy();
  // Pressed while the first request still has 2000 ms to run. The single recorded call shows that
  // this press was ignored.
  await press(next());
  await wait(2000);
  expect(service.mock.calls).toEqual([['this phone']]);
  expect(getState().AuthPersistent).toMatchObject({ session: { token: 'a token' }, loginType: 'guest' });
});
