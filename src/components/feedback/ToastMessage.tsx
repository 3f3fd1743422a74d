/*
 * Draws a toast that animates according to its `stage` and follows the finger. The outer view
 * takes the drag offset from `x` and `y`, the inner one the entering and fading, so their
 * transforms don't overwrite each other. Letting go either flings the toast on and calls
 * `hideToast`, or springs it back.
 */
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { css, useAnimatedStyle, useSharedValue, withDecay, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Text } from '@/components/text/Text';
import { AppSpaces } from '@/theme/sizes';
import { hideToast, type Toast, TOAST_FADE_MS } from '@/utils/showToastEx';

import { toastStyles } from './StaticToast';

const DISMISS_VELOCITY_PX_PER_S = 400;
const DISMISS_DISTANCE_PX = 60;

/** A toast that fades in and out and can be swiped away. */
export function ToastMessage({ text, boldLine, shadow, animation, stage }: Toast) {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const dragStyle = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { translateY: y.get() }] }));

  const swipe = Gesture.Pan()
    .onUpdate(({ translationX, translationY }) => {
      x.set(translationX);
      y.set(translationY);
    })
    .onEnd(({ translationX, translationY, velocityX, velocityY }) => {
      // Speed or distance alone is enough, in any direction. A drag of 40 px across and 50 px down
      // covers about 64 px and dismisses the toast, though neither axis reaches 60. A flick at 500
      // px/s does so after a few pixels.
      if (
        Math.hypot(velocityX, velocityY) > DISMISS_VELOCITY_PX_PER_S ||
        Math.hypot(translationX, translationY) > DISMISS_DISTANCE_PX
      ) {
        x.set(withDecay({ velocity: velocityX }));
        y.set(withDecay({ velocity: velocityY }));
        // The gesture callbacks run on the UI thread, so the call has to be handed over to the JS
        // thread.
        scheduleOnRN(hideToast);
      } else {
        x.set(withSpring(0));
        y.set(withSpring(0));
      }
    });

  return (
    <GestureDetector gesture={swipe}>
      <Animated.View style={dragStyle}>
        <Animated.View
          style={[
            toastStyles.toast,
            shadow && toastStyles.shadow,
            animation && stage === 'entering' && animations.enter,
            animation && animations.fade,
            stage === 'leaving' && toastStyles.hidden,
          ]}
        >
          <Text textBreakStrategy="balanced" style={toastStyles.text}>
            {text}
          </Text>
          {!!boldLine && <Text style={[toastStyles.text, toastStyles.bold]}>{boldLine}</Text>}
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * `enter` names only its start, so it ends at the view's normal style. `fade` turns the switch to
 * `hidden` into a gradual change.
 */
const animations = css.create({
  enter: {
    animationDuration: TOAST_FADE_MS,
    animationName: { from: { opacity: 0, transform: [{ translateY: AppSpaces.S16 }] } },
  },
  fade: { transitionDuration: TOAST_FADE_MS, transitionProperty: 'opacity' },
});
