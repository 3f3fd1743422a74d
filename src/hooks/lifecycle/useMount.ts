import { useEffect, useState } from 'react';

import { runAfterInteractions } from '@/platform/interactions/interactions';

const REST = 250;

/** Runs `fn` once, after the screen's opening transition and a short rest; never when the screen has gone before. */
export function useMount(fn: () => void): void {
  const [first] = useState(() => fn);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const cancel = runAfterInteractions(() => {
      timer = setTimeout(first, REST);
    });
    return () => {
      cancel();
      clearTimeout(timer);
    };
  }, [first]);
}
