import { useEffect } from 'react';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { onAccessChange } from '@/platform/permissions/accessChanges';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** Tells whenever the user may have changed the app's access to his position. */
export function useLocationAccessChanged(callback: () => void): void {
  const onChange = useEffectEvent(callback);
  useEffect(() => onAccessChange(() => onChange()), []);
  useAppStateChanged(({ current }) => current === 'active' && callback());
}
