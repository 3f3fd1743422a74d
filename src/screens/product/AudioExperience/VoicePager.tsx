import { useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

import type { ProductDetailModel } from '@/models/products';
import { useMouseDrag } from '@/platform/mouseDrag/useMouseDrag';

interface VoicePagerProps extends FlatListProps<ProductDetailModel> {
  pageHeight: number;
}

/** A mouse drag by this fraction of a page turns it. */
const TURN_THRESHOLD_RATIO = 0.15;

/** A vertical list that snaps to one item per screen. */
export function VoicePager({ pageHeight, ...listProps }: VoicePagerProps) {
  const list = useRef<FlatList<ProductDetailModel>>(null);
  useMouseDrag(list, {
    vertical: true,
    onRelease(offset, dragged) {
      if (dragged) {
        const page = Math.round(offset / pageHeight + Math.sign(dragged) * (0.5 - TURN_THRESHOLD_RATIO));
        list.current?.scrollToOffset({ offset: page * pageHeight, animated: true });
      }
    },
  });

  return (
    <FlatList
      {...listProps}
      ref={list}
      pagingEnabled
      // The backend may repeat an item, and the list only grows.
      keyExtractor={(_, index) => String(index)}
      getItemLayout={(_, index) => ({ index, length: pageHeight, offset: pageHeight * index })}
      initialNumToRender={1}
      maxToRenderPerBatch={1}
      windowSize={2}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
    />
  );
}
