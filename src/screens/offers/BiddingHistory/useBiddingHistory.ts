/*
 * Joins two sources of an auction's bids into one list: the pages loaded on demand and the newer
 * bids fetched by polling. A poll asks for what came after the newest bid known, and holds the
 * answers apart from the pages, so that reloading a page leaves them intact. Merging happens on
 * render, where duplicates and outdated bids drop out.
 */
import { useMemo, useState } from 'react';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useIsAppForeground } from '@/hooks/lifecycle/useIsVisible';
import { usePagedList } from '@/hooks/requests/usePagedList';
import { useInterval } from '@/hooks/timing/useInterval';
import type { BiddingHistoryItem } from '@/services/bidding/biddingApis';
import { getBiddingHistoryListFromService, getBiddingHistoryListService } from '@/services/bidding/biddingServices';
import { checked } from '@/services/checked';
import { createPagedList } from '@/state/pagedList/createPagedList';

const POLL_MS = 30_000;

const bidList = createPagedList<BiddingHistoryItem, { productId: number }, { maxBid?: number }>({
  types: '@@BiddingHistory/',
  limit: 10,
  keyOf: ({ id }) => id,
  sendsAtDate: true,
  service: checked(getBiddingHistoryListService),
});

/**
 * A missing or unreadable date gives NaN, and every `<` against NaN is false, so `prepend` keeps
 * such a bid. The same holds when the older list is empty.
 */
const timeOf = (bid?: BiddingHistoryItem) => Date.parse(bid?.createdAt ?? '');

/** Puts on top those of `newer` that `bids` lacks, unless `bids` has since moved past them. */
const prepend = (newer: BiddingHistoryItem[], bids: BiddingHistoryItem[]) => [
  ...newer.filter(bid => !bids.some(({ id }) => id === bid.id) && !(timeOf(bid) < timeOf(bids[0]))),
  ...bids,
];

/** An auction's bids, newest first, kept current while the app is in the foreground. */
export function useBiddingHistory(productId: number) {
  const pages = usePagedList(bidList, { productId });
  const [newer, setNewer] = useState<BiddingHistoryItem[]>([]);
  const list = useMemo(() => prepend(newer, pages.list), [newer, pages.list]);

  const poll = () => {
    // A failed load is tried again by the poll itself. With rows already listed, the request for
    // newer bids below still goes out in the same poll.
    if (pages.status === 'FAILURE') {
      pages.retry();
    } else if (pages.status === 'SUCCESS' && !list.length) {
      pages.load({ productId });
    }
    if (list[0]) {
      // The updater form merges into whatever is held when the answer arrives, so overlapping
      // answers don't overwrite each other.
      checked(getBiddingHistoryListFromService)({ productId, atDate: list[0].createdAt }).then(
        ({ dataArray }) => dataArray?.length && setNewer(held => prepend(dataArray, held)),
        // The next poll asks again.
        () => {},
      );
    }
  };
  useInterval(poll, useIsAppForeground() ? POLL_MS : undefined);
  // Polls at once on return, as the interval alone would leave the list stale for another 30
  // seconds.
  useAppStateChanged(({ current }) => current === 'active' && poll());

  return { ...pages, list };
}
