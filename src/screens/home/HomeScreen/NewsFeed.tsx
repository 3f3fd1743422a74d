/*
 * Joins the feed's state to the list that draws it. One hook supplies rows, status, order, chip
 * and actions, which are passed to the header, empty view and footer, and their callbacks lead
 * back into the same hook. Scroll events go to handlers built from the tab's offset and post
 * button. The list's ref serves the scrolling that this component starts itself.
 */
import { memo, useEffect, useMemo, useRef } from 'react';

import { FeedBlockList, type FeedBlockListRef } from '@/components/feed/FeedBlockList';
import { openFeedEntry } from '@/flows/product/openFeedEntry';
import { useTabPressAgain } from '@/hooks/navigation/useTabPressAgain';
import type { FeedEntry } from '@/models/FeedBlock';
import { AppColors } from '@/theme/colors';
import { logEvent } from '@/utils/analytics';

import { BOTTOM_INSET } from '../bottomSpacing';
import type { FeedTab } from '../FeedTabContext';

import { FeedListFooter } from './FeedListFooter';
import { NewsFeedEmpty } from './NewsFeedEmpty';
import { NewsFeedHeader } from './NewsFeedHeader';
import { scrollHandlers } from './scrollHandlers';
import { useNewsFeed } from './useNewsFeed';

/** Long enough for banners that failed as well to have collapsed. */
const BANNERS_SETTLE_MS = 600;

/** The paged list of items around the district. */
export const NewsFeed = memo(function NewsFeed({ offsetY, postButtonRef }: FeedTab) {
  const feed = useNewsFeed();
  const { list: productList, status: listStatus, refreshing, localeChanges } = feed;
  // Memoised so that the list keeps the same handlers across renders until the tab's objects
  // change.
  const onScrolling = useMemo(() => scrollHandlers({ offsetY, postButtonRef }), [offsetY, postButtonRef]);

  const list = useRef<FeedBlockListRef>(null);
  useEffect(() => {
    // After a district change, scroll to the top, where a verification prompt may be.
    if (localeChanges) {
      // A falsy value means no change yet, so mounting doesn't scroll.
      list.current?.newsFeedScrollToTop();
    }
  }, [localeChanges]);
  // Kept as a boolean so that the effect runs when this state begins or ends, not on every change
  // of status or rows.
  const failedWithoutRows = listStatus === 'FAILURE' && !productList.length;
  useEffect(() => {
    if (failedWithoutRows) {
      // The error is below the banners, so scroll it into view.
      const timer = setTimeout(() => list.current?.scrollToFooter(), BANNERS_SETTLE_MS);
      // A retry within the delay, or unmounting, cancels the scroll, so a list that is loading
      // again isn't moved.
      return () => clearTimeout(timer);
    }
  }, [failedWithoutRows]);

  // Pressing the tab again only scrolls; it doesn't reload the feed.
  useTabPressAgain('HomeTab', () => list.current?.newsFeedScrollToTop());

  // The footer's onLoadMore is retry because its button appears only after a page has failed. The
  // scroll handlers are spread first, so the props listed after them would win over any of the
  // same name.
  return (
    <FeedBlockList
      ref={list}
      feeds={feed}
      isVerifiedLocale={feed.isVerified}
      onFeedPress={open}
      listProps={{
        ...onScrolling,
        contentInset: BOTTOM_INSET,
        contentContainerStyle: { flexGrow: 0 },
        keyboardShouldPersistTaps: 'handled',
        refreshControlProps: { progressViewOffset: 50, tintColor: AppColors.primary_yellow, colors: undefined },
        ListHeaderComponent: (
          <NewsFeedHeader
            order={feed.order}
            chip={feed.chip}
            onSelectOrder={feed.selectOrder}
            onChipPress={feed.pressChip}
          />
        ),
        ListEmptyComponent: <NewsFeedEmpty refreshing={refreshing} listStatus={listStatus} />,
        ListFooterComponent: (
          <FeedListFooter
            refreshing={refreshing}
            status={listStatus}
            error={feed.error}
            listLength={productList.length}
            last={feed.pageable.last}
            onLoadMore={feed.retry}
            onRefresh={feed.refresh}
          />
        ),
      }}
    />
  );
});

function open(entry: FeedEntry) {
  // Entries without a type are products; ads and other typed entries open without this event.
  if (!entry.type) {
    logEvent({ name: 'click_product_on_newsfeed' });
  }
  openFeedEntry(entry);
}
