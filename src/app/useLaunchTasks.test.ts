import { renderHook } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { initializeFacebook, requestTrackingPermission } from '@/platform/tracking/tracking';
import { putAppInfoService } from '@/services/signIn/deviceReport';
import { wait } from '@/testing/time';

import { useLaunchTasks } from './useLaunchTasks';

function mockFailure() {
  return jest.fn(() => Promise.reject(new Error('Refused')));
}
jest.mock('@/platform/tracking/tracking', () => ({
  initializeFacebook: mockFailure(),
  requestTrackingPermission: mockFailure(),
}));
jest.mock('@/services/signIn/deviceReport', () => ({ putAppInfoService: mockFailure() }));

const calls = () =>
  [putAppInfoService, initializeFacebook, requestTrackingPermission].map(task => jest.mocked(task).mock.calls.length);

beforeEach(() => {
  jest.clearAllMocks();
});
afterEach(() => {
  jest.restoreAllMocks();
});

test.each([
  ['ios', [1, 1, 0], [1, 1, 1]],
  ['android', [1, 0, 0], [1, 0, 0]],
] as const)('on %s the tasks run once and their failures are ignored', async (platform, afterMount, later) => {
  jest.replaceProperty(Platform, 'OS', platform);
  const { rerender } = renderHook(useLaunchTasks);
  await wait(300);
  expect(calls()).toEqual(afterMount);
  rerender({});
  await wait(5000);
  expect(calls()).toEqual(later);
});
