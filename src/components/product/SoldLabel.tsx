import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

import { Icon } from '@/components/media/Icon';

export interface SoldLabelProps {
  style?: StyleProp<ImageStyle>;
}

/** A ribbon around the top left corner of its parent. */
export function SoldLabel({ style }: SoldLabelProps) {
  return <Icon accessibilityLabel="Đã bán" icon="sold_label" size={69} color={null} style={[styles.label, style]} />;
}

const styles = StyleSheet.create({
  label: { left: -2, position: 'absolute', top: -2 },
});
