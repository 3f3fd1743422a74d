import { useEffect } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** Calls the latest `callback` every `delay` ms; paused while `delay` is null or undefined. */
export function useInterval(callback: () => void, delay?: number | null): void {
  const onTick = useEffectEvent(callback);

  useEffect(() => {
    if (delay === undefined || delay === null) {
      return;
    }
    const timer = setInterval(() => onTick(), delay);
    return () => clearInterval(timer);
  }, [delay]);
}
