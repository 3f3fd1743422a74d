import { useCallback, useEffect, useState } from 'react';

import { OverlayLayer } from '@/components/feedback/OverlayLayer';
import { onReceivedMessageHandle } from '@/flows/push/pushRouting';
import type { PushMessage } from '@/models/PushMessage';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { type Arrival, NotificationBanner } from './NotificationBanner';

/** Shows a banner over the current screen for pushes received in the foreground. */
export function InAppNotification() {
  const [arrival, setArrival] = useState<Arrival>();
  const clear = useCallback(() => setArrival(undefined), []);

  useEffect(() => {
    const show = (message?: PushMessage) => {
      if (message) {
        onReceivedMessageHandle(message);
        setArrival(message.data && { message });
      }
    };
    emitter.on(AppEvents.SHOW_IN_APP_NOTIFICATION, show);
    return () => emitter.off(AppEvents.SHOW_IN_APP_NOTIFICATION, show);
  }, []);

  return <OverlayLayer>{arrival && <NotificationBanner arrival={arrival} onHidden={clear} />}</OverlayLayer>;
}
