/*
 * A single animated value runs from 0 to 500 and feeds both the size and the colour, so the two
 * can't drift apart. A layout effect restarts it whenever the text differs from the one shown
 * last.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, type TextStyle } from 'react-native';

import { AppColors } from '@/theme/colors';
import { fontFamily } from '@/theme/sizes';

const POP_SCALE = 0.8;
const POP_COLOR = '#0f795b';
const SCALE_ANIMATION_MS = 200;
const COLOR_ANIMATION_MS = 500;

/** A green text that pops when it changes. */
export function AnimatedPriceText({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  // Begins at the end of the run, so the first text appears at rest, without a pop.
  const [elapsedMs] = useState(() => new Animated.Value(COLOR_ANIMATION_MS));
  const shownText = useRef(text);

  // A layout effect resets the value before the new text is painted; a plain effect could show it
  // at full size for a frame.
  useLayoutEffect(() => {
    if (shownText.current !== text) {
      shownText.current = text;
      elapsedMs.setValue(0);
      const config = { toValue: COLOR_ANIMATION_MS, duration: COLOR_ANIMATION_MS, useNativeDriver: false };
      const animation = Animated.timing(elapsedMs, config);
      animation.start();
      return () => animation.stop();
    }
  }, [text, elapsedMs]);

  // Without the clamp the scale would keep growing after 200, up to 0.8 + 0.2 × 500 / 200 = 1.3.
  const scale = elapsedMs.interpolate({
    inputRange: [0, SCALE_ANIMATION_MS],
    outputRange: [POP_SCALE, 1],
    extrapolate: 'clamp',
  });
  const color = elapsedMs.interpolate({
    inputRange: [0, COLOR_ANIMATION_MS],
    outputRange: [POP_COLOR, AppColors.primary_green],
  });

  return (
    <Animated.Text allowFontScaling={false} style={[{ color, fontFamily, transform: [{ scale }] }, style]}>
      {text}
    </Animated.Text>
  );
}
