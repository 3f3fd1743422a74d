import { useEffect } from 'react';

import { getInitialNotificationHandle, onNotificationOpenedHandle } from '@/flows/push/pushRouting';
import type { PushMessage } from '@/models/PushMessage';
import { getInitialPush, onPushOpened } from '@/platform/push/push';
import { SaveNotificationAction } from '@/state/DynamicLinkReducer/actions';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { isMaintaining } from './MainTabbar/isMaintaining';
import { wasLongAway } from './MainTabbar/useReturns';

/** A tap is heard before the app is in front: after a long time away the screens of now are about to go. */
const canFollow = () => NavigationServices.areTabsOpen() && !wasLongAway() && !isMaintaining();

/** Follows a tapped notification, or keeps it for the tabs that are about to open. */
const followOrKeep = (follow: (message: PushMessage) => void) => (message?: PushMessage) => {
  if (message) {
    if (canFollow()) {
      follow(message);
    } else {
      store.dispatch(SaveNotificationAction(message));
    }
  }
};

export function useOpenedPushes(signedIn: boolean): void {
  useEffect(() => onPushOpened(followOrKeep(onNotificationOpenedHandle)), []);

  useEffect(() => {
    if (signedIn) {
      getInitialPush().then(followOrKeep(getInitialNotificationHandle), () => undefined);
    }
  }, [signedIn]);
}
