import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Android's back button calls `onBack` instead of leaving the screen. */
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

  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => subscription.remove();
  }, []);
}
