import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { PushMessage } from '@/models/PushMessage';
import { AppSpaces } from '@/theme/sizes';

import { createBannerMotion } from './bannerMotion';
import { getNotificationTexts } from './getNotificationTexts';
import { InAppNotificationCard } from './InAppNotificationCard';

/** A new object per delivery, so that a repeated message shows the banner again. */
export interface Arrival {
  message: PushMessage;
}

interface NotificationBannerProps {
  arrival: Arrival;
  /** Called when the hide animation has finished. */
  onHidden: () => void;
}

const HIDE_AFTER_TAP_MS = 500;
const MAX_WIDTH_PX = 480;

/** Slides in from the top and hides after a timeout, a swipe up or a tap. */
export function NotificationBanner({ arrival, onHidden }: NotificationBannerProps) {
  const { top } = useSafeAreaInsets();
  const [motion] = useState(() => createBannerMotion(onHidden));

  useEffect(() => {
    motion.show();
    if (Platform.OS === 'ios') {
      const { title, body } = getNotificationTexts(arrival.message);
      AccessibilityInfo.announceForAccessibility(`${title}. ${body}`);
    }
  }, [arrival, motion]);
  useEffect(() => motion.stop, [motion]);

  return (
    <Animated.View
      {...motion.panHandlers}
      style={[styles.banner, { marginTop: top + AppSpaces.S8, transform: [{ translateY: motion.y }] }]}
    >
      <InAppNotificationCard remoteMessage={arrival.message} onOpened={() => motion.hideIn(HIDE_AFTER_TAP_MS)} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { alignSelf: 'center', maxWidth: MAX_WIDTH_PX, paddingHorizontal: AppSpaces.S8, width: '100%' },
});
