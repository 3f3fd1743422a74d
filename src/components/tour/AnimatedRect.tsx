/*
 * Holds its children in an absolutely positioned box that slides and resizes to each new rect. The
 * first rect sets the starting values, and an effect then runs timing animations on those same
 * values.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';

import type { Rect } from './tourLayout';

export const TOUR_ANIMATION_MS = 250;

/** Animates its position and size whenever `rect` changes. */
export function AnimatedRect({ rect: { x, y, width, height }, children }: { rect: Rect; children: ReactNode }) {
  // Created once, so the box appears at its first rect without sliding in.
  const [{ corner, size }] = useState(() => ({
    corner: new Animated.ValueXY({ x, y }),
    size: new Animated.ValueXY({ x: width, y: height }),
  }));

  // Depends on the numbers, so a new but equal rect object starts no animation.
  useEffect(() => {
    // The native driver can't animate layout properties such as left and width.
    const animate = (value: Animated.ValueXY, to: { x: number; y: number }) =>
      Animated.timing(value, { toValue: to, duration: TOUR_ANIMATION_MS, useNativeDriver: false });
    Animated.parallel([animate(corner, { x, y }), animate(size, { x: width, y: height })]).start();
  }, [corner, size, x, y, width, height]);

  return (
    <Animated.View style={{ position: 'absolute', left: corner.x, top: corner.y, width: size.x, height: size.y }}>
      {children}
    </Animated.View>
  );
}
