import { getPublishedVersion } from '@/platform/appStore/appStore';
import { getRemoteText } from '@/platform/remoteConfig/remoteConfig';

import { getFirebaseMaintaining, versionChecker, versionCompare } from './versions';

const device = { appVersion: '' };
jest.mock('@/platform/device/device', () => device);
jest.mock('@/platform/appStore/appStore');
jest.mock('@/platform/remoteConfig/remoteConfig');

const remote = (text?: string) =>
  jest.mocked(getRemoteText).mockImplementation(async (_, fallback = '') => text ?? fallback);

it.each([
  ['1.10.0', '1.9.0', 'greater'],
  ['1.9.9', '1.10.0', 'lesser'],
  ['1.4.0', '1.4.0', 'equal'],
  ['1.4.0', undefined, undefined],
])('versionCompare of %s and %s: %s', (a, b, expected) => expect(versionCompare(a, b)).toBe(expected));

it.each([
  ['1.2.0', '1.3.0', '1.2.5', 'needed_update'],
  ['1.2.0', '1.3.0', '1.1.0', 'suggest_update'],
  ['1.3.0', '1.3.0', '9.0.0', 'match'],
  ['1.4.0', '1.3.0', '1.1.0', undefined],
  ['1.2', '1.3.0', '1.1.0', undefined],
  ['1.2.0', undefined, '1.1.0', undefined],
  ['0.0.9', '1.3.0', undefined, 'needed_update'],
])('app %s, store %s, minimum %s: %s', async (app, store, minimum, verdict) => {
  device.appVersion = app;
  jest.mocked(getPublishedVersion).mockResolvedValue(store);
  remote(minimum && JSON.stringify({ development: minimum, production: '0.0.1' }));
  await expect(versionChecker()).resolves.toBe(verdict);
});

test('the maintenance entry of this environment', async () => {
  remote();
  await expect(getFirebaseMaintaining()).resolves.toEqual({ maintaining: false, title: '', message: '' });
  const entry = { maintaining: true, title: 'Bảo trì', message: 'Quay lại sau' };
  remote(JSON.stringify({ development: entry }));
  await expect(getFirebaseMaintaining()).resolves.toEqual(entry);
  for (const nothing of ['', 'null', '{"production":{}}']) {
    remote(nothing);
    await expect(getFirebaseMaintaining()).resolves.toBeUndefined();
  }
  remote('{');
  await expect(getFirebaseMaintaining()).rejects.toThrow(SyntaxError);
});
