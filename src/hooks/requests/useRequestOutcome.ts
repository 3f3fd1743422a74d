import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import type { RequestStatus } from '@/models/RequestStatus';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/**
 * Calls back when a status in the store changes. The one left by an earlier request triggers nothing. A covered screen
 * waits for its focus, because `replace` and `goBack` act on the screen on top.
 */
export function useRequestOutcome(status: RequestStatus | undefined, onSuccess: () => void, onFailure: () => void) {
  const isFocused = useIsFocused();
  const seen = useRef(status);
  const report = useEffectEvent(() => {
    if (status === 'SUCCESS') {
      onSuccess();
    } else if (status === 'FAILURE') {
      onFailure();
    }
  });

  useEffect(() => {
    if (isFocused && seen.current !== status) {
      seen.current = status;
      report();
    }
  }, [isFocused, status]);
}
