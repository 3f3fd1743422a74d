import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';

interface PhotoVeilProps {
  borderRadius: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Darkens a photo behind the state of its upload. */
export const PhotoVeil = ({ borderRadius, style, children }: PhotoVeilProps) => (
  <View style={[styles.veil, { borderRadius }, style]}>{children}</View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: AppColors.black_04,
    justifyContent: 'center',
  },
});
