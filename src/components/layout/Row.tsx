import { memo } from 'react';
import { type FlexStyle, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

export interface RowProps extends ViewProps {
  alignItems?: FlexStyle['alignItems'];
  justifyContent?: FlexStyle['justifyContent'];
  alignSelf?: FlexStyle['alignSelf'];
  borderRadius?: number | keyof typeof radii;
  /** The background's colour. */
  bg?: ViewStyle['backgroundColor'];
}

const radii = { sm: 8, md: 16, lg: 32 };

export const Row = memo(function Row({
  alignItems = 'center',
  justifyContent,
  alignSelf,
  borderRadius,
  bg,
  style,
  ...others
}: RowProps) {
  const shortcuts: ViewStyle = {
    alignItems,
    justifyContent,
    alignSelf,
    borderRadius: typeof borderRadius === 'string' ? radii[borderRadius] : borderRadius,
    backgroundColor: bg,
  };
  return <View {...others} style={[styles.row, shortcuts, style]} />;
});

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
