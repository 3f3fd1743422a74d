import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { css, useAnimatedStyle, useSharedValue, withDecay, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Text } from '@/components/text/Text';
import { AppSpaces } from '@/theme/sizes';
import { hideToast, type Toast, TOAST_FADE_MS } from '@/utils/showToastEx';

import { toastStyles } from './StillToast';

const FLICK = 400;
const FAR = 60;

/** A toast that fades in and out, and that a flick dismisses. */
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
            toastStyles.toast,
            shadow && toastStyles.shadow,
            animation && stage === 'entering' && moving.coming,
            animation && moving.fading,
            stage === 'leaving' && toastStyles.gone,
          ]}
        >
          <Text textBreakStrategy="balanced" style={toastStyles.text}>
            {text}
          </Text>
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

const moving = css.create({
  coming: {
    animationDuration: TOAST_FADE_MS,
    animationName: { from: { opacity: 0, transform: [{ translateY: AppSpaces.S16 }] } },
  },
  fading: { transitionDuration: TOAST_FADE_MS, transitionProperty: 'opacity' },
});
