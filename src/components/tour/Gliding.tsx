/*
 * Keeps its children in an absolute box whose corner and size move together towards the latest
 * place. State holds the animated values across renders, and an effect retargets them when a
 * coordinate changes.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';

import type { Place } from './tourPlaces';

export const GLIDE = 250;

/** Moves what it holds to each new place. */
export function Gliding({ place: { x, y, width, height }, children }: { place: Place; children: ReactNode }) {
  // The initializer runs only on mount; later places arrive through the effect below.
  const [{ corner, size }] = useState(() => ({
    corner: new Animated.ValueXY({ x, y }),
    size: new Animated.ValueXY({ x: width, y: height }),
  }));

  // Comparing four numbers instead of the object ignores a new place with equal values.
  useEffect(() => {
    const glide = (value: Animated.ValueXY, to: { x: number; y: number }) =>
      Animated.timing(value, { toValue: to, duration: GLIDE, useNativeDriver: false });
    // Run in parallel, so that the corner and the size arrive together.
    Animated.parallel([glide(corner, { x, y }), glide(size, { x: width, y: height })]).start();
  }, [corner, size, x, y, width, height]);

  return (
    <Animated.View style={{ position: 'absolute', left: corner.x, top: corner.y, width: size.x, height: size.y }}>
      {children}
    </Animated.View>
  );
}
