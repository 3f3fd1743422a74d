/*
 * Wraps a comment and, if it is new, plays an entrance once: the content springs from 0.8 to full
 * size while a green background stays and then turns white. Two shared values drive this, one for
 * the size and one for the colour, and the animated style reads both. A comment that isn't new
 * gets a plain View without any animation.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { runAfterInteractions } from '@/platform/interactions/interactions';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface ArrivalHighlightProps {
  /** Read at mount only. */
  isNew?: boolean;
  children: ReactNode;
}

const GROWING_MS = 1000;
const FADING_MS = 6000;
const INITIAL_SCALE = 0.8;

/** Lets a comment that arrived live grow on a green background, which then fades. */
export function ArrivalHighlight({ isNew = false, children }: ArrivalHighlightProps) {
  // Chosen once and kept in state. If the type changed with isNew later, React would mount the
  // children again and their state would be lost.
  const [Frame] = useState(() => (isNew ? GrowingView : View));
  return <Frame>{children}</Frame>;
}

function GrowingView({ children }: { children: ReactNode }) {
  const scale = useSharedValue(INITIAL_SCALE);
  const progress = useSharedValue(0);

  // What runAfterInteractions returns is handed to React as the cleanup of the effect.
  useEffect(
    () =>
      runAfterInteractions(() => {
        progress.set(withTiming(1, { duration: FADING_MS, easing: Easing.linear }));
        scale.set(withTiming(1, { duration: GROWING_MS, easing: Easing.bounce }));
      }),
    [progress, scale],
  );

  // Progress runs linearly, so the green holds for 0.95 × 6000 = 5700 ms and fades to white in the
  // last 300 ms.
  const animatedStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      progress.get(),
      [0, 0.95, 1],
      [AppColors.secondary_green, AppColors.secondary_green, '#FFFFFF'],
    ),
    transform: [{ scale: withSpring(scale.get(), { damping: 100, stiffness: 1000 }) }],
  }));
  return <Animated.View style={[styles.rounded, animatedStyle]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ rounded: { borderRadius: AppSpaces.S16 } });
