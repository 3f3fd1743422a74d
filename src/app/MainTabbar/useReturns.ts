import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { clearBadge } from '@/platform/badge/badge';
import { AppConfigRequestAction } from '@/state/AppConfigReducer/actions';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { NotificationFetchUnreadAction } from '@/state/NotificationReducer/actions';
import { GetPromotionRequestAction } from '@/state/promotion/actions';
import { getFirebaseMaintaining } from '@/utils/functional/versions';
import { NavigationServices } from '@/utils/NavigationServices';

/** After this time away the app begins anew, in ms. */
const LONG = 60 * 60_000;

/** When the user left the app that he hasn't come back to yet. */
let leftAt: number | undefined;

/** Whether the screens of now go as soon as the app is in front again. */
export const wasLongAway = (): boolean => leftAt !== undefined && Date.now() - leftAt >= LONG;

/** What happens when the user comes back to the app. */
export function useReturns(): void {
  const dispatch = useDispatch();

  useEffect(() => {
    leftAt = undefined;
  }, []);

  useAppStateChanged(({ prev, current }) => {
    if (prev === 'active') {
      leftAt = Date.now();
    } else if (current === 'active') {
      showMaintenance();
      clearBadge().catch(ignore);
      if (wasLongAway()) {
        NavigationServices.resetRoot();
      } else if (leftAt !== undefined) {
        dispatch(ProfileRequestAction());
        dispatch(NotificationFetchUnreadAction());
        dispatch(GetPromotionRequestAction());
        dispatch(AppConfigRequestAction());
      }
      leftAt = undefined;
    }
  });
}

async function showMaintenance(): Promise<void> {
  const state = await getFirebaseMaintaining().catch(ignore);
  if (state?.maintaining) {
    NavigationServices.navigate('Maintaining', state);
  }
}

const ignore = () => undefined;
