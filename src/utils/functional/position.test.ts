/*
 * Runs getCurrentLocation on mocked permission and position modules, one table row for each
 * combination of platform and outcome. A row fixes what the position request and the permission
 * request yield, then states the callback's arguments and how often the settings open.
 */
import { Platform } from 'react-native';

import { openSettings, requestPermission } from '@/platform/permissions/permissions';
import { getPosition } from '@/platform/position/position';
import { POSITION_DENIED, POSITION_TIMED_OUT, PositionError } from '@/platform/position/types';

import { getCurrentLocation } from './position';

jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/position/position');

const here = { coords: { latitude: 10.77, longitude: 106.7 } };
const refused = new PositionError(POSITION_DENIED);
const timedOut = new PositionError(POSITION_TIMED_OUT);
const broken = new Error('no permission service');

// In the second row the position is refused but the permission is then granted, so recover returns
// undefined and the callback gets one undefined argument: a failure without an error.
it.each([
  ['ios', 'a position', here, undefined, [undefined, here], 0],
  ['android', 'a grant at the second request', refused, 'granted', [undefined], 0],
  ['android', 'a refusal', refused, 'denied', [refused], 0],
  ['android', 'a request that fails', refused, broken, [broken], 0],
  ['ios', 'a refusal, after opening the settings', refused, undefined, [refused], 1],
  ['ios', 'a time-out', timedOut, undefined, [timedOut], 0],
  ['web', 'a refusal', refused, undefined, [refused], 0],
] as const)('on %s calls back once after %s', async (system, _, position, permission, outcome, settingsOpened) => {
  jest.replaceProperty(Platform, 'OS', system as 'ios');
  // Drops the call counted in an earlier row; the time-out row expects 0 right after a row that
  // opens the settings once.
  jest.mocked(openSettings).mockReset();
  jest.mocked(getPosition).mockImplementation(async () => {
    if (position instanceof Error) {
      throw position;
    }
    return position;
  });
  jest.mocked(requestPermission).mockImplementation(async () => {
    if (permission instanceof Error) {
      throw permission;
    }
    return permission ?? 'blocked';
  });
  const callback = jest.fn();

  await getCurrentLocation(callback);

  // Comparing the whole call list checks the arguments and that there was exactly one call.
  expect(callback.mock.calls).toEqual([outcome]);
  expect(openSettings).toHaveBeenCalledTimes(settingsOpened);
});
