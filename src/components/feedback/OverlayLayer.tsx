import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { OverWindow } from '@/platform/overWindow/OverWindow';

/**
 * Renders its children above every screen and announces them. Stays mounted when empty because screen readers only
 * announce changes to an existing live region.
 */
export const OverlayLayer = ({ children }: { children?: ReactNode }) => (
  <View aria-live="polite" style={styles.layer}>
    {children && <OverWindow isModal={false}>{children}</OverWindow>}
  </View>
);

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
