/*
 * Runs the profile reducer for one user: load fetches the profile and dispatches its outcome,
 * while a socket listener dispatches the presence event. The caller gets the reducer's state
 * together with load, which it can call again to refresh.
 */
import { useEffect, useReducer } from 'react';

import type { RouteId } from '@/models/routes/RouteId';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { getUserProfileService } from '@/services/profile/publicProfileServices';
import { onlineStatusListener, onlineStatusRemoveListener } from '@/services/socket/socketClient';
import { syncToggles } from '@/state/Toggles/syncToggles';

import {
  CameOnlineAction,
  FirstLoadAction,
  initState,
  ProfileFailureAction,
  ProfileSuccessAction,
  publicProfileReducer,
} from './publicProfileReducer';

/** Loads a user's public profile and follows their presence. */
export function usePublicProfile(userId: RouteId) {
  const [state, dispatch] = useReducer(publicProfileReducer, initState);

  const load = useLatestCallback(() => {
    dispatch(FirstLoadAction());
    // The answer also feeds the 'follow' toggles, as { 7: true } for a followed user 7, or as an
    // empty map when it has no data.
    syncToggles(
      'follow',
      () => getUserProfileService(userId),
      ({ data }) => (data ? { [data.id]: !!data.isFollowed } : {}),
    ).then(
      ({ data }) => dispatch(ProfileSuccessAction(data)),
      error => dispatch(ProfileFailureAction(error)),
    );
  });
  useEffect(load, [load]);

  useEffect(() => {
    const onHandleReceiveOnlineStatus = (status?: { userId?: number }) => {
      // Events for other users are ignored, and so is one without a userId, which becomes the
      // string 'undefined'.
      if (String(status?.userId) === String(userId)) {
        dispatch(CameOnlineAction());
      }
    };
    onlineStatusListener({ onHandleReceiveOnlineStatus });
    // Removal takes the function itself, so the handler is created inside the effect that
    // registers it.
    return () => onlineStatusRemoveListener(onHandleReceiveOnlineStatus);
    // Subscribes again after the load: a screen that a link opened at launch mounts before the socket exists.
  }, [userId, state.firstLoading]);

  return { ...state, load };
}
