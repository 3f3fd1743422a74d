import { useEffect, useState } from 'react';

import { runAfterInteractions } from '@/platform/interactions/interactions';

const MOUNT_DELAY_MS = 250;

/** Runs `fn` once, after the screen's opening transition and a short delay, unless the component unmounts first. */
export function useMount(fn: () => void): void {
  const [initialFn] = useState(() => fn);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const cancel = runAfterInteractions(() => {
      timer = setTimeout(initialFn, MOUNT_DELAY_MS);
    });
    return () => {
      cancel();
      clearTimeout(timer);
    };
  }, [initialFn]);
}
