import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { PushMessage } from '@/models/PushMessage';
import { AppSpaces } from '@/theme/sizes';

import { createBannerMotion } from './bannerMotion';
import { InAppNotificationCard } from './InAppNotificationCard';
import { textsOf } from './textsOf';

/** A message that comes twice arrives twice. */
export interface Arrival {
  message: PushMessage;
}

interface NotificationBannerProps {
  arrival: Arrival;
  /** It has left the screen. */
  onGone: () => void;
}

const AFTER_TAP = 500;
const WIDEST = 480;

/** Slides in from above and leaves by itself, by a swipe up or after a tap. */
export function NotificationBanner({ arrival, onGone }: NotificationBannerProps) {
  const { top } = useSafeAreaInsets();
  const [motion] = useState(() => createBannerMotion(onGone));

  useEffect(() => {
    motion.show();
    if (Platform.OS === 'ios') {
      const { title, body } = textsOf(arrival.message);
      AccessibilityInfo.announceForAccessibility(`${title}. ${body}`);
    }
  }, [arrival, motion]);
  useEffect(() => motion.stop, [motion]);

  return (
    <Animated.View
      {...motion.panHandlers}
      style={[styles.banner, { marginTop: top + AppSpaces.S8, transform: [{ translateY: motion.y }] }]}
    >
      <InAppNotificationCard remoteMessage={arrival.message} onOpened={() => motion.hideIn(AFTER_TAP)} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { alignSelf: 'center', maxWidth: WIDEST, paddingHorizontal: AppSpaces.S8, width: '100%' },
});
