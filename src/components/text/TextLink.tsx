/*
 * Makes a stretch of text pressable inside a surrounding Text, dropping a second tap that comes
 * too soon.
 */
import { useRef } from 'react';
import { type GestureResponderEvent, Text as Span } from 'react-native';

import { takePress } from '@/platform/gestures/takePress';

import type { TextProps } from './Text';
import { useTextPress } from './useTextPress';

const PRESS_INTERVAL_MS = 500;

/** An inline link; a double tap fires once. */
export function TextLink({ onPress, onLongPress, ...others }: TextProps & { onPress: () => unknown }) {
  // Starting below zero lets the first press through even just after launch: at 100 ms, 100 + 500
  // is 600, which passes.
  const pressedAt = useRef(-PRESS_INTERVAL_MS);
  const pressOnce = (event: GestureResponderEvent) => {
    const now = performance.now();
    // The interval is checked first, so a tap that is too early never reaches takePress.
    if (now - pressedAt.current >= PRESS_INTERVAL_MS && takePress(event, pressedAt)) {
      pressedAt.current = now;
      onPress();
    }
  };
  return <Span accessibilityRole="link" {...others} {...useTextPress({ onPress: pressOnce, onLongPress })} />;
}
