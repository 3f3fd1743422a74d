import { useCallback, useEffect, useState } from 'react';

import { OverlayLayer } from '@/components/feedback/OverlayLayer';
import { onReceivedMessageHandle } from '@/flows/push/pushRouting';
import type { PushMessage } from '@/models/PushMessage';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { type Arrival, NotificationBanner } from './NotificationBanner';

/** Shows a push message that arrives while the app is in front, over whatever is on the screen. */
export function InAppNotification() {
  const [arrival, setArrival] = useState<Arrival>();
  const forget = useCallback(() => setArrival(undefined), []);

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

  return <OverlayLayer>{arrival && <NotificationBanner arrival={arrival} onGone={forget} />}</OverlayLayer>;
}
