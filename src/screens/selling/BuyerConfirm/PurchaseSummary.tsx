/*
 * Displays a purchase from the `detail` it is given, without loading anything or keeping state.
 * Photos scroll sideways at the top, with the prices, the name and the seller's statement below.
 * Missing names get a general wording, so the sentence about the sale still reads well.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Avatar, SeparatorLine, Text, Thumbnail } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import type { BuyerConfirmDetailInfo } from '@/models/Rating';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';

/** The item's photos, price and name, and the seller's claim. */
export function PurchaseSummary({ detail }: { detail: BuyerConfirmDetailInfo }) {
  // `images` may be absent, which leaves an empty photo row.
  const { images, price, regularPrice, productName, sellerName, sellerAvatar } = detail;
  // Photos are squares of half the window less S56. Two of them therefore leave twice S56 of the
  // width for padding, gaps and the edge of a third, which hints that the row scrolls. The window
  // hook recomputes this on rotation.
  const side = useWindowDimensions().width / 2 - AppSpaces.S56;

  // The `!!` matters for a regular price of 0: a bare 0 would be rendered outside a Text, which
  // React Native rejects. The names use `||` rather than `??`, so an empty string gets the
  // fallback too.
  return (
    <View>
      <ScrollRow contentContainerStyle={styles.photos}>
        {images?.map(({ imageUrl }, index) => (
          <Thumbnail key={index} source={{ uri: imageUrl }} width={side} height={side} borderRadius={AppSpaces.S16} />
        ))}
      </ScrollRow>
      <View style={styles.texts}>
        <View style={styles.prices}>
          <Text style={styles.price}>{formatFullPrice(price)}</Text>
          {!!regularPrice && <Text style={styles.regularPrice}>{formatFullPrice(regularPrice)}</Text>}
        </View>
        <Text numberOfLines={4} style={styles.name}>
          {productName || 'Sản phẩm trên Morvani'}
        </Text>
        <SeparatorLine style={styles.line} />
        <View style={styles.seller}>
          <Avatar source={{ uri: sellerAvatar }} />
          <Text style={styles.claim}>
            <Text style={styles.sellerName}>{sellerName || 'Người dùng Morvani'}</Text> xác nhận đã bán mặt hàng này cho
            bạn. Bạn có phải là người mua không?
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * Prices share a baseline despite their different sizes and wrap when both don't fit. `flex: 1` on
 * the claim makes it wrap beside the avatar.
 */
const styles = StyleSheet.create({
  photos: { gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16 },
  texts: { padding: AppSpaces.S16 },
  prices: { alignItems: 'baseline', columnGap: AppSpaces.S12, flexDirection: 'row', flexWrap: 'wrap' },
  price: { color: AppColors.primary_green, fontSize: FSize.S24, fontWeight: '700' },
  regularPrice: { color: AppColors.tertiary_grey, fontSize: FSize.S12, textDecorationLine: 'line-through' },
  name: { fontSize: FSize.S16, fontWeight: '600', marginTop: AppSpaces.S4 },
  line: { marginVertical: AppSpaces.S16 },
  seller: { flexDirection: 'row', gap: AppSpaces.S12 },
  claim: { flex: 1 },
  sellerName: { fontWeight: '700' },
});
