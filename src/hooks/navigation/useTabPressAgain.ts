import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import { AppEvents } from '@/utils/AppEvents';

import { useAppEvent } from './useAppEvent';

const events = {
  HomeTab: AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK,
  Community: AppEvents.COMMUNITY_TAB_ON_DUPLICATE_CLICK,
} as const;

/** Calls back when the user presses the open tab again, if the page with this hook is the one that shows. */
export function useTabPressAgain(tab: keyof typeof events, onPress: () => void): void {
  const navigation = use(NavigationContext);
  useAppEvent(events[tab], () => {
    if (navigation?.isFocused()) {
      onPress();
    }
  });
}
