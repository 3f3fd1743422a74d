import { type Ref, useCallback, useImperativeHandle, useRef } from 'react';

import { LoadMoreError } from '@/components/lists/LoadMoreError';
import { PagedList, type PagedListProps, type PagedListRef, type PagedSource } from '@/components/lists/PagedList';
import type { FeedBlock, FeedEntry } from '@/models/FeedBlock';
import { useLatestCallback } from '@/platform/react/useLatestCallback';

import { FeedRow } from './FeedRow';
import { FEED_HEIGHT, FEED_ITEM_SPACING } from './feedSizes';

export interface FeedBlockListRef {
  newsFeedScrollToTop: () => void;
  scrollToFooter: () => void;
}

export interface FeedBlockListProps {
  ref?: Ref<FeedBlockListRef>;
  feeds: PagedSource<FeedBlock>;
  /** Header, state views, scroll handlers and any other props of `PagedList`. */
  listProps?: Partial<PagedListProps<FeedBlock>>;
  /** Replaces the `loadMore` of `feeds`. */
  onEndReached?: () => void;
  onFeedPress: (entry: FeedEntry) => void;
  isVerifiedLocale?: boolean;
}

/** An image and three lines of text. */
const ESTIMATED_ROW_HEIGHT_PX = FEED_HEIGHT + 72;

/** The `PagedList` of every list of items. */
export function FeedBlockList(props: FeedBlockListProps) {
  const { ref, feeds, listProps, onEndReached, onFeedPress, isVerifiedLocale } = props;
  const list = useRef<PagedListRef>(null);
  useImperativeHandle(ref, () => ({
    newsFeedScrollToTop: () => list.current?.scrollToTop(),
    scrollToFooter: () => list.current?.scrollToEnd(),
  }));

  // A new handler from the caller must not re-render the rows.
  const press = useLatestCallback(onFeedPress);
  const renderRow = useCallback(
    (block: FeedBlock) => <FeedRow block={block} onPress={press} isVerifiedLocale={isVerifiedLocale} />,
    [press, isVerifiedLocale],
  );

  return (
    <PagedList
      loadMoreErrorView={<LoadMoreError onLoadMore={feeds.retry} />}
      {...listProps}
      ref={list}
      source={feeds}
      renderRow={renderRow}
      estimatedRowHeight={ESTIMATED_ROW_HEIGHT_PX}
      rowGap={FEED_ITEM_SPACING}
      onEndReached={onEndReached}
    />
  );
}
