import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { useAppStateChanged } from '@/hooks/useAppStateChanged';
import { clearBadge } from '@/platform/badge/badge';
import { onPushOpened } from '@/platform/push/push';
import { onNotificationOpenedHandle } from '@/services/notifications/pushRouting';
import { AppConfigRequestAction } from '@/state/AppConfigReducer/actions';
import { SaveNotificationAction } from '@/state/DynamicLinkReducer/actions';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { NotificationFetchUnreadAction } from '@/state/NotificationReducer/actions';
import { GetPromotionRequestAction } from '@/state/promotion/actions';
import { getFirebaseMaintaining } from '@/utils/functional/versions';
import { NavigationServices } from '@/utils/NavigationServices';

import { isMaintaining } from './isMaintaining';

/** After this time away the app begins anew, in ms. */
const LONG = 60 * 60_000;

/** What happens when the user comes back to the app, by himself or by a notification. */
export function useReturns(): void {
  const dispatch = useDispatch();
  const leftAt = useRef<number>(undefined);
  const wasLongAway = () => leftAt.current !== undefined && Date.now() - leftAt.current >= LONG;

  useAppStateChanged(({ prev, current }) => {
    if (prev === 'active') {
      leftAt.current = Date.now();
    } else if (current === 'active') {
      showMaintenance();
      clearBadge().catch(ignore);
      if (wasLongAway()) {
        NavigationServices.resetRoot();
      } else if (leftAt.current !== undefined) {
        dispatch(ProfileRequestAction());
        dispatch(NotificationFetchUnreadAction());
        dispatch(GetPromotionRequestAction());
        dispatch(AppConfigRequestAction());
      }
      leftAt.current = undefined;
    }
  });

  useEffect(
    () =>
      onPushOpened(message => {
        // The tap is heard before the app is in front: a screen opened now would go with the old ones.
        if (wasLongAway() || isMaintaining()) {
          dispatch(SaveNotificationAction(message));
        } else {
          onNotificationOpenedHandle(message);
        }
      }),
    [dispatch],
  );
}

async function showMaintenance(): Promise<void> {
  const state = await getFirebaseMaintaining().catch(ignore);
  if (state?.maintaining) {
    NavigationServices.navigate('Maintaining', state);
  }
}

const ignore = () => undefined;
