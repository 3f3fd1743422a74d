import { useRef } from 'react';
import { Text as Run } from 'react-native';

import type { TextProps } from './Text';
import { useTextPress } from './useTextPress';

const LOCKED = 500;

/** Words within a text that a press follows; a double tap follows them once. */
export function TextLink({ onPress, onLongPress, ...others }: TextProps & { onPress: () => unknown }) {
  const pressedAt = useRef(-LOCKED);
  const pressOnce = () => {
    const now = performance.now();
    if (now - pressedAt.current >= LOCKED) {
      pressedAt.current = now;
      onPress();
    }
  };
  return <Run accessibilityRole="link" {...others} {...useTextPress({ onPress: pressOnce, onLongPress })} />;
}
