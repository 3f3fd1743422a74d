import { useEffect, useRef } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** Runs `fn` after the first render in which `condition` holds, and never again for this component. */
export function useOnceEffect(fn: () => void, condition: unknown): void {
  const isDone = useRef(false);
  const run = useEffectEvent(fn);

  useEffect(() => {
    if (condition && !isDone.current) {
      isDone.current = true;
      run();
    }
  }, [condition]);
}
