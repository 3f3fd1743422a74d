import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Sweep } from '@/platform/animation/Sweep';
import { useReducedMotion } from '@/platform/animation/useReducedMotion';

export interface PlaceHolderShineProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Holds the grey shapes of a list or screen that is loading, and lets one light pass over all of them. */
export function PlaceHolderShine({ style, children }: PlaceHolderShineProps) {
  const isStill = useReducedMotion();
  return (
    <View accessible accessibilityLabel="Đang tải" accessibilityRole="progressbar" style={[styles.shapes, style]}>
      {children}
      {!isStill && (
        <Sweep>
          <View style={styles.light} />
        </Sweep>
      )}
    </View>
  );
}

const light =
  'linear-gradient(100deg, rgba(255, 255, 255, 0) 20%, rgba(255, 255, 255, 0.7) 50%, rgba(255, 255, 255, 0) 80%)';

const styles = StyleSheet.create({
  shapes: { overflow: 'hidden' },
  // The browser knows the gradient by the other name.
  light: { flex: 1, experimental_backgroundImage: light, ...({ backgroundImage: light } as object) },
});
