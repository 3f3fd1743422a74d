/*
 * Ties a handler on the shared emitter to a component's lifetime, while the listener it calls can
 * change from render to render.
 */
import { useEffect } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { emitter, type EventHandler, type EventName } from '@/utils/emitter';

/** Subscribes to an event while the component is mounted. */
export function useAppEvent<Name extends EventName>(name: Name, listener: EventHandler<Name>): void {
  const onEvent = useEffectEvent(listener);

  // Only a new `name` subscribes again; a listener created on every render leaves the subscription
  // alone.
  useEffect(() => {
    const handler: EventHandler<Name> = (...args) => onEvent(...args);
    emitter.on(name, handler);
    return () => emitter.off(name, handler);
  }, [name]);
}
