import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import { useIsMounted } from '@/hooks/lifecycle/useIsMounted';
import { useLatestCallback } from '@/platform/react/useLatestCallback';

/**
 * Returns a function that tells whether the user is on the component's screen, also after unmount. A component outside
 * the navigators is a screen of its own.
 */
export function useIsHere(): () => boolean {
  const navigation = use(NavigationContext);
  const isMounted = useIsMounted();
  return useLatestCallback(() => navigation?.isFocused() ?? isMounted());
}
