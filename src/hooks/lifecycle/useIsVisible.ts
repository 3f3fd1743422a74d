import { useIsFocused } from '@react-navigation/native';
import { createContext, use, useState } from 'react';
import { AppState } from 'react-native';

import { useAppStateChanged } from './useAppStateChanged';

/** True inside content that is scrolled far off screen. */
export const OffscreenContext = createContext(false);

export function useIsAppForeground(): boolean {
  const [state, setState] = useState(AppState.currentState);
  useAppStateChanged(({ current }) => setState(current));
  return state !== 'background' && state !== 'inactive';
}

/** Whether the user can see the component. Animations and timers should pause otherwise. */
export function useIsVisible(): boolean {
  const isFocused = useIsFocused();
  const isForeground = useIsAppForeground();
  const isOffscreen = use(OffscreenContext);
  return isFocused && isForeground && !isOffscreen;
}
