import { act, renderHook } from '@testing-library/react-native';

import { startInteraction } from '@/platform/interactions/interactions';

import { useCustomInteraction } from './useCustomInteraction';
import { useMount } from './useMount';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

describe('useMount', () => {
  it('waits for the opening transition and a short rest, then runs once', () => {
    const load = jest.fn();
    const { rerender } = renderHook(() => useMount(load));
    const endTransition = startInteraction(1000);

    pass(500);
    expect(load).not.toHaveBeenCalled();

    endTransition();
    pass(249);
    expect(load).not.toHaveBeenCalled();
    pass(1);
    rerender({});
    pass(5000);
    expect(load).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['during the transition', 0],
    ['during the rest after it', 1100],
  ])('never runs in a screen that closes %s', (_, ms) => {
    const load = jest.fn();
    const { unmount } = renderHook(() => useMount(load));
    startInteraction(1000);
    pass(ms);
    unmount();
    pass(5000);
    expect(load).not.toHaveBeenCalled();
  });

  it('is held back by a screen that asks for calm, also when that screen has gone', () => {
    const { unmount } = renderHook(() => useCustomInteraction(350));
    pass(250);
    unmount();

    const load = jest.fn();
    renderHook(() => useMount(load));
    pass(599);
    expect(load).not.toHaveBeenCalled();
    pass(1);
    expect(load).toHaveBeenCalledTimes(1);
  });
});
