import { renderHook } from '@testing-library/react-native';

import { usePrevious } from './usePrevious';

test('usePrevious tells of a change in one render, not in those after it', () => {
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
