import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import type { PushMessage } from '@/models/PushMessage';
import { onReceivedMessageHandle } from '@/services/notifications/pushRouting';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { type Arrival, NotificationBanner } from './NotificationBanner';

/** On iOS a screen that the phone itself presents lies over everything else that the app draws. */
const Layer = ({ children }: { children: ReactNode }) =>
  Platform.OS === 'ios' ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>
  ) : (
    children
  );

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

  return (
    <View aria-live="polite" style={styles.layer}>
      {arrival && (
        <Layer>
          <NotificationBanner arrival={arrival} onGone={forget} />
        </Layer>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
