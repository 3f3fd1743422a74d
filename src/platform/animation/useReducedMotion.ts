import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

const listeners = new Set<() => void>();
let isReduced = false;
let subscription: { remove(): void } | undefined;

function setReduced(value: boolean) {
  isReduced = value;
  listeners.forEach(listener => listener());
}

// One subscription serves all: react-native-web keys handlers by their source text, so it can't remove a second one.
function subscribe(listener: () => void) {
  if (!listeners.size) {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => undefined);
    subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) {
      subscription?.remove();
    }
  };
}

/** Whether the system's reduce-motion setting is on. */
export const useReducedMotion = (): boolean => useSyncExternalStore(subscribe, () => isReduced);
