/*
 * Switches the condition off and on again to check that the function runs only for the first true.
 */
import { renderHook } from '@testing-library/react-native';

import { useOnceEffect } from './useOnceEffect';

test('useOnceEffect waits for its condition and then never runs again', () => {
  const greet = jest.fn();
  const { rerender } = renderHook(({ ready }: { ready: boolean }) => useOnceEffect(greet, ready), {
    initialProps: { ready: false },
  });
  expect(greet).not.toHaveBeenCalled();
  [true, false, true].forEach(ready => rerender({ ready }));
  expect(greet).toHaveBeenCalledTimes(1);
});
