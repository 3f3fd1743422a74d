import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether another screen covers the component's own. False for a component outside all screens. */
export function useIsCovered(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscriptions = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => subscriptions.forEach(unsubscribe => unsubscribe?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => !!navigation && !navigation.isFocused());
}
