/*
 * Feeds a series of app states to the hook and compares the reported pairs.
 */
import { renderHook } from '@testing-library/react-native';

import { setAppState } from '@/testing';

import { useAppStateChanged } from './useAppStateChanged';

test('useAppStateChanged reports each change once', async () => {
  const changes: unknown[] = [];
  const { unmount } = renderHook(() => useAppStateChanged(states => changes.push(states)));
  // The repeated 'background' must not add a pair, so three events give two changes.
  await setAppState('background', 'background', 'active');

  expect(changes).toEqual([
    { prev: 'active', current: 'background' },
    { prev: 'background', current: 'active' },
  ]);
  unmount();
  await setAppState('background');
  expect(changes).toHaveLength(2);
});
