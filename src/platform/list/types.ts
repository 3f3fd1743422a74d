import type { ReactElement, Ref } from 'react';
import type { ScrollViewProps } from 'react-native';

export interface VirtualListRef {
  scrollToTop: () => void;
  scrollToEnd: () => void;
  /** Puts a row at the top (0) or the bottom (1) of a list that isn't inverted. */
  scrollToRow: (key: string | number, viewPosition: 0 | 1) => void;
}

export interface VirtualListProps<Row> extends Omit<
  ScrollViewProps,
  'children' | 'horizontal' | 'maintainVisibleContentPosition'
> {
  ref?: Ref<VirtualListRef>;
  rows: Row[];
  keyOf: (row: Row) => string | number;
  /** Runs again for a row only when that row or this function changes. */
  renderRow: (row: Row) => ReactElement | null;
  /** Used as a row's height until it is measured. */
  estimatedRowHeight: number;
  rowGap?: number;
  /** Starts at the bottom and grows upwards, as a conversation does. "Top", "end" and "footer" are mirrored too. */
  inverted?: boolean;
  /** Rows added above the visible ones push nothing along. Browsers always do so, and so does an inverted list. */
  keepsPosition?: boolean;
  ListHeaderComponent?: ReactElement | null;
  ListEmptyComponent?: ReactElement | null;
  ListFooterComponent?: ReactElement | null;
  /** Called when less than a screen of rows is left below. */
  onEndReached?: () => void;
}
