import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { css, useAnimatedStyle, useSharedValue, withDecay, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { hideToast, type Toast, TOAST_FADE } from '@/utils/showToastEx';

const FLICK = 400;
const FAR = 60;

/** Apart from its host, so that the app starts without what moves it. A flick sends it away. */
export function ToastMessage({ text, shadow, animation, stage }: Toast) {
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

const styles = StyleSheet.create({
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
