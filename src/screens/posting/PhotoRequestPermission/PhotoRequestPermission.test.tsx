/*
 * Tests the permission screen with a mocked permissions module, through presses and changes of the
 * app state. Each test sets what a check answers and may change it midway, because the screen asks
 * anew at every step. The calls of the waiting action show whether closing the screen has run it.
 */
import type { PhotoPermission } from '@/models/routes/posting';
import { checkPermission, openSettings, requestPermission } from '@/platform/permissions/permissions';
import { alerts, press, renderScreen, routeNames, setAppState } from '@/testing';

import { PhotoRequestPermission } from './PhotoRequestPermission';

jest.mock('@/platform/permissions/permissions');

/**
 * The expected counts start at zero in each test, so calls must be cleared between tests.
 */
const doFunctionIfGrant = jest.fn();
const check = jest.mocked(checkPermission);
const isOpen = () => routeNames().includes('PhotoRequestPermission');
const open = (permissionType: PhotoPermission) =>
  renderScreen(<PhotoRequestPermission />, {
    name: 'PhotoRequestPermission',
    params: { permissionType, doFunctionIfGrant },
  });

beforeEach(() => {
  check.mockResolvedValue('blocked');
  jest.mocked(openSettings).mockResolvedValue();
});

test('closes when the user returns from the settings with access, and runs the waiting action once', async () => {
  await open('CAMERA');
  await press('Cho phép truy cập');
  // Coming back without access must leave the screen open.
  await setAppState('background', 'active');
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(isOpen()).toBe(true);

  // From here on checks succeed: the one on return closes the screen, and the one on closing runs
  // the action.
  check.mockResolvedValue('granted');
  await setAppState('background', 'active');
  expect(isOpen()).toBe(false);
  expect(doFunctionIfGrant).toHaveBeenCalledTimes(1);
});

test('a refused request does not open the settings', async () => {
  check.mockResolvedValue('denied');
  // The request ends as blocked although the check said denied; only a check that says blocked may
  // open the settings.
  jest.mocked(requestPermission).mockResolvedValue('blocked');
  await open('CAMERA');
  await press('Cho phép truy cập');
  expect(openSettings).not.toHaveBeenCalled();
  expect(isOpen()).toBe(true);
});

// Each row holds the answer of the check, the expected runs of the action and the expected alerts.
test.each([
  ['granted', 1, []],
  ['blocked', 0, []],
  ['unavailable', 0, ['Thư viện ảnh không có sẵn trên thiết bị của bạn.']],
  ['unreadable', 0, ['Lỗi yêu cầu truy cập.']],
] as const)('stays open without a press, and is closed while access is %s', async (result, runs, titles) => {
  await open('LIBRARY');
  // The answer changes after the screen has opened, and 'unreadable' makes the check reject.
  // Without a press before, the return to the app must not close the screen.
  check.mockImplementation(async () => (result === 'unreadable' ? Promise.reject(new Error()) : result));
  await setAppState('background', 'active');
  await press('Đóng');
  expect(doFunctionIfGrant).toHaveBeenCalledTimes(runs);
  expect(alerts().map(([title]) => title)).toEqual(titles);
});

test('an unknown type closes the screen', async () => {
  await open('MICROPHONE' as PhotoPermission);
  expect(isOpen()).toBe(false);
});
