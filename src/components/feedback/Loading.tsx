import { ActivityIndicator, Platform, type StyleProp, View, type ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';

import { standIn } from './standIn';

export interface LoadingProps {
  containerStyle?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
}

// Phones have a colour of their own for it, browsers don't.
const color = Platform.OS === 'web' ? AppColors.tertiary_grey : undefined;

/** Stands in for a screen's content while its first data is on the way. */
export function Loading({ containerStyle, indicatorStyle }: LoadingProps) {
  return (
    <View style={[standIn, containerStyle]}>
      <ActivityIndicator accessible accessibilityLabel="Đang tải" color={color} style={indicatorStyle} />
    </View>
  );
}
