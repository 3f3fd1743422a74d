import { useEffect, useRef } from 'react';

import type { RequestStatus } from '@/models/RequestStatus';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** Calls back when a status in the store changes. The one left by an earlier request triggers nothing. */
export function useRequestOutcome(status: RequestStatus | undefined, onSuccess: () => void, onFailure: () => void) {
  const seen = useRef(status);
  const report = useEffectEvent(() => {
    if (status === 'SUCCESS') {
      onSuccess();
    } else if (status === 'FAILURE') {
      onFailure();
    }
  });

  useEffect(() => {
    if (seen.current !== status) {
      seen.current = status;
      report();
    }
  }, [status]);
}
