/*
 * Follows one value through four renders. The last repeats 'profile', which shows that the hook
 * returns the previous render's value, not the last different one.
 */
import { renderHook } from '@testing-library/react-native';

import { usePrevious } from './usePrevious';

test('usePrevious returns the value from the previous render', () => {
  const { result, rerender } = renderHook(({ tab }: { tab: string }) => usePrevious(tab), {
    initialProps: { tab: 'home' },
  });
  expect(result.current).toBeUndefined();
  rerender({ tab: 'inbox' });
  expect(result.current).toBe('home');
  rerender({ tab: 'profile' });
  expect(result.current).toBe('inbox');
  rerender({ tab: 'profile' });
  expect(result.current).toBe('profile');
});
