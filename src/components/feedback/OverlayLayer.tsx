import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { OverWindow } from '@/platform/overWindow/OverWindow';

/**
 * Shows its children over every screen, and has them spoken. It stays while it has none: a screen reader only tells of
 * what comes into it.
 */
export const OverlayLayer = ({ children }: { children?: ReactNode }) => (
  <View aria-live="polite" style={styles.layer}>
    {children && <OverWindow isModal={false}>{children}</OverWindow>}
  </View>
);

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
