import { useEffect, useState } from 'react';

import { isNotificationTurnOff } from '@/utils/functional/notifications';

import { useAppStateChanged } from './useAppStateChanged';

/** Whether the phone's own settings keep notifications off. Asked again when the user returns to the app. */
export function useArePushesBlocked(): boolean {
  const [areBlocked, setBlocked] = useState(false);
  const check = () => {
    isNotificationTurnOff().then(setBlocked, () => undefined);
  };
  useEffect(check, []);
  useAppStateChanged(({ current }) => {
    if (current === 'active') {
      check();
    }
  });
  return areBlocked;
}
