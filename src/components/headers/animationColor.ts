import type { Animated } from 'react-native';

/** Blends a floating header's colour while the content scrolls under it. */
export const animationColor = (scrollY: Animated.Value, from: string, to: string) =>
  scrollY.interpolate({ inputRange: [70, 90], outputRange: [from, to], extrapolate: 'clamp' });
