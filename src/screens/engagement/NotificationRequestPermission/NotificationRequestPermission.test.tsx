/*
 * Drives the permission screen through a press and several returns to the app, with the permission
 * module mocked, and watches the routes to see whether it closed.
 */
import { checkPermission, openSettings } from '@/platform/permissions/permissions';
import { press, renderScreen, routeNames, setAppState } from '@/testing';

import { NotificationRequestPermission } from './NotificationRequestPermission';

jest.mock('@/platform/permissions/permissions');

test('it opens the settings, and closes only on a return with notifications allowed', async () => {
  // Opening the settings fails here, and the screen must survive that and still react to later
  // returns.
  jest.mocked(openSettings).mockRejectedValue(new Error('No settings'));
  // The answers are used up in this order. Both 'blocked' and a failed check must leave the screen
  // open; 'granted' closes it.
  jest
    .mocked(checkPermission)
    .mockResolvedValueOnce('blocked')
    .mockRejectedValueOnce(new Error('No answer'))
    .mockResolvedValueOnce('granted');
  await renderScreen(<NotificationRequestPermission />, { name: 'NotificationRequestPermission' });
  await press('Cho phép truy cập');
  expect(openSettings).toHaveBeenCalledTimes(1);

  await setAppState('background', 'active');
  await setAppState('inactive', 'active');
  expect(routeNames()).toContain('NotificationRequestPermission');
  await setAppState('background', 'active');
  expect(routeNames()).toEqual(['MainTabbar']);
});
