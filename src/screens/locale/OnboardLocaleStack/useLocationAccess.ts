import { useEffect, useState } from 'react';

import { useLocationPermission } from '@/hooks/locale/useLocationPermission';
import type { PermissionResult } from '@/platform/permissions/types';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { logEvent } from '@/utils/analytics';

import { alertUnavailable } from '../parts/alerts';

/** "requestForm": not asked yet; "later": the user chose to pick from the list. */
type LocationAccess = PermissionResult | 'requestForm' | 'later';

interface Callbacks {
  onGranted: () => void;
  onRefused: () => void;
}

/** The location permission, combined with the user's onboarding choice. */
export function useLocationAccess({ onGranted, onRefused }: Callbacks) {
  const { status, check, request, explain } = useLocationPermission();
  // The system reports "denied" both before the prompt and after a first denial.
  const [whileDenied, setWhileDenied] = useState<LocationAccess>('requestForm');
  const access = status === 'denied' ? whileDenied : status;

  const notify = useEffectEvent(() => {
    if (access === 'granted') {
      onGranted();
    } else if (access && access !== 'requestForm' && access !== 'later') {
      onRefused();
    }
  });
  useEffect(() => notify(), [access]);

  const ask = async () => {
    const before = access;
    const result = await request();
    if (result === 'granted') {
      logEvent({ name: 'obl_permission_granted' });
      if (before === 'granted') {
        onGranted();
      }
    } else if (result === 'blocked') {
      logEvent({ name: 'obl_permission_blocked' });
      if (before !== 'later' && before !== 'requestForm') {
        explain();
      }
    } else if (result === 'denied') {
      setWhileDenied('denied');
    } else {
      alertUnavailable();
    }
  };

  return { access, check, ask, postpone: () => setWhileDenied('later') };
}
