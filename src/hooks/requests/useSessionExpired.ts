import { useState } from 'react';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { AppEvents } from '@/utils/AppEvents';

/** Whether any request has failed with a 401 since mount. For screens that the user can't leave otherwise. */
export function useSessionExpired(): boolean {
  const [isExpired, setExpired] = useState(false);
  useAppEvent(AppEvents.SESSION_EXPIRED, () => setExpired(true));
  return isExpired;
}
