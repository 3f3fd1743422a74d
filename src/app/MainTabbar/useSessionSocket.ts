import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { inittialSocket } from '@/flows/socket/inittialSocket';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { clearSocket, disconnectSocket } from '@/services/socket/socketClient';
import { appTokenSelector } from '@/state/selectors';

/** Opens a new socket connection for each session. */
export function useSessionSocket(): void {
  const token = useSelector(appTokenSelector.selector, appTokenSelector.equalityFn);

  useEffect(() => {
    if (!token) {
      return;
    }
    const cancel = runAfterInteractions(inittialSocket);
    return () => {
      cancel();
      disconnectSocket();
      clearSocket();
    };
  }, [token]);
}
