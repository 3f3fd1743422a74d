import { useCallback, useImperativeHandle, useRef } from 'react';
import { Animated, Dimensions, type FlatList, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { MemoRow } from './MemoRow';
import type { VirtualListProps } from './types';

/** Animated, so that `onScroll` can be driven natively. */
const AnimatedList = Animated.FlatList as unknown as typeof FlatList;

const SCREENS_MOUNTED = 5;
/** New rows push an inverted list along only while it rests at its newest row. */
const KEEP_POSITION = { minIndexForVisible: 0, autoscrollToTopThreshold: 80 };

/**
 * FlatList leaves the header out, so that new rows, or a photo that loads in the header, would scroll away what is being
 * read there.
 */
const renderSteadyScrollView = (props: ScrollViewProps) => (
  <ScrollView {...props} maintainVisibleContentPosition={{ minIndexForVisible: 0 }} />
);

/** A vertical list that mounts only the rows near the screen. */
export function VirtualList<Row>(props: VirtualListProps<Row>) {
  const { ref, rows, keyOf, renderRow, estimatedRowHeight, rowGap = 0, ListEmptyComponent, ...listProps } = props;
  const list = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
    // FlatList's own scrollToEnd does nothing while it has no rows.
    scrollToEnd: () => (list.current?.getScrollResponder() as ScrollView | null | undefined)?.scrollToEnd(),
    scrollToRow(key, viewPosition) {
      const index = rows.findIndex(row => keyOf(row) === key);
      if (index >= 0) {
        list.current?.scrollToIndex({ index, viewPosition });
      }
    },
  }));

  const keyExtractor = useCallback((row: Row) => String(keyOf(row)), [keyOf]);
  const renderItem = useCallback(
    ({ item }: { item: Row }) => <MemoRow row={item} renderRow={renderRow} />,
    [renderRow],
  );
  const Gap = useCallback(() => <View style={{ height: rowGap }} />, [rowGap]);
  const rowsPerScreen = Math.ceil(Dimensions.get('window').height / (estimatedRowHeight + rowGap));

  return (
    <AnimatedList
      {...listProps}
      ref={list}
      data={rows}
      maintainVisibleContentPosition={props.inverted ? KEEP_POSITION : undefined}
      renderScrollComponent={props.keepsPosition ? renderSteadyScrollView : undefined}
      // FlatList turns the empty view upright through its `style`.
      ListEmptyComponent={props.inverted ? <View style={styles.fill}>{ListEmptyComponent}</View> : ListEmptyComponent}
      keyExtractor={keyExtractor}
      renderItem={renderItem}
      ItemSeparatorComponent={rowGap ? Gap : undefined}
      initialNumToRender={rowsPerScreen}
      // Small, frequent batches keep the JS thread free for touches.
      maxToRenderPerBatch={Math.ceil(rowsPerScreen / 3)}
      updateCellsBatchingPeriod={8}
      windowSize={SCREENS_MOUNTED}
      onEndReachedThreshold={1}
      // Without this, FlatList throws for a row that it hasn't measured yet.
      onScrollToIndexFailed={({ index, averageItemLength }) =>
        list.current?.scrollToOffset({ offset: index * averageItemLength })
      }
    />
  );
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } });
