import { act, renderHook } from '@testing-library/react-native';

import { useDebounce } from './useDebounce';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('useDebounce follows a value that has come to rest', () => {
  const { result, rerender } = renderHook(({ text }: { text: string }) => useDebounce(text, 0), {
    initialProps: { text: 'g' },
  });
  expect(result.current).toBe('g');

  rerender({ text: 'gh' });
  pass(499);
  rerender({ text: 'ghế' });
  pass(499);
  expect(result.current).toBe('g');
  pass(1);
  expect(result.current).toBe('ghế');
});
