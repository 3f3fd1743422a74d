/*
 * Draws an empty rounded bar in place of text, with the caller's style applied last so that it can
 * override the defaults.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export interface PlaceHolderLineItemProps {
  style?: StyleProp<ViewStyle>;
}

/** Skeleton for a line of text. */
export const PlaceHolderLineItem = ({ style }: PlaceHolderLineItemProps) => <View style={[styles.line, style]} />;

/**
 * No width is set, so the bar's length depends on its parent or on `style`.
 */
const styles = StyleSheet.create({
  line: { backgroundColor: AppTheme.colors.tertiary_light, borderRadius: AppSpaces.S8, height: AppSpaces.S16 },
});
