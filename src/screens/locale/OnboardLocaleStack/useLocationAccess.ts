import { useEffect, useState } from 'react';

import { useLocationPermission } from '@/hooks/locale/useLocationPermission';
import type { PermissionResult } from '@/platform/permissions/types';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { logEvent } from '@/utils/analytics';

import { tellUnavailable } from '../parts/alerts';

/** "requestForm": not asked yet; "later": the user would rather choose from the list. */
type LocationAccess = PermissionResult | 'requestForm' | 'later';

interface Consequences {
  onGranted: () => void;
  onRefused: () => void;
}

/** Whether the app may know where the phone is, and what a newcomer has answered so far. */
export function useLocationAccess({ onGranted, onRefused }: Consequences) {
  const { status, check, request, explain } = useLocationPermission();
  // The system says "denied" before its question and after a first refusal alike.
  const [whileDenied, setWhileDenied] = useState<LocationAccess>('requestForm');
  const access = status === 'denied' ? whileDenied : status;

  const act = useEffectEvent(() => {
    if (access === 'granted') {
      onGranted();
    } else if (access && access !== 'requestForm' && access !== 'later') {
      onRefused();
    }
  });
  useEffect(() => act(), [access]);

  const ask = async () => {
    const before = access;
    const answer = await request();
    if (answer === 'granted') {
      logEvent({ name: 'obl_permission_granted' });
      if (before === 'granted') {
        onGranted();
      }
    } else if (answer === 'blocked') {
      logEvent({ name: 'obl_permission_blocked' });
      if (before !== 'later' && before !== 'requestForm') {
        explain();
      }
    } else if (answer === 'denied') {
      setWhileDenied('denied');
    } else {
      tellUnavailable();
    }
  };

  return { access, check, ask, putOff: () => setWhileDenied('later') };
}
