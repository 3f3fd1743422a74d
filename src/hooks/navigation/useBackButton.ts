import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

import { onBackButton } from '@/platform/backButton/backButton';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** Android's back button, Escape in the browser, calls `onBack` instead of leaving the screen. */
export function useBackButton(onBack: () => void): void {
  const navigation = use(NavigationContext);
  const press = useEffectEvent(() => {
    // Another screen that covers this one goes back by itself.
    const isSeen = navigation?.isFocused() ?? true;
    if (isSeen) {
      onBack();
    }
    return isSeen;
  });

  useEffect(() => onBackButton(() => press()), []);
}
