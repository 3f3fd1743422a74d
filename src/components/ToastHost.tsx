import { type ReactNode, useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { css, useAnimatedStyle, useSharedValue, withDecay, withSpring } from 'react-native-reanimated';
import { FullWindowOverlay } from 'react-native-screens';
import { scheduleOnRN } from 'react-native-worklets';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { addToastHost, hideToast, type Toast, TOAST_FADE } from '@/utils/showToastEx';

import { Text } from './Text';

const FLICK = 400;
const FAR = 60;

function Message({ text, shadow, animation, stage }: Toast) {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { translateY: y.get() }] }));

  const flick = Gesture.Pan()
    .onUpdate(({ translationX, translationY }) => {
      x.set(translationX);
      y.set(translationY);
    })
    .onEnd(({ translationX, translationY, velocityX, velocityY }) => {
      if (Math.hypot(velocityX, velocityY) > FLICK || Math.hypot(translationX, translationY) > FAR) {
        x.set(withDecay({ velocity: velocityX }));
        y.set(withDecay({ velocity: velocityY }));
        scheduleOnRN(hideToast);
      } else {
        x.set(withSpring(0));
        y.set(withSpring(0));
      }
    });

  return (
    <GestureDetector gesture={flick}>
      <Animated.View style={place}>
        <Animated.View
          style={[
            styles.toast,
            shadow && styles.shadow,
            animation && stage === 'coming' && moving.coming,
            animation && moving.fading,
            stage === 'leaving' && styles.gone,
          ]}
        >
          <Text textBreakStrategy="balanced" style={styles.text}>
            {text}
          </Text>
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

/** On iOS a screen or sheet that the phone itself presents lies over everything else that the app draws. */
const Layer = ({ children }: { children: ReactNode }) =>
  Platform.OS === 'ios' ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>
  ) : (
    children
  );

/** Shows the messages of `showToastEx` over every screen. Each `Modal` needs one of its own, as its last child. */
export function ToastHost() {
  const [toast, setToast] = useState<Toast>();
  useEffect(() => addToastHost(setToast), []);

  const news = toast?.stage === 'coming' ? toast.text : undefined;
  useEffect(() => {
    if (news && Platform.OS === 'ios') {
      AccessibilityInfo.announceForAccessibility(news);
    }
  }, [news]);

  const message = toast && (
    <View style={[styles.screen, toast.position === 'bottom' && styles.bottom]}>
      <Message key={toast.text} {...toast} />
    </View>
  );
  return (
    <View aria-live="polite" style={styles.layer}>
      {message && <Layer>{message}</Layer>}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 1 },
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: AppSpaces.S32,
    pointerEvents: 'box-none',
  },
  bottom: { justifyContent: 'flex-end', paddingBottom: AppSpaces.S100 },
  toast: {
    backgroundColor: AppColors.black,
    borderRadius: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  shadow: { boxShadow: '0 4px 16px rgba(0, 0, 0, 0.3)' },
  gone: { opacity: 0 },
  text: { color: AppColors.white, textAlign: 'center' },
});

const moving = css.create({
  coming: {
    animationDuration: TOAST_FADE,
    animationName: { from: { opacity: 0, transform: [{ translateY: AppSpaces.S16 }] } },
  },
  fading: { transitionDuration: TOAST_FADE, transitionProperty: 'opacity' },
});
