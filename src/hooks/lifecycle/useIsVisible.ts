import { useIsFocused } from '@react-navigation/native';
import { createContext, use, useState } from 'react';
import { AppState } from 'react-native';

import { useAppStateChanged } from './useAppStateChanged';

/** True around what has been scrolled far away. */
export const OffscreenContext = createContext(false);

export function useIsAppForeground(): boolean {
  const [state, setState] = useState(AppState.currentState);
  useAppStateChanged(({ current }) => setState(current));
  return state !== 'background' && state !== 'inactive';
}

/** Whether anybody can be looking at the component: what moves or ticks rests otherwise. */
export function useIsVisible(): boolean {
  const isFocused = useIsFocused();
  const isInFront = useIsAppForeground();
  const isOutOfSight = use(OffscreenContext);
  return isFocused && isInFront && !isOutOfSight;
}
