/*
 * Runs the microphone check through a table of platforms, versions and permission answers. One
 * object per row holds three results: the returned boolean, the permissions requested in order,
 * and whether a screen was opened. The platform and the mocked answers are set before the call,
 * because the check reads them while it runs.
 */
import { Platform } from 'react-native';

import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { openedScreens, perform, renderScreen } from '@/testing';

import { checkPermissionRecord } from './checkPermissionRecord';

jest.mock('@/platform/permissions/permissions');

test.each([
  ['android', 33, 'granted', 'blocked', { isAllowed: true, asked: ['microphone'], opensGuide: false }],
  ['android', 33, 'denied', 'granted', { isAllowed: false, asked: ['microphone'], opensGuide: true }],
  ['android', 32, 'granted', 'granted', { isAllowed: true, asked: ['microphone', 'photos'], opensGuide: false }],
  ['android', 32, 'granted', 'denied', { isAllowed: false, asked: ['microphone', 'photos'], opensGuide: false }],
  ['ios', 18, 'denied', 'granted', { isAllowed: false, asked: ['microphone'], opensGuide: false }],
  ['ios', 18, 'blocked', 'granted', { isAllowed: false, asked: [], opensGuide: true }],
] as const)('%s %i, microphone %s, storage %s', async (os, version, microphone, storage, expected) => {
  await renderScreen(<></>);
  jest.replaceProperty(Platform, 'OS', os);
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  jest.mocked(checkPermission).mockResolvedValue(microphone);
  jest.mocked(requestPermission).mockImplementation(async kind => (kind === 'microphone' ? microphone : storage));

  let isAllowed;
  await perform(async () => (isAllowed = await checkPermissionRecord()));
  // Each request passes one argument, so flattening the calls gives the kinds in the order asked,
  // such as microphone and then photos on Android 32.
  const asked = jest.mocked(requestPermission).mock.calls.flat();
  expect({ isAllowed, asked, opensGuide: openedScreens().length > 0 }).toEqual(expected);
});
