/*
 * Joins two signals: reported access changes, and the app becoming active, when the permission may
 * have been changed in the system's settings.
 */
import { useEffect } from 'react';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { onAccessChange } from '@/platform/permissions/accessChanges';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** Calls back whenever the location permission may have changed. */
export function useLocationAccessChanged(callback: () => void): void {
  const onChange = useEffectEvent(callback);
  useEffect(() => onAccessChange(() => onChange()), []);
  // `callback` needs no wrapper here, as `useAppStateChanged` already calls the latest one.
  useAppStateChanged(({ current }) => current === 'active' && callback());
}
