import { useRef } from 'react';
import { Text as Span } from 'react-native';

import type { TextProps } from './Text';
import { useTextPress } from './useTextPress';

const PRESS_INTERVAL_MS = 500;

/** An inline link; a double tap fires once. */
export function TextLink({ onPress, onLongPress, ...others }: TextProps & { onPress: () => unknown }) {
  const pressedAt = useRef(-PRESS_INTERVAL_MS);
  const pressOnce = () => {
    const now = performance.now();
    if (now - pressedAt.current >= PRESS_INTERVAL_MS) {
      pressedAt.current = now;
      onPress();
    }
  };
  return <Span accessibilityRole="link" {...others} {...useTextPress({ onPress: pressOnce, onLongPress })} />;
}
