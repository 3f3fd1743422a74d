/*
 * Lays out the entries of one feed block in a row, drawing products as item cards and
 * advertisements as plain images. It is memoised, so a row renders again only when it gets a
 * different block object.
 */
import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { FeedItem } from '@/components/FeedItem';
import { FEED_HEIGHT, FEED_ITEM_SPACING, FEED_WIDTH, MARGIN_FEED_ITEM } from '@/components/feedSizes';
import type { AdRecord, FeedBlock } from '@/models/FeedBlock';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** One or two entries of the feed side by side; cards of the community have no place here yet. */
export const FeedRow = memo(function FeedRow({ block }: { block: FeedBlock }) {
  // Shortcut blocks take no space at all, not even the row's bottom padding.
  if (block.breakLayout?.type === 'SHORTCUT') {
    return null;
  }
  return (
    <View style={styles.row}>
      {block.items.map(entry => {
        if (entry.type === 'ADS') {
          return <Advertisement key={entry.extractId} ad={entry.data} />;
        }
        // Products are the entries without a type; any other type that isn't an ad is left out.
        return entry.type ? null : <FeedItem key={entry.extractId} item={entry} />;
      })}
    </View>
  );
});

function Advertisement({ ad }: { ad: AdRecord }) {
  return (
    <Image
      style={[styles.ad, ad.layoutFormat === '1:2' && styles.wide]}
      source={ad.thumbImage}
      transition={200}
      accessibilityLabel={ad.advertisingName}
    />
  );
}

/**
 * A wide ad covers two tiles and the gap between them: with tiles of 160 and a spacing of 8, that
 * makes 328.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingBottom: FEED_ITEM_SPACING, paddingHorizontal: MARGIN_FEED_ITEM },
  ad: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    height: FEED_HEIGHT,
    marginHorizontal: MARGIN_FEED_ITEM,
    width: FEED_WIDTH,
  },
  wide: { width: 2 * FEED_WIDTH + FEED_ITEM_SPACING },
});
