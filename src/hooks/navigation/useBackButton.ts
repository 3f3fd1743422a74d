import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

import { onBackButton } from '@/platform/backButton/backButton';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** Calls `onBack` instead of going back on Android's back button, or on Escape in the browser. */
export function useBackButton(onBack: () => void): void {
  const navigation = use(NavigationContext);
  const press = useEffectEvent(() => {
    // When another screen is on top, it handles the press.
    const isFocused = navigation?.isFocused() ?? true;
    if (isFocused) {
      onBack();
    }
    return isFocused;
  });

  useEffect(() => onBackButton(() => press()), []);
}
