/*
 * Lays one animated sweep over a group of skeleton shapes and presents the group to screen readers
 * as a single progress bar. The sweep comes after the children, so it paints over them, and it is
 * left out while reduced motion is on.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Sweep } from '@/platform/animation/Sweep';
import { useReducedMotion } from '@/platform/animation/useReducedMotion';

export interface PlaceHolderShineProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Wraps skeleton shapes and runs a single shimmer across all of them. */
export function PlaceHolderShine({ style, children }: PlaceHolderShineProps) {
  const reduceMotion = useReducedMotion();
  return (
    <View accessible accessibilityLabel="Đang tải" accessibilityRole="progressbar" style={[styles.shapes, style]}>
      {children}
      {!reduceMotion && (
        <Sweep>
          <View style={styles.shimmer} />
        </Sweep>
      )}
    </View>
  );
}

/**
 * Transparent up to 20% and from 80% on, with 70% white at the midpoint, so the band has soft
 * edges.
 */
const shimmer =
  'linear-gradient(100deg, rgba(255, 255, 255, 0) 20%, rgba(255, 255, 255, 0.7) 50%, rgba(255, 255, 255, 0) 80%)';

const styles = StyleSheet.create({
  shapes: { overflow: 'hidden' },
  // The browser needs the unprefixed style name.
  shimmer: { flex: 1, experimental_backgroundImage: shimmer, ...({ backgroundImage: shimmer } as object) },
});
