import { renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { useAppStateChanged } from './useAppStateChanged';

test('useAppStateChanged tells of each change once', () => {
  const changes: unknown[] = [];
  let change!: (state: AppStateStatus) => void;
  const remove = jest.fn();
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener as typeof change;
    return { remove } as never;
  });

  const { unmount } = renderHook(() => useAppStateChanged(states => changes.push(states)));
  (['background', 'background', 'active'] as const).forEach(state => change(state));

  expect(changes).toEqual([
    { prev: 'active', current: 'background' },
    { prev: 'background', current: 'active' },
  ]);
  unmount();
  expect(remove).toHaveBeenCalled();
});
