import { useEffect, useState } from 'react';

import { runAfterInteractions } from '@/platform/interactions/interactions';

/** False until the screen's opening transition has finished. */
export function useIsSettled(): boolean {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => runAfterInteractions(() => setSettled(true)), []);
  return isSettled;
}
