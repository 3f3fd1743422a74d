import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { AdRecord, FeedBlock, ProductFeedData } from '@/models/FeedBlock';
import { AppColors } from '@/theme/colors';
import { scaleWidth } from '@/theme/scaling';
import { AppSpaces, fontFamily, FSize } from '@/theme/sizes';

const GAP = AppSpaces.S16;
const CARD_WIDTH = (scaleWidth(414) - 3 * GAP) / 2;
const PICTURE_HEIGHT = 1.2 * CARD_WIDTH;

/** One or two entries of the feed side by side; cards of the community have no place here yet. */
export const FeedRow = memo(function FeedRow({ block }: { block: FeedBlock }) {
  if (block.breakLayout?.type === 'SHORTCUT') {
    return null;
  }
  return (
    <View style={styles.row}>
      {block.items.map(entry => {
        if (entry.type === 'ADS') {
          return <Advertisement key={entry.extractId} ad={entry.data} />;
        }
        return entry.type ? null : <ItemCard key={entry.extractId} item={entry.data} />;
      })}
    </View>
  );
});

function Advertisement({ ad }: { ad: AdRecord }) {
  return (
    <Image
      style={[styles.picture, ad.layoutFormat === '1:2' && styles.wide]}
      source={ad.thumbImage}
      transition={200}
      accessibilityLabel={ad.advertisingName}
    />
  );
}

function ItemCard({ item }: { item: ProductFeedData }) {
  return (
    <View style={styles.card}>
      <Image style={styles.picture} source={item.thumbImage} transition={200} accessibilityLabel={item.productName} />
      <Text style={styles.name} numberOfLines={1}>
        {item.productName}
      </Text>
      <Text style={styles.price}>{item.priceDisplay}</Text>
      <Text style={styles.place} numberOfLines={1}>
        {item.distanceDisplay ?? item.areaText}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: GAP, paddingBottom: GAP },
  card: { width: CARD_WIDTH },
  picture: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    height: PICTURE_HEIGHT,
    width: CARD_WIDTH,
  },
  wide: { width: 2 * CARD_WIDTH + GAP },
  name: {
    color: AppColors.black,
    fontFamily,
    fontSize: FSize.S12,
    fontWeight: '600',
    lineHeight: 18,
    marginTop: AppSpaces.S8,
  },
  price: { color: AppColors.black, fontFamily, fontSize: FSize.S14, fontWeight: '700', lineHeight: 22 },
  place: { color: AppColors.tertiary_grey, fontFamily, fontSize: FSize.S12, lineHeight: 18 },
});
