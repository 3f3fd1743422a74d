import { act, renderHook } from '@testing-library/react-native';

import { useInterval } from './useInterval';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('useInterval ticks with the latest callback while it has a delay', () => {
  const ticks: string[] = [];
  const { rerender, unmount } = renderHook(
    ({ delay, name }: { delay?: number; name: string }) => useInterval(() => ticks.push(name), delay),
    { initialProps: { name: 'resting' } },
  );
  pass(5000);
  rerender({ delay: 1000, name: 'first' });
  pass(1999);
  rerender({ delay: 1000, name: 'second' });
  pass(1);
  expect(ticks).toEqual(['first', 'second']);

  rerender({ name: 'stopped' });
  pass(5000);
  rerender({ delay: 1000, name: 'gone' });
  unmount();
  pass(5000);
  expect(ticks).toHaveLength(2);
});
