/*
 * Fills the list's body when it has no rows. A refresh shows grey placeholder tiles, and a
 * successful but empty result shows a notice with the keyword prompt.
 */
import { StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { FEED_HEIGHT, FEED_ITEM_SPACING, FEED_WIDTH } from '@/components/feed/feedSizes';
import type { RequestStatus } from '@/models/RequestStatus';
import { AppColors } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

import { SaveKeywordPrompt } from './SaveKeywordPrompt';

interface NewsFeedEmptyProps {
  refreshing: boolean;
  listStatus?: RequestStatus;
}

/** Skeleton or empty view for a feed without rows. */
export function NewsFeedEmpty({ refreshing, listStatus }: NewsFeedEmptyProps) {
  // Checked before the status, so an earlier SUCCESS can't leave the empty notice up during a
  // reload.
  if (refreshing) {
    return <SkeletonTiles />;
  }
  // Any other status renders nothing here; the footer shows the failure or the spinner.
  return (
    listStatus === 'SUCCESS' && (
      <>
        <EmptyList
          title="Chưa có mặt hàng nào"
          emptyImage={ImagesPNG.box_empty}
          containerStyle={styles.empty}
          imageStyle={styles.box}
          titleStyle={styles.title}
        />
        <SaveKeywordPrompt />
      </>
    )
  );
}

/**
 * Rounded up so that the rows fill the screen: a height of 800 with tiles of 250 gives 3.2, hence
 * 4 rows. It is computed once, when the module loads.
 */
const ROWS = Array.from({ length: Math.ceil(Dimens.height / FEED_HEIGHT) }, (_, row) => row);

/** As tall as the screen, so that the list doesn't collapse and move the pressed chip away. */
function SkeletonTiles() {
  // Being accessible as a whole, the group is announced as one loading indicator instead of many
  // empty views.
  return (
    <View accessible accessibilityLabel="Đang tải" accessibilityRole="progressbar" style={styles.tiles}>
      {ROWS.map(row => (
        <View key={row} style={styles.row}>
          <SkeletonTile />
          <SkeletonTile />
        </View>
      ))}
    </View>
  );
}

/**
 * Mimics an item card: the picture, one full line of text and one of half the width.
 */
const SkeletonTile = () => (
  <View style={styles.tile}>
    <View style={styles.image} />
    <View style={styles.line} />
    <View style={[styles.line, styles.short]} />
  </View>
);

/**
 * The tiles' fixed height with hidden overflow cuts off whatever the rounded-up rows add beyond
 * the screen.
 */
const styles = StyleSheet.create({
  // In a row, the image and text fit between the banners and the post button.
  empty: { flexDirection: 'row', gap: AppSpaces.S8, paddingBottom: 0, paddingHorizontal: AppSpaces.S16 },
  title: { flexShrink: 1, marginTop: 0 },
  box: { height: AppSpaces.S72, width: AppSpaces.S96 },
  tiles: { height: Dimens.height, overflow: 'hidden', paddingHorizontal: FEED_ITEM_SPACING },
  row: { flexDirection: 'row', gap: FEED_ITEM_SPACING, marginBottom: AppSpaces.S40 },
  tile: { gap: AppSpaces.S10, width: FEED_WIDTH },
  image: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S16, height: FEED_HEIGHT },
  line: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S8, height: AppSpaces.S14 },
  short: { width: '50%' },
});
