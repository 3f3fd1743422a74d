import { act, renderHook } from '@testing-library/react-native';

import { useDebouncedCallback } from './useDebouncedCallback';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('useDebouncedCallback runs once after a burst, and not for a screen that has gone', () => {
  const search = jest.fn();
  const { result, unmount } = renderHook(() => useDebouncedCallback(search, 300));

  ['g', 'gh', 'ghế'].forEach(text => result.current(text));
  pass(300);
  expect(search.mock.calls).toEqual([['ghế']]);

  result.current('ghế mây');
  unmount();
  pass(300);
  expect(search).toHaveBeenCalledTimes(1);
});
