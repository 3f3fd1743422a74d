import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/**
 * Shows its children over every screen, and has them spoken. It stays while it has none: a screen reader only tells of
 * what comes into it.
 */
export const OverlayLayer = ({ children }: { children?: ReactNode }) => (
  <View aria-live="polite" style={styles.layer}>
    {children && Platform.OS === 'ios' ? (
      // There a screen or sheet that the phone itself presents lies over everything else that the app draws.
      <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>
    ) : (
      children
    )}
  </View>
);

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
