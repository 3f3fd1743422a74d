/*
 * Checks that a burst ends in one run and that unmounting cancels a waiting one.
 */
import { renderHook } from '@testing-library/react-native';

import { wait } from '@/testing/time';

import { useDebouncedCallback } from './useDebouncedCallback';

test('useDebouncedCallback runs once after a burst, and not after unmount', async () => {
  const search = jest.fn();
  const { result, unmount } = renderHook(() => useDebouncedCallback(search, 300));

  ['g', 'gh', 'ghế'].forEach(text => result.current(text));
  await wait(300);
  expect(search.mock.calls).toEqual([['ghế']]);

  // Its timer is still pending when the unmount clears it, so the count stays at 1.
  result.current('ghế mây');
  unmount();
  await wait(300);
  expect(search).toHaveBeenCalledTimes(1);
});
