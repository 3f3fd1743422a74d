import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import { useLatestCallback } from '@/platform/react/useLatestCallback';

/** Returns a function that tells whether the user is on the component's screen, also after unmount. */
export function useIsHere(): () => boolean {
  const navigation = use(NavigationContext);
  return useLatestCallback(() => navigation?.isFocused() ?? true);
}
