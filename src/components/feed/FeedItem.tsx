import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { FeedProductCard } from '@/components/product/FeedProductCard';
import type { ProductFeedData } from '@/models/FeedBlock';
import { isSold } from '@/models/ProductStatus';

import { FEED_HEIGHT, FEED_WIDTH, MARGIN_FEED_ITEM } from './feedSizes';

export interface FeedItemProps {
  item: { data: ProductFeedData };
  onPress?: () => void;
  /** Distances are shown only to users who have verified their district. */
  isVerifiedLocale?: boolean;
}

/** An item's tile in a row of the feed. */
export const FeedItem = memo(function FeedItem({ item: { data }, onPress, isVerifiedLocale }: FeedItemProps) {
  if (!data?.id) {
    // An empty tile keeps the other one in its column.
    return <View style={styles.tile} />;
  }
  return (
    <FeedProductCard
      onPress={onPress}
      containerStyle={styles.tile}
      style={styles.image}
      thumbImage={data.thumbImage ?? ''}
      price={data.priceDisplay}
      name={data.productName}
      condition={data.conditionName}
      distance={isVerifiedLocale ? data.distanceDisplay : data.areaText}
      numberOfViews={data.views}
      attributes={data.attributes}
      sellingType={data.sellingType}
      discountText={data.discountText}
      audioUrl={data.audioUrl}
      isSold={isSold(data.statusId)}
    />
  );
});

const styles = StyleSheet.create({
  tile: { marginHorizontal: MARGIN_FEED_ITEM, width: FEED_WIDTH },
  image: { height: FEED_HEIGHT, width: FEED_WIDTH },
});
