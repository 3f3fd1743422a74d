/*
 * Checks the version comparison, the update check and the maintenance status with the device,
 * store and remote config modules mocked. Each test sets the installed version, store version or
 * remote text it needs, then calls the real functions, so parsing and validation run as in the
 * app. The last group feeds in malformed values and a failed request.
 */
import { getPublishedVersion } from '@/platform/appStore/appStore';
import { getRemoteText } from '@/platform/remoteConfig/remoteConfig';

import { getFirebaseMaintaining, versionChecker, versionCompare } from './versions';

/**
 * Stands in for the whole device module, so a test sets the installed version by assigning
 * appVersion before it calls versionChecker.
 */
const device = { appVersion: '' };
jest.mock('@/platform/device/device', () => device);
jest.mock('@/platform/appStore/appStore');
jest.mock('@/platform/remoteConfig/remoteConfig');

/**
 * Without a text, the mock returns the caller's own fallback, as for a key that isn't configured.
 * An empty string is passed on as it is, because ?? replaces only null and undefined.
 */
const mockRemoteText = (text?: string) =>
  jest.mocked(getRemoteText).mockImplementation(async (_, fallback = '') => text ?? fallback);

// Parts compare as numbers: 10 is greater than 9, although as text "1.10.0" would sort before
// "1.9.0".
it.each([
  ['1.10.0', '1.9.0', 'greater'],
  ['1.9.9', '1.10.0', 'lesser'],
  ['1.4.0', '1.4.0', 'equal'],
  ['1.4.0', undefined, undefined],
])('versionCompare of %s and %s: %s', (a, b, expected) => expect(versionCompare(a, b)).toBe(expected));

// The minimum matters only when the app is older than the store version, so 1.3.0 in both gives a
// match despite a minimum of 9.0.0. The last row has no remote minimum: 0.0.9 is below the default
// 0.1.0.
it.each([
  ['1.2.0', '1.3.0', '1.2.5', 'needed_update'],
  ['1.2.0', '1.3.0', '1.1.0', 'suggest_update'],
  ['1.3.0', '1.3.0', '9.0.0', 'match'],
  ['1.4.0', '1.3.0', '1.1.0', undefined],
  ['1.2', '1.3.0', '1.1.0', undefined],
  ['1.2.0', undefined, '1.1.0', undefined],
  ['0.0.9', '1.3.0', undefined, 'needed_update'],
])('app %s, store %s, minimum %s: %s', async (app, store, minimum, checkResult) => {
  device.appVersion = app;
  jest.mocked(getPublishedVersion).mockResolvedValue(store);
  // The production entry differs so that reading the wrong environment shows: 1.2.0 is above
  // 0.0.1, and the first row would only suggest an update.
  mockRemoteText(minimum && JSON.stringify({ development: minimum, production: '0.0.1' }));
  await expect(versionChecker()).resolves.toBe(checkResult);
});

test('the maintenance entry of this environment', async () => {
  mockRemoteText();
  await expect(getFirebaseMaintaining()).resolves.toEqual({ maintaining: false, title: '', message: '' });
  const entry = { maintaining: true, title: 'Bảo trì', message: 'Quay lại sau' };
  mockRemoteText(JSON.stringify({ development: entry }));
  await expect(getFirebaseMaintaining()).resolves.toEqual(entry);
  mockRemoteText('{"development":{"maintaining":true,"title":{"vi":"Bảo trì"},"message":null}}');
  await expect(getFirebaseMaintaining()).resolves.toEqual({ maintaining: true, title: '', message: '' });
});

describe('an invalid remote config never blocks the app', () => {
  const inDevelopment = (entry: unknown) => JSON.stringify({ development: entry });
  // Text that isn't JSON makes versionChecker reject; turning that into a value lets one assertion
  // cover both rejecting and resolving with undefined.
  const checkResult = () => versionChecker().catch(() => 'failed');

  it.each([
    ['no text', ''],
    ['no JSON', '{'],
    ['an empty JSON', 'null'],
    ['a JSON that is no record', '"9.9.9"'],
    ['no entry for this environment', '{"production":"9.9.9"}'],
    ['an empty entry', inDevelopment(null)],
    ['a number', inDevelopment(9)],
    ['a record', inDevelopment({ minimum: '9.9.9' })],
    ['a word', inDevelopment('abc')],
    ['a version with a word in it', inDevelopment('9.x.0')],
    ['a version with a part missing', inDevelopment('9..0')],
    ['a version of other length', inDevelopment('9.9')],
  ])('a minimum version of %s', async (_, text) => {
    // An app older than the store version makes the result depend on the minimum, so a malformed
    // one that was accepted could force an update.
    device.appVersion = '1.2.0';
    jest.mocked(getPublishedVersion).mockResolvedValue('1.3.0');
    mockRemoteText(text);
    expect(await checkResult()).not.toBe('needed_update');
  });

  // The number 9 gets past the check for an empty version, but countParts gives 0 for anything
  // that isn't a string.
  it.each(['abc', '9.x.0', '9..0', '', 9])('a store version of %p', async version => {
    device.appVersion = '1.2.0';
    jest.mocked(getPublishedVersion).mockResolvedValue(version as string);
    mockRemoteText(inDevelopment('1.2.5'));
    expect(await checkResult()).toBeUndefined();
  });

  // The flag must be a real boolean: the text 'false' is truthy and would otherwise count as
  // maintenance.
  it.each([
    ['no text', ''],
    ['no JSON', 'maintaining'],
    ['no entry for this environment', '{"production":{"maintaining":true}}'],
    ['an entry that is a text', inDevelopment('maintaining')],
    ['a flag that is a text', inDevelopment({ maintaining: 'false', title: 'Bảo trì' })],
    ['no flag', inDevelopment({ title: 'Bảo trì' })],
  ])('a maintenance record with %s', async (_, text) => {
    mockRemoteText(text);
    expect(await getFirebaseMaintaining().catch(() => undefined)).toBeUndefined();
  });

  test('both checks reject when the request fails', async () => {
    // versionChecker sends this request only after it has found a store version, which is still
    // mocked from the test before.
    jest.mocked(getRemoteText).mockRejectedValue(new Error('Network request failed'));
    await expect(versionChecker()).rejects.toThrow('Network');
    await expect(getFirebaseMaintaining()).rejects.toThrow('Network');
  });
});
