/*
 * Lays an overlay over the parent and, while mounted, moves it from `-Dimens.width` to
 * `Dimens.width` every 1.5 seconds. Touches pass through it.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, type ViewProps } from 'react-native';

import { Dimens } from '@/theme/scaling';

/** Slides its content across the parent in a loop, off the JS thread. */
export function Sweep({ children }: Pick<ViewProps, 'children'>) {
  // State keeps one value for the component's lifetime; a new one at each render would make the
  // effect restart the loop.
  const [translateX] = useState(() => new Animated.Value(-Dimens.width));

  useEffect(() => {
    const timing = { duration: 1500, easing: Easing.inOut(Easing.ease), useNativeDriver: true };
    const sweepAnimation = Animated.loop(Animated.timing(translateX, { ...timing, toValue: Dimens.width }));
    sweepAnimation.start();
    return () => sweepAnimation.stop();
  }, [translateX]);

  return <Animated.View style={[styles.sweep, { transform: [{ translateX }] }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ sweep: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
