import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { priceFontSize } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

/** A price in the brand's yellow. It has a dark backing, because yellow can't be read on a white card. */
export function CardPrice({ children, style }: { children: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.backing, style]}>
      <Text style={[styles.price, { fontSize: priceFontSize(children, FSize.S24, FSize.S16) }]}>{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  backing: {
    alignSelf: 'flex-start',
    backgroundColor: AppColors.black,
    borderRadius: AppSpaces.S12,
    maxWidth: '100%',
    paddingHorizontal: AppSpaces.S12,
    paddingVertical: AppSpaces.S2,
  },
  price: { color: AppColors.primary_yellow, fontWeight: '600' },
});
