/*
 * Wraps one element in an animated view that shrinks to 0.8 and springs back to 1, on mount as
 * well as after a change of value.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

/** Springs back to size whenever its value has changed. */
export function Bouncing({ value, children }: { value: number; children: ReactElement }) {
  const [scale] = useState(() => new Animated.Value(1));

  useEffect(() => {
    scale.setValue(0.8);
    const spring = Animated.spring(scale, {
      toValue: 1,
      friction: 1,
      tension: 50,
      useNativeDriver: Platform.OS !== 'web',
    });
    spring.start();
    // Stops the old spring before the next one starts from 0.8.
    return () => spring.stop();
  }, [scale, value]);

  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>;
}
