/*
 * Shows items in a grid of equal columns by passing them, with the width left after margins, to
 * the shared masonry list. A parent can scroll it to the top through `ref`, which exposes one
 * method instead of the inner list.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';

import { type GridItem, MorvaniMasonryList, type MorvaniMasonryListProps } from '@/components/lists/MorvaniMasonryList';
import { Dimens } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

export interface ProductListProps<Item extends GridItem> {
  images?: Item[];
  columns?: number;
  imageOnPress?: (item: Item) => void;
  flatListProps?: MorvaniMasonryListProps<Item>['flatListProps'];
  ref?: Ref<{ newsFeedScrollToTop: () => void }>;
}

const MARGIN_PX = AppSpaces.S8;

/** Items as a grid across the window. */
export function ProductList<Item extends GridItem>({
  images,
  columns = 2,
  imageOnPress,
  flatListProps,
  ref,
}: ProductListProps<Item>) {
  const list = useRef<{ scrollToTop: () => void }>(null);
  useImperativeHandle(ref, () => ({ newsFeedScrollToTop: () => list.current?.scrollToTop() }));
  // The cells share the window's width less two margins for each column and two more for the
  // edges: with two columns, six margins.
  return (
    <MorvaniMasonryList
      ref={list}
      data={images}
      displayMode={columns}
      dimensions={{ width: Dimens.width - 2 * MARGIN_PX * (columns + 1) }}
      itemMarginWidth={MARGIN_PX}
      itemOnPress={imageOnPress}
      flatListProps={flatListProps}
    />
  );
}
