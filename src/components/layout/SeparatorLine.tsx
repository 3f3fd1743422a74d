import { memo } from 'react';
import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';

export interface SeparatorLineProps {
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** A thin line; with a custom height it serves as a section divider. */
export const SeparatorLine = memo(function SeparatorLine({
  color = AppColors.tertiary_grey_3,
  style,
}: SeparatorLineProps) {
  return <View style={[{ height: 1, backgroundColor: color }, style]} />;
});
