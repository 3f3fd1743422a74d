/*
 * Checks against a fake `navigator` that a geolocation call that never answers can't leave the
 * callers hanging.
 */
import { wait } from '@/testing/time';

import { requestPermission } from '../permissions/permissions.web';

import { getPosition } from './position.web';
import { POSITION_TIMED_OUT } from './types';

/**
 * The fake query returns this same object, so changing it changes later answers.
 */
const state = { state: 'prompt' };

beforeEach(() => {
  Object.assign(globalThis, {
    navigator: { geolocation: { getCurrentPosition: jest.fn() }, permissions: { query: async () => state } },
  });
});

test('times out when the browser never responds', async () => {
  // The expectation is attached before the wait so that the rejection is already handled when it
  // happens.
  const position = expect(getPosition({ timeout: 15000, maximumAge: 0 })).rejects.toMatchObject({
    code: POSITION_TIMED_OUT,
  });
  const access = expect(requestPermission('location')).resolves.toBe('denied');
  await wait(20000);
  await Promise.all([position, access]);

  state.state = 'granted';
  await expect(requestPermission('location')).resolves.toBe('granted');
});
