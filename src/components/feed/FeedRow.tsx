/*
 * Turns one feed block into a row, choosing the variant by the block's breakLayout. The layout is
 * not taken at its word: the ad variants and the plain one check the items too, and render nothing
 * when these do not fit. A pressed tile hands its whole entry to onPress, which leaves the choice
 * of screen to the caller.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FeedBlock, FeedEntry } from '@/models/FeedBlock';
import { AppSpaces } from '@/theme/sizes';

import { AdsItem } from './AdsItem';
import { CommunityShortcuts } from './communityCards/CommunityShortcuts';
import { FeedItem } from './FeedItem';
import { FEED_HEIGHT, FEED_ITEM_SPACING, FEED_WIDTH, MARGIN_FEED_ITEM } from './feedSizes';

interface FeedRowProps {
  block: FeedBlock;
  onPress: (entry: FeedEntry) => void;
  isVerifiedLocale?: boolean;
}

/** One feed row. An unknown layout renders nothing. */
export const FeedRow = memo(function FeedRow(props: FeedRowProps) {
  const { breakLayout } = props.block;
  // A block without a layout may still hold ads, which BlockNoAds draws as well.
  if (!breakLayout) {
    return <BlockNoAds {...props} />;
  }
  if (breakLayout.type !== 'ADS') {
    return <CommunityShortcuts block={props.block} />;
  }
  switch (breakLayout.layout) {
    case '1_ANY':
      return <BlockAds1 {...props} />;
    case '2_HORIZONTAL':
      return <BlockHorizontal {...props} />;
    default:
      return null;
  }
});

function BlockNoAds({ block: { items }, onPress, isVerifiedLocale }: FeedRowProps) {
  // The row is two tiles wide, so an empty block or one with three entries is dropped whole
  // instead of being cut.
  if (items.length !== 1 && items.length !== 2) {
    return null;
  }
  return (
    <View style={styles.row}>
      {items.map(entry => {
        const press = () => onPress(entry);
        if (entry.type === 'ADS') {
          // An ad beside an ordinary item, which has no type, stretches to that tile's height.
          // With no such neighbour to set the height, as with two ads, it needs the fixed one.
          const imageStyle = items.some(({ type }) => !type) ? styles.besideItem : styles.alone;
          return <AdsItem key={entry.extractId} product={entry} onPress={press} imageStyle={imageStyle} />;
        }
        // An entry of some other type is left out, while its neighbour is still drawn.
        return entry.type ? null : (
          <FeedItem key={entry.extractId} item={entry} onPress={press} isVerifiedLocale={isVerifiedLocale} />
        );
      })}
    </View>
  );
}

/** Next to an ad, an item shows its area instead of its distance. */
function BlockAds1({ block, onPress }: FeedRowProps) {
  // Leaving out isVerifiedLocale is what makes FeedItem fall back to the area. Without an ad the
  // result is false, which React draws as nothing.
  return block.items.some(({ type }) => type === 'ADS') && <BlockNoAds block={block} onPress={onPress} />;
}

function BlockHorizontal({ block: { items }, onPress }: FeedRowProps) {
  const [entry] = items;
  if (items.length !== 1 || entry?.type !== 'ADS') {
    return null;
  }
  return (
    <View style={styles.row}>
      <AdsItem product={entry} onPress={() => onPress(entry)} imageStyle={styles.wide} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingLeft: MARGIN_FEED_ITEM },
  // Stretches to match the adjacent tile, so its height is right on the first frame without measuring.
  besideItem: { flexGrow: 1, marginBottom: AppSpaces.S24, width: FEED_WIDTH },
  alone: { height: FEED_WIDTH + 50, width: FEED_WIDTH },
  wide: { height: FEED_HEIGHT, width: 2 * FEED_WIDTH + FEED_ITEM_SPACING },
});
