/**
 * Calls the reporting functions against a fake service and checks that they reach it only when the
 * environment is exactly 'production'.
 */
const service = {
  logEvent: jest.fn(),
  setUserId: jest.fn(),
  setUserProperties: jest.fn(() => Promise.reject(new Error('offline'))),
};
/**
 * Runs when the analytics module is required, so a call means that it was loaded.
 */
const mockLoadService = jest.fn(() => ({ analytics: service }));
jest.mock('@/platform/analytics/analytics', () => mockLoadService());

const settings = { SENTRY_ENV: 'production' };
jest.mock('@/platform/buildSettings/settings', () => settings);

import { wait } from '@/testing/time';

import { logEvent, setCurrentScreen, setUserId, setUserProperties } from './analytics';

/**
 * The reports return nothing to await, so the wait gives them time to finish before the checks.
 */
async function sendReports(): Promise<void> {
  logEvent({ name: 'intro_start' });
  setCurrentScreen('Chat', 'Chat');
  setUserProperties({ id: '7', fullname: 'Lan' });
  setUserId('7');
  await wait();
}

it.each(['development', 'Production', ''])('does not even load the service in the environment "%s"', async name => {
  settings.SENTRY_ENV = name;
  await sendReports();
  expect(mockLoadService).not.toHaveBeenCalled();
});

// The fake `setUserProperties` rejects, yet `setUserId`, called after it, still gets through.
it('reports in production and ignores failed reports', async () => {
  settings.SENTRY_ENV = 'production';
  await sendReports();
  expect(service.logEvent.mock.calls).toEqual([
    ['intro_start', undefined],
    ['screen_view', { screen_class: 'Chat', screen_name: 'Chat' }],
  ]);
  expect(service.setUserId).toHaveBeenCalledWith('7');
});
