import { useEffect } from 'react';

import { getInitialNotificationHandle, onNotificationOpenedHandle } from '@/flows/push/pushRouting';
import type { PushMessage } from '@/models/PushMessage';
import { getInitialPush, onPushOpened } from '@/platform/push/push';
import { SaveNotificationAction } from '@/state/DynamicLinkReducer/actions';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { isMaintaining } from './MainTabbar/isMaintaining';
import { wasLongAway } from './MainTabbar/useAppResume';

/**
 * A tap is delivered before the app becomes active, and after a long absence the current screens are about to be reset.
 */
const canFollow = () => NavigationServices.areTabsOpen() && !wasLongAway() && !isMaintaining();

/** Follows a tapped notification, or stores it until the tabs can open it. */
const followOrStore = (follow: (message: PushMessage) => void) => (message?: PushMessage) => {
  if (message) {
    if (canFollow()) {
      follow(message);
    } else {
      store.dispatch(SaveNotificationAction(message));
    }
  }
};

export function useOpenedPushes(signedIn: boolean): void {
  useEffect(() => onPushOpened(followOrStore(onNotificationOpenedHandle)), []);

  useEffect(() => {
    if (signedIn) {
      getInitialPush().then(followOrStore(getInitialNotificationHandle), () => undefined);
    }
  }, [signedIn]);
}
