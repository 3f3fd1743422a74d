import { type ReactElement, type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type FlatList, type FlatListProps, Platform, type ScrollView, StyleSheet, View } from 'react-native';

import type { FeedBlock, FeedEntry } from '@/models/FeedBlock';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { notFollowed } from '@/platform/styles/hiding';

import { FeedRow } from './FeedRow';
import { FEED_ITEM_SPACING } from './feedSizes';
import { createRowPlaces } from './rowPlaces';

export interface FeedBlockListRef {
  newsFeedScrollToTop: () => void;
  scrollToFooter: () => void;
}

export interface FeedBlockListProps {
  ref?: Ref<FeedBlockListRef>;
  feeds: FeedBlock[];
  /** All that stands around the rows, and who hears of the scrolling. */
  listProps?: Partial<FlatListProps<FeedBlock>> & { ListHeaderComponent?: ReactElement | null };
  onEndReached?: () => void;
  onFeedPress: (entry: FeedEntry) => void;
  isVerifiedLocale?: boolean;
}

const List = Animated.FlatList as unknown as typeof FlatList<FeedBlock>;

/** A browser pays in each frame for every row that is there; a phone only when it draws one. */
const SCREENS_DRAWN = Platform.OS === 'web' ? 3 : 5;

/** The rows of every paged list of items. */
export function FeedBlockList(props: FeedBlockListProps) {
  const { ref, feeds, listProps, onEndReached, onFeedPress, isVerifiedLocale } = props;
  const list = useRef<FlatList<FeedBlock>>(null);
  useImperativeHandle(ref, () => ({
    newsFeedScrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
    // The list's own way knows no end while it has no rows.
    scrollToFooter: () => (list.current?.getScrollResponder() as ScrollView | null | undefined)?.scrollToEnd(),
  }));

  // A caller's new handler redraws no row.
  const press = useLatestCallback(onFeedPress);
  const renderItem = useCallback(
    ({ item }: { item: FeedBlock }) => <FeedRow block={item} onPress={press} isVerifiedLocale={isVerifiedLocale} />,
    [press, isVerifiedLocale],
  );

  const [places] = useState(createRowPlaces);

  return (
    <List
      {...listProps}
      ref={list}
      data={feeds}
      renderItem={renderItem}
      keyExtractor={keyOf}
      ListHeaderComponent={<View onLayout={places.onHeaderLayout}>{listProps?.ListHeaderComponent}</View>}
      ListFooterComponentStyle={notFollowed}
      CellRendererComponent={places.Cell}
      getItemLayout={places.getItemLayout}
      ItemSeparatorComponent={Gap}
      // A row at a time, so that no frame is held up for long.
      initialNumToRender={2}
      maxToRenderPerBatch={1}
      updateCellsBatchingPeriod={8}
      windowSize={SCREENS_DRAWN}
      onEndReached={onEndReached}
      onEndReachedThreshold={1}
      showsVerticalScrollIndicator={false}
    />
  );
}

const keyOf = ({ id }: FeedBlock) => id;

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ gap: { height: FEED_ITEM_SPACING } });
