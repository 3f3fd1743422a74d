import { type CellRendererProps, type LayoutChangeEvent, View } from 'react-native';

import type { FeedBlock } from '@/models/FeedBlock';
import { paintedInSight } from '@/platform/styles/hiding';

import { FEED_HEIGHT, FEED_ITEM_SPACING } from './feedSizes';

/** A picture, three lines of text and the gap. */
const USUAL_HEIGHT = FEED_HEIGHT + 72 + FEED_ITEM_SPACING;

/**
 * Tells a list where its rows are, by their heights alone. Left to itself it remembers where it once saw each row,
 * which is wrong as soon as a banner arrives above them.
 */
export function createRowPlaces() {
  const heights = new WeakMap<FeedBlock, number>();
  const heightOf = (row?: FeedBlock) => (row && heights.get(row)) || USUAL_HEIGHT;
  let headerHeight = 0;
  let summed: ArrayLike<FeedBlock> | null | undefined;
  let offsets = [0];

  return {
    getItemLayout(rows: typeof summed, index: number) {
      if (rows !== summed) {
        summed = rows;
        offsets = [0];
      }
      for (let at = offsets.length - 1; at < index; at++) {
        offsets.push(offsets[at]! + heightOf(rows?.[at]));
      }
      return { index, length: heightOf(rows?.[index]), offset: headerHeight + offsets[index]! };
    },

    // What a browser has hidden measures 0.
    onHeaderLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      headerHeight = layout.width ? layout.height : headerHeight;
    },

    Cell({ item, index, children, onFocusCapture }: CellRendererProps<FeedBlock>) {
      const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        if (layout.width) {
          heights.set(item, layout.height);
          offsets.splice(index + 1);
        }
      };
      return (
        <View {...{ onFocusCapture }} onLayout={measure} style={paintedInSight}>
          {children}
        </View>
      );
    },
  };
}
