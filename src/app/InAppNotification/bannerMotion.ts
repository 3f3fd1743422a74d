/*
 * Moves a banner through a single animated offset, where 0 is fully shown. Showing starts a
 * countdown; the countdown or an upward swipe moves it out again and then tells the caller. Both
 * share one timer, cleared before each new countdown, so at most one hide is pending.
 */
import { Animated, PanResponder, Platform } from 'react-native';

/** Far enough up to hide the tallest banner. */
const HIDDEN_Y_PX = -300;
const VISIBLE_MS = 3000;
const HIDE_ANIMATION_MS = 200;

const DRAG_START_PX = 10;
const DISMISS_DISTANCE_PX = 24;
const DISMISS_VELOCITY_PX_PER_MS = 0.3;

const useNativeDriver = Platform.OS !== 'web';

/** The banner's show and hide animations and its swipe gesture. */
export function createBannerMotion(onHidden: () => void) {
  const y = new Animated.Value(HIDDEN_Y_PX);
  let hideTimer: ReturnType<typeof setTimeout> | undefined;

  const stop = () => clearTimeout(hideTimer);

  const hide = () => {
    stop();
    // A show that interrupts this animation makes finished false, so onHidden isn't called for a
    // banner that is back in view.
    Animated.timing(y, { toValue: HIDDEN_Y_PX, duration: HIDE_ANIMATION_MS, useNativeDriver }).start(
      ({ finished }) => finished && onHidden(),
    );
  };

  const hideIn = (ms: number) => {
    stop();
    hideTimer = setTimeout(hide, ms);
  };

  const show = () => {
    Animated.spring(y, { toValue: 0, bounciness: 4, speed: 14, useNativeDriver }).start();
    hideIn(VISIBLE_MS);
  };

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { dy }) => Math.abs(dy) > DRAG_START_PX,
    onPanResponderGrant: stop,
    onPanResponderMove: (_, { dy }) => y.setValue(Math.min(0, dy)),
    onPanResponderRelease: (_, { dy, vy }) =>
      dy < -DISMISS_DISTANCE_PX || vy < -DISMISS_VELOCITY_PX_PER_MS ? hide() : show(),
    onPanResponderTerminate: show,
  });

  return { y, panHandlers, show, hideIn, stop };
}
