import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';

import { useLatestCallback } from '@/platform/react/useLatestCallback';

/**
 * Returns a function that runs a step once the component's screen is focused, because a tapped notification may have
 * covered it meanwhile. A step that waits is dropped on unmount, and when another one follows.
 */
export function useWhenFocused(): (step: () => void) => void {
  const navigation = use(NavigationContext);
  const stopWaiting = useRef<() => void>(undefined);
  useEffect(() => () => stopWaiting.current?.(), []);

  return useLatestCallback((step: () => void) => {
    stopWaiting.current?.();
    if (navigation?.isFocused() ?? true) {
      step();
      return;
    }
    stopWaiting.current = navigation?.addListener('focus', () => {
      stopWaiting.current?.();
      step();
    });
  });
}
