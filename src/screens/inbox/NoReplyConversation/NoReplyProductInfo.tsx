import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { FadeInView, TouchableDebounce } from '@/components/CommonComponents';
import { Text, Thumbnail } from '@/components/DesignKit';
import { openProduct } from '@/flows/product/openProduct';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';

export interface ProductInfo {
  productId: number;
  productName?: string;
  price?: number;
  thumbImage?: string;
}

export const NoReplyProductInfo = memo(function NoReplyProductInfo({
  productId,
  productName,
  price,
  thumbImage,
}: ProductInfo) {
  return (
    <FadeInView>
      <TouchableDebounce
        activeOpacity={1}
        style={styles.card}
        onPress={() => productId && openProduct(productId, { thumbImage, productName })}
      >
        <Thumbnail source={{ uri: thumbImage }} width={56} height={56} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {productName}
          </Text>
          <Text style={styles.price}>{formatFullPrice(price)}</Text>
        </View>
      </TouchableDebounce>
    </FadeInView>
  );
});

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    height: AppSpaces.S72,
    paddingHorizontal: AppSpaces.S16,
  },
  texts: { flex: 1 },
  name: { fontSize: FSize.S12, fontWeight: '500' },
  price: { color: AppColors.primary_green, fontWeight: '700' },
});
