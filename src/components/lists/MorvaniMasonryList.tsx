import { memo, type Ref, useCallback, useImperativeHandle, useMemo, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

import { FeedProductCard } from '@/components/product/FeedProductCard';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { AppSpaces } from '@/theme/sizes';

export interface GridItem {
  id: number | string;
  thumbImage?: string;
  priceDisplay?: string;
}

export interface MorvaniMasonryListProps<Item extends GridItem> {
  data?: Item[];
  /** The number of columns. */
  displayMode?: number;
  /** The width that the cells share. */
  dimensions: { width: number };
  /** Around every cell, and around all of them. */
  itemMarginWidth: number;
  itemOnPress?: (item: Item) => void;
  flatListProps?: Partial<FlatListProps<Item>>;
  ref?: Ref<{ scrollToTop: () => void }>;
}

const PRICE_LINE = 22;

/** A scrolling grid of pictures with prices. */
export function MorvaniMasonryList<Item extends GridItem>({
  data,
  displayMode = 2,
  dimensions,
  itemMarginWidth: margin,
  itemOnPress,
  flatListProps,
  ref,
}: MorvaniMasonryListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
  }));

  // A caller's new handler redraws no cell.
  const press = useLatestCallback((item: GridItem) => itemOnPress?.(item as Item));

  const width = dimensions.width / displayMode;
  const { cell, picture, rowHeight } = useMemo(() => {
    const height = 1.2 * width;
    const cellHeight = height + AppSpaces.S4 + PRICE_LINE;
    return {
      cell: { height: cellHeight, margin, width },
      picture: { height, width },
      rowHeight: cellHeight + 2 * margin,
    };
  }, [width, margin]);

  const renderItem = useCallback(
    ({ item }: { item: Item }) => <Cell item={item} containerStyle={cell} style={picture} onPress={press} />,
    [cell, picture, press],
  );

  return (
    <FlatList
      key={displayMode}
      numColumns={displayMode}
      // Cells of known sizes need no measuring; a header would move them all.
      getItemLayout={
        flatListProps?.ListHeaderComponent
          ? undefined
          : (_, index) => ({ index, length: rowHeight, offset: margin + index * rowHeight })
      }
      // Two screens of cells on either side: more of them slow each frame, fewer leave gaps in a fast scroll.
      windowSize={5}
      {...flatListProps}
      ref={list}
      data={data}
      renderItem={renderItem}
      keyExtractor={keyOf}
      contentContainerStyle={[{ paddingHorizontal: margin, paddingTop: margin }, flatListProps?.contentContainerStyle]}
    />
  );
}

const keyOf = ({ id }: GridItem) => String(id);

interface CellProps {
  item: GridItem;
  containerStyle: object;
  style: object;
  onPress: (item: GridItem) => void;
}

const Cell = memo(function Cell({ item, onPress, ...styles }: CellProps) {
  return (
    <FeedProductCard
      {...styles}
      thumbImage={item.thumbImage ?? ''}
      price={item.priceDisplay}
      onPress={() => onPress(item)}
    />
  );
});
