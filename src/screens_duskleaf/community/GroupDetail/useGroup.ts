/*
 * Loads a group on mount, on changes to it and on a returning connection, then sorts failures into
 * closing the screen, an alert or the returned error.
 */
import { useEffect, useState } from 'react';

import { hasHiddenReason } from '@/components/feedback/hasHiddenReason';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { isGroupGone, isRejected } from '@/models/ApiError';
import type { RouteId } from '@/models/routes/RouteId';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { getGroupService } from '@/services/forum/groupServices';
import { AppEvents } from '@/utils/AppEvents';
import { alertFailure } from '@/utils/functional/alerts';
import { newestOnly } from '@/utils/newestOnly';
import { showToastEx } from '@/utils/showToastEx';

import { useGroupChange } from '../parts/useGroupChange';

/**
 * The group, unless it is loading. The screen closes if the group no longer exists. Without threads, an error view tells of
 * any other failure.
 */
export function useGroup(groupId: RouteId, hasThreads: boolean) {
  // The lazy initial state builds the wrapper once per mount, so later loads go through the same
  // instance.
  const [getGroup] = useState(() => newestOnly(getGroupService));
  const { result, error, loading, excute } = useFetchApi(getGroup);
  const removeScreen = useRemoveScreen();

  const load = () => excute({ groupId });
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);
  useGroupChange(groupId, load);
  // Retries if the last load ended in an error that doesn't count as a rejection; a loaded group
  // isn't fetched again.
  useAppEvent(AppEvents.CONNECTION_RETURNED, () => error && !isRejected(error) && load());

  const isGone = !!error && isGroupGone(error);
  const close = useEffectEvent(() => {
    showToastEx(error?.message);
    removeScreen();
  });
  // Depends on the flag alone, so a new error object of the same kind doesn't close the screen
  // twice.
  useEffect(() => {
    if (isGone) {
      close();
    }
  }, [isGone]);
  // With threads on screen, any failure but a vanished group needs an alert; without them, just
  // one whose reason is hidden does.
  const needsAlert = !!error && !isGone && (hasThreads || hasHiddenReason(error));
  useEffect(() => {
    if (needsAlert) {
      alertFailure(error);
    }
  }, [error, needsAlert]);

  return { group: result?.data, error, loading, load };
}
