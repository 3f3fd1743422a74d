/*
 * Checks that a second change restarts the countdown.
 */
import { renderHook } from '@testing-library/react-native';

import { wait } from '@/testing/time';

import { useDebounce } from './useDebounce';

test('useDebounce updates once the value stops changing', async () => {
  // A delay of 0 is falsy, so the hook waits 500 ms.
  const { result, rerender } = renderHook(({ text }: { text: string }) => useDebounce(text, 0), {
    initialProps: { text: 'g' },
  });
  expect(result.current).toBe('g');

  rerender({ text: 'gh' });
  await wait(499);
  rerender({ text: 'ghế' });
  await wait(499);
  // 998 ms after "gh", but only 499 after "ghế".
  expect(result.current).toBe('g');
  await wait(1);
  expect(result.current).toBe('ghế');
});
