/*
 * Draws a tinted square or circle of a fixed size in place of an image; the caller's style comes
 * last, so it can override the radius, the size and the colour.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export interface PlaceHolderMediaProps {
  size: number;
  /** Renders a circle, e.g. for an avatar. */
  isRound?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Skeleton for an image. */
export const PlaceHolderMedia = ({ size, isRound = false, style }: PlaceHolderMediaProps) => (
  <View
    style={[styles.media, { borderRadius: isRound ? size / 2 : AppSpaces.S12, height: size, width: size }, style]}
  />
);

const styles = StyleSheet.create({ media: { backgroundColor: AppTheme.colors.tertiary_light } });
