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

/** Navigation is reset after this long in the background. */
const RESET_AFTER_MS = 60 * 60_000;

/** When the app left the foreground; undefined while it is active. */
let leftAt: number | undefined;

/** Whether navigation will be reset as soon as the app becomes active. */
export const wasLongAway = (): boolean => leftAt !== undefined && Date.now() - leftAt >= RESET_AFTER_MS;

/** On resume, checks for maintenance and either refreshes the data or resets navigation. */
export function useAppResume(): void {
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
