import { useEffect } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';
import type { AppEvent } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

/** Listens to a signal of another screen for as long as the component is there. */
export function useAppEvent(name: AppEvent, listener: (...args: any[]) => void): void {
  const onEvent = useEffectEvent(listener);

  useEffect(() => {
    const handler = (...args: unknown[]) => onEvent(...args);
    emitter.on(name, handler);
    return () => emitter.off(name, handler);
  }, [name]);
}
