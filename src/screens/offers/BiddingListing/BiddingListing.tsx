/*
 * Lists the auctions and keeps their prices, winners and clocks current while the screen is open.
 * Data arrives by three routes: a delayed first load, a periodic reload, and live updates that the
 * rows receive and pass up through a callback. Each live update is both noted in the list
 * definition and applied to the visible row, so that a slower list response can't bring back an
 * older price. Clocks work the other way round: rows register callbacks in a shared set, and one
 * timer here calls them.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { PickerPage } from '@/components/choices/PickerPage';
import { Back } from '@/components/DesignKit';
import { PagedList } from '@/components/lists/PagedList';
import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useLeave } from '@/hooks/navigation/useLeave';
import { usePagedList } from '@/hooks/requests/usePagedList';
import { useInterval } from '@/hooks/timing/useInterval';
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { BiddingListingItem } from '@/services/bidding/biddingApis';
import { userProfileIdSelector } from '@/state/selectors';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';

import { AUCTION_ROW_HEIGHT_PX, auctionListStyles } from '../parts/AuctionCard';

import type { AuctionTickRegistry } from './AuctionTickRegistry';
import { BiddingListingBanner } from './BiddingListingBanner';
import { BiddingListingRow } from './BiddingListingRow';
import { createBiddingListing, withLiveUpdate } from './createBiddingListing';

const FIRST_LOAD_DELAY_MS = 1000;
const TICK_MS = 1000;
const RELOAD_MS = 30_000;

function useTimersRun(): boolean {
  const [isRunning, setRunning] = useState(false);
  // `useCallback` gives the effect one identity. With a new function on each render,
  // `useFocusEffect` would clean up and run again, and the two state changes would cause yet
  // another render.
  useFocusEffect(
    useCallback(() => {
      setRunning(true);
      return () => setRunning(false);
    }, []),
  );
  useAppStateChanged(({ current }) => setRunning(current === 'active'));
  return isRunning;
}

/**
 * Called after the user has joined. When there is no current route, `name` is undefined and the
 * item's page is pushed.
 */
function showJoinedItem(productId: number): void {
  // Route params may hold the id as text or as a number, so 7 and '7' must count as the same
  // product.
  const { name, params } = NavigationServices.getCurrentRoute() ?? {};
  // A second copy of the item's page would cover the one that is about to ask for the first bid.
  if (name !== 'ProductDetail' || String((params as { productId?: unknown })?.productId) !== String(productId)) {
    NavigationServices.push('ProductDetail', { productId, productLitleInfo: { id: productId } });
  }
}

/** All auctions, with live prices. */
export function BiddingListing() {
  const leave = useLeave();
  const { bottom } = useSafeAreaInsets();
  const userId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // The initializer runs once per mounted screen. `definition` and `noteLiveUpdate` share a
  // private record of updates, so they must come from the same call.
  const [{ definition, noteLiveUpdate }] = useState(createBiddingListing);
  // The set is mutated and never replaced, so a row that registers or leaves doesn't re-render the
  // screen.
  const [ticks] = useState<AuctionTickRegistry>(() => new Set());
  const auctions = usePagedList(definition);
  const { reload, updateRow } = auctions;

  useEffect(() => {
    // The cleanup cancels a load that hasn't started when the user leaves within the first second.
    const timer = setTimeout(() => reload({}), FIRST_LOAD_DELAY_MS);
    return () => clearTimeout(timer);
  }, [reload]);

  const timersRun = useTimersRun();
  // One timer serves all the registered rows, and a row whose values are final has already taken
  // its callbacks out of the set.
  useInterval(() => ticks.forEach(tick => tick()), timersRun ? TICK_MS : undefined);
  useInterval(() => reload({}), timersRun ? RELOAD_MS : undefined);

  useAppEvent(AppEvents.BIDDING_SUBMIT_INVOICE_SUCCESS, joined => {
    if (joined?.productId) {
      // Sets the flag locally, so the row's join button goes without waiting for the next reload.
      // `Number` makes the id match the numeric keys of the list.
      updateRow(Number(joined.productId), row => ({ ...row, isJoined: true }));
      showJoinedItem(joined.productId);
    }
  });

  const onLiveUpdate = useCallback(
    (id: number, update: BiddingInfo) => {
      // Noted for the request that may be under way. If the row shows 100, a live bid brings 120,
      // and a response from before that bid still says 100, the definition merges the note and the
      // row stays at 120.
      noteLiveUpdate(id, update);
      updateRow(id, row => withLiveUpdate(row, update));
    },
    [noteLiveUpdate, updateRow],
  );
  // Stays the same function through ticks and reloads, and changes when another user signs in,
  // because rows compare seller and winner with `userId`.
  const renderRow = useCallback(
    (row: BiddingListingItem) => (
      // An ended row's clocks have stopped, so a later end needs a new row.
      <BiddingListingRow key={row.endAt} row={row} userId={userId} ticks={ticks} onLiveUpdate={onLiveUpdate} />
    ),
    [userId, ticks, onLiveUpdate],
  );

  return (
    <PickerPage reachesBottom title="Mặt hàng đấu giá" leftComponent={<Back onPress={leave} />}>
      <PagedList
        source={auctions}
        renderRow={renderRow}
        estimatedRowHeight={AUCTION_ROW_HEIGHT_PX}
        style={auctionListStyles.list}
        contentContainerStyle={{ paddingBottom: AppSpaces.S12 + bottom }}
        ListHeaderComponent={<BiddingListingBanner />}
        errorView={null}
        ListFooterComponent={null}
        onRefresh={() => auctions.refresh({})}
        onEndReached={auctions.loadNext}
      />
    </PickerPage>
  );
}
