import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { clearSocket, disconnectSocket, inittialSocket } from '@/services/socket/socketClient';
import { appTokenSelector } from '@/state/selectors';

/** Each session has a connection of its own. */
export function useSessionSocket(): void {
  const token = useSelector(appTokenSelector.selector, appTokenSelector.equalityFn);

  useEffect(() => {
    if (!token) {
      return;
    }
    inittialSocket();
    return () => {
      disconnectSocket();
      clearSocket();
    };
  }, [token]);
}
