import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface CardShadowMessageProps {
  children?: ReactNode;
  /** Replaces the white fill and the border, to show an outcome. */
  tint?: string;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** The frame of every card. It is no touchable, which would hide the card's own buttons from screen readers. */
export function CardShadowMessage({ children, tint, containerStyle, contentStyle }: CardShadowMessageProps) {
  return (
    <View style={[styles.container, containerStyle]}>
      <View style={[styles.card, !!tint && { backgroundColor: tint, borderWidth: 0 }, contentStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The shadow is on the outer view, because the card clips its content.
  container: { borderRadius: AppSpaces.S16, boxShadow: '0 5px 10px rgba(0, 0, 0, 0.1)', marginTop: AppSpaces.S16 },
  card: {
    backgroundColor: AppColors.white,
    borderColor: AppTheme.colors.tertiary_light,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    overflow: 'hidden',
  },
});
