import { useEffect } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

interface AppStateChange {
  prev: AppStateStatus;
  current: AppStateStatus;
}

/** Tells of every change of the app's foreground state while the component is shown. */
export function useAppStateChanged(callback: (change: AppStateChange) => void): void {
  const onChange = useEffectEvent(callback);

  useEffect(() => {
    let prev = AppState.currentState;
    const subscription = AppState.addEventListener('change', current => {
      const change = { prev, current };
      prev = current;
      if (change.prev !== current && change.prev !== 'unknown') {
        onChange(change);
      }
    });
    return () => subscription.remove();
  }, []);
}
