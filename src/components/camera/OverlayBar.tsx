/*
 * Lays a row of controls over the top of a screen, below the status bar or notch.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppSpaces } from '@/theme/sizes';

/** A transparent header over the top of a screen. */
export function OverlayBar({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return <View style={[styles.bar, { top }]}>{children}</View>;
}

/**
 * With `box-none`, touches between the controls reach what lies under the bar, while the controls
 * still take their own.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S12,
    justifyContent: 'space-between',
    left: 0,
    padding: AppSpaces.S12,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: 0,
  },
});
