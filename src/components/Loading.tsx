import { ActivityIndicator, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';

export interface LoadingProps {
  containerStyle?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
}

// Phones have a colour of their own for it, browsers don't.
const color = Platform.OS === 'web' ? AppColors.tertiary_grey : undefined;

/** Stands in for a screen's content while its first data is on the way. */
export function Loading({ containerStyle, indicatorStyle }: LoadingProps) {
  return (
    <View style={[styles.container, containerStyle]}>
      <ActivityIndicator accessible accessibilityLabel="Đang tải" color={color} style={indicatorStyle} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Not `flex: 1`: inside a scrolling list that would leave it no height.
  container: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
});
