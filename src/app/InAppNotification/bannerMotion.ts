import { Animated, PanResponder, Platform } from 'react-native';

/** Further up than the tallest banner reaches down. */
const ABOVE = -300;
const SHOWN = 3000;
const LEAVING = 200;

const DRAG_START = 10;
const FAR = 24;
/** Points a millisecond. */
const FLICK = 0.3;

const useNativeDriver = Platform.OS !== 'web';

/** How the banner comes, follows the finger and goes. */
export function createBannerMotion(onGone: () => void) {
  const y = new Animated.Value(ABOVE);
  let hiding: ReturnType<typeof setTimeout> | undefined;

  const stop = () => clearTimeout(hiding);

  const hide = () => {
    stop();
    Animated.timing(y, { toValue: ABOVE, duration: LEAVING, useNativeDriver }).start(
      ({ finished }) => finished && onGone(),
    );
  };

  const hideIn = (ms: number) => {
    stop();
    hiding = setTimeout(hide, ms);
  };

  const show = () => {
    Animated.spring(y, { toValue: 0, bounciness: 4, speed: 14, useNativeDriver }).start();
    hideIn(SHOWN);
  };

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { dy }) => Math.abs(dy) > DRAG_START,
    onPanResponderGrant: stop,
    onPanResponderMove: (_, { dy }) => y.setValue(Math.min(0, dy)),
    onPanResponderRelease: (_, { dy, vy }) => (dy < -FAR || vy < -FLICK ? hide() : show()),
    onPanResponderTerminate: show,
  });

  return { y, panHandlers, show, hideIn, stop };
}
