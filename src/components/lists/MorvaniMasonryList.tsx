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
  /** Margin around each cell and around the whole grid. */
  itemMarginWidth: number;
  itemOnPress?: (item: Item) => void;
  flatListProps?: Partial<FlatListProps<Item>>;
  ref?: Ref<{ scrollToTop: () => void }>;
}

const PRICE_LINE_HEIGHT_PX = 22;

/** A scrolling grid of images with prices. */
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

  // A new handler from the caller must not re-render the cells.
  const press = useLatestCallback((item: GridItem) => itemOnPress?.(item as Item));

  const width = dimensions.width / displayMode;
  const { cell, image, rowHeight } = useMemo(() => {
    const height = 1.2 * width;
    const cellHeight = height + AppSpaces.S4 + PRICE_LINE_HEIGHT_PX;
    return {
      cell: { height: cellHeight, margin, width },
      image: { height, width },
      rowHeight: cellHeight + 2 * margin,
    };
  }, [width, margin]);

  const renderItem = useCallback(
    ({ item }: { item: Item }) => <Cell item={item} containerStyle={cell} style={image} onPress={press} />,
    [cell, image, press],
  );

  return (
    <FlatList
      key={displayMode}
      numColumns={displayMode}
      // Fixed-size cells need no measuring, but a header would shift every offset.
      getItemLayout={
        flatListProps?.ListHeaderComponent
          ? undefined
          : (_, index) => ({ index, length: rowHeight, offset: margin + index * rowHeight })
      }
      // Two screens on either side: more slows each frame, fewer leaves gaps in a fast scroll.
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
