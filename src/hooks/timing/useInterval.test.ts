/*
 * Checks that ticks follow the delay and the newest callback, and end on unmount.
 */
import { renderHook } from '@testing-library/react-native';

import { wait } from '@/testing/time';

import { useInterval } from './useInterval';

test('useInterval ticks with the latest callback while it has a delay', async () => {
  const ticks: string[] = [];
  const { rerender, unmount } = renderHook(
    ({ delay, name }: { delay?: number; name: string }) => useInterval(() => ticks.push(name), delay),
    { initialProps: { name: 'resting' } },
  );
  await wait(5000);
  rerender({ delay: 1000, name: 'first' });
  await wait(1999);
  // The delay is unchanged, so the interval isn't restarted: its second tick still falls at 2000
  // ms, but pushes the new name.
  rerender({ delay: 1000, name: 'second' });
  await wait(1);
  expect(ticks).toEqual(['first', 'second']);

  rerender({ name: 'stopped' });
  await wait(5000);
  rerender({ delay: 1000, name: 'gone' });
  unmount();
  await wait(5000);
  expect(ticks).toHaveLength(2);
});
