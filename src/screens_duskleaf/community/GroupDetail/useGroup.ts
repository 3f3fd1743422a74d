import { useEffect, useState } from 'react';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import type { RouteId } from '@/models/routes/RouteId';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { getGroupService } from '@/services/forum/groupServices';
import { AppEvents } from '@/utils/AppEvents';
import { alertFailure } from '@/utils/functional/alerts';
import { newestOnly } from '@/utils/newestOnly';
import { showToastEx } from '@/utils/showToastEx';

const GROUP_GONE = '559';

/** The group, unless it is loading. The screen closes if the group no longer exists. */
export function useGroup(groupId: RouteId) {
  const [getGroup] = useState(() => newestOnly(getGroupService));
  const { result, error, loading, excute } = useFetchApi(getGroup);
  const removeScreen = useRemoveScreen();

  const load = () => excute({ groupId });
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);
  useAppEvent(AppEvents.GROUP_UPDATE, load);

  const reportFailure = useEffectEvent(() => {
    if (String(error?.code) === GROUP_GONE) {
      showToastEx(error?.message);
      removeScreen();
    } else {
      alertFailure(error);
    }
  });
  useEffect(() => {
    if (error) {
      reportFailure();
    }
  }, [error]);

  return { group: result?.data, error, loading, load };
}
