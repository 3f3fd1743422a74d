import { useEffect } from 'react';

import { onAccessChange } from '@/platform/permissions/accessChanges';
import { useEffectEvent } from '@/utils/useEffectEvent';

import { useAppStateChanged } from './useAppStateChanged';

/** Tells whenever the user may have changed the app's access to his position. */
export function useAccessChanged(callback: () => void): void {
  const onChange = useEffectEvent(callback);
  useEffect(() => onAccessChange(() => onChange()), []);
  useAppStateChanged(({ current }) => current === 'active' && callback());
}
