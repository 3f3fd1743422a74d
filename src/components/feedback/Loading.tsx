import { ActivityIndicator, Platform, type StyleProp, View, type ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';

import { fillAndCenter } from './fillAndCenter';

export interface LoadingProps {
  containerStyle?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
}

// Only the native spinners have a suitable default colour.
const color = Platform.OS === 'web' ? AppColors.tertiary_grey : undefined;

/** Shown instead of a screen's content during the initial load. */
export function Loading({ containerStyle, indicatorStyle }: LoadingProps) {
  return (
    <View style={[fillAndCenter, containerStyle]}>
      <ActivityIndicator accessible accessibilityLabel="Đang tải" color={color} style={indicatorStyle} />
    </View>
  );
}
