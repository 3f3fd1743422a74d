/*
 * Shows the messages one at a time: the position selects a message, an effect plays its animation,
 * and the end of that animation moves the position on, which starts the next. When the position
 * passes the end of the list nothing is rendered, and the position is kept, so messages appended
 * later continue from there.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HighlightText } from '@/components/text/HighlightText';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface StatusMessageTickerProps {
  /** The height of the bar that it floats above. */
  distance: number;
  contents: string[];
}

/**
 * One message takes 1000 + 2000 + 1000 = 4000 ms, as each fade runs alongside a slide.
 */
const SLIDE_MS = 1000;
const FADE_IN_MS = 800;
const FADE_OUT_MS = 200;
const STAY_MS = 2000;

/**
 * isInteraction is off so that a playing message doesn't hold back work waiting in
 * InteractionManager.
 */
const animate = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, isInteraction: false, useNativeDriver: Platform.OS !== 'web' });

/** Plays each message once, in a pill that rises above the bar. A list that grows later plays on. */
export function StatusMessageTicker({ distance, contents }: StatusMessageTickerProps) {
  const [position, setPosition] = useState(0);
  const [slide] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(0));
  const { bottom } = useSafeAreaInsets();
  const message = contents.filter(Boolean)[position];
  // The effect depends on this flag rather than on the text, so a changed wording at the same
  // position doesn't restart the animation.
  const isPlaying = !!message;

  useEffect(() => {
    if (isPlaying) {
      // The middle step moves the slide from 1 to 1, which simply holds the pill. The last step
      // returns both values to 0, ready for the next message.
      const animation = Animated.sequence([
        Animated.parallel([animate(slide, 1, SLIDE_MS), animate(opacity, 1, FADE_IN_MS)]),
        animate(slide, 1, STAY_MS),
        Animated.parallel([animate(slide, 0, SLIDE_MS), animate(opacity, 0, FADE_OUT_MS)]),
      ]);
      // Stopping reports finished as false, so a cleanup never skips a message.
      animation.start(({ finished }) => finished && setPosition(position + 1));
      return () => animation.stop();
    }
  }, [isPlaying, position, slide, opacity]);

  if (!message) {
    return null;
  }
  // With a travel of 100 the pill starts 100 below its anchor, out of sight, and comes to rest 100
  // above it.
  const travel = distance + AppSpaces.S16 + bottom;
  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [travel, -travel] });
  return (
    <Animated.View style={[styles.anchor, { opacity, transform: [{ translateY }] }]}>
      <HighlightText content={message} styleDefault={styles.pill} styleHightLight={styles.highlight} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  anchor: {
    alignItems: 'center',
    bottom: 0,
    left: AppSpaces.S16,
    pointerEvents: 'none',
    position: 'absolute',
    right: AppSpaces.S16,
  },
  pill: {
    backgroundColor: AppTheme.colors.tertiary,
    borderRadius: AppSpaces.S16,
    color: AppColors.white,
    overflow: 'hidden',
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S10,
  },
  highlight: { fontWeight: '700' },
});
