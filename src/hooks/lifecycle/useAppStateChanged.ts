/*
 * Turns React Native's `AppState` events into pairs of previous and current state. The previous
 * state lives in the effect's closure, so tracking it causes no render.
 */
import { useEffect } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

interface AppStateChange {
  prev: AppStateStatus;
  current: AppStateStatus;
}

/** Calls back on every `AppState` change while the component is mounted. */
export function useAppStateChanged(callback: (change: AppStateChange) => void): void {
  // The effect subscribes only once, so it needs this wrapper to reach the latest render's
  // callback.
  const onChange = useEffectEvent(callback);

  useEffect(() => {
    let prev = AppState.currentState;
    const subscription = AppState.addEventListener('change', current => {
      const change = { prev, current };
      prev = current;
      // Drops repeated states and the step out of 'unknown'. `prev` has moved on by then, so after
      // unknown → active the next event is reported as active → background.
      if (change.prev !== current && change.prev !== 'unknown') {
        onChange(change);
      }
    });
    return () => subscription.remove();
  }, []);
}
