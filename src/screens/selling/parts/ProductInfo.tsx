/*
 * Lays out an item as one row of fixed height: the picture, then the texts, which take the free
 * width and so push `children` to the right edge.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Row, Text, Thumbnail } from '@/components/DesignKit';
import type { ProductForBoost } from '@/models/routes/selling';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';

interface ProductInfoProps extends PropsWithChildren {
  /**
   * May be missing: the row keeps its place and height, and the picture, name and price get
   * undefined.
   */
  product?: ProductForBoost;
  style?: StyleProp<ViewStyle>;
}

/** An item's thumbnail, name and price, with `children` at the right. */
export function ProductInfo({ product, style, children }: ProductInfoProps) {
  return (
    <Row style={[styles.row, style]}>
      <Thumbnail source={{ uri: product?.thumbImage }} width={56} height={70} />
      <View style={styles.texts}>
        <Text numberOfLines={2}>{product?.productName}</Text>
        <Text numberOfLines={1} style={styles.price}>
          {formatFullPrice(product?.price)}
        </Text>
      </View>
      {children}
    </Row>
  );
}

/**
 * The height of 86 leaves 16 around the thumbnail's 70. It doesn't grow with the texts, hence
 * their limits of two lines and one.
 */
const styles = StyleSheet.create({
  row: { backgroundColor: AppColors.tertiary_grey_3, gap: AppSpaces.S12, height: 86, paddingHorizontal: AppSpaces.S16 },
  texts: { flex: 1 },
  price: { color: AppColors.primary_green, fontWeight: '700' },
});
