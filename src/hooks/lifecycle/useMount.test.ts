/*
 * Checks when `useMount` runs its function, using interactions started by hand as transitions and
 * stepping time to either side of the expected moment.
 */
import { renderHook } from '@testing-library/react-native';

import { startInteraction } from '@/platform/interactions/interactions';
import { wait } from '@/testing/time';

import { useCustomInteraction } from './useCustomInteraction';
import { useMount } from './useMount';

describe('useMount', () => {
  it('runs once, after the opening transition and a short delay', async () => {
    const load = jest.fn();
    const { rerender } = renderHook(() => useMount(load));
    // Starts after the hook has mounted, and the hook still has to wait for it.
    const endTransition = startInteraction(1000);

    await wait(500);
    expect(load).not.toHaveBeenCalled();

    // Ends the transition at 500 ms instead of 1000, so the 250 ms delay counts from here: 249 ms
    // is too early, 1 ms more is enough.
    endTransition();
    await wait(249);
    expect(load).not.toHaveBeenCalled();
    await wait(1);
    rerender({});
    await wait(5000);
    expect(load).toHaveBeenCalledTimes(1);
  });

  // The transition ends at 1000 ms and the function would run at 1250, so 1100 falls between the
  // two.
  it.each([
    ['during the transition', 0],
    ['during the delay after it', 1100],
  ])('does not run if unmounted %s', async (_, ms) => {
    const load = jest.fn();
    const { unmount } = renderHook(() => useMount(load));
    startInteraction(1000);
    await wait(ms);
    unmount();
    await wait(5000);
    expect(load).not.toHaveBeenCalled();
  });

  it('is delayed by useCustomInteraction, even after that screen unmounts', async () => {
    const { unmount } = renderHook(() => useCustomInteraction(350));
    // `useCustomInteraction` itself waits 250 ms through `useMount`, so its 350 ms interaction
    // starts just before the unmount. The second hook then waits 350 + 250 = 600 ms.
    await wait(250);
    unmount();

    const load = jest.fn();
    renderHook(() => useMount(load));
    await wait(599);
    expect(load).not.toHaveBeenCalled();
    await wait(1);
    expect(load).toHaveBeenCalledTimes(1);
  });
});
