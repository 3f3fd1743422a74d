/*
 * Works out where the viewer stands in an auction and shows the matching message with at most one
 * button: join, bid, or the winner's next step. The state comes from the bidding info, the
 * viewer's id and the clock, so it can change through a pushed bid or merely because time passes.
 * Joining and bidding live in their own hooks, which return a start function for the button and
 * the sheets to render. A help sheet opens after a short delay for viewers who haven't seen it.
 */
import { useEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { BiddingModalHelp } from '@/components/bidding/BiddingModalHelp';
import { Button } from '@/components/DesignKit';
import { useIsVisible } from '@/hooks/lifecycle/useIsVisible';
import { useInterval } from '@/hooks/timing/useInterval';
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { SellerProductDetailModel } from '@/models/products';
import { userProfileIdSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { BiddingHelpAllTipAction } from '@/state/TooltipManagement/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { BidButton } from './BidButton';
import { BiddingStanding } from './BiddingStanding';
import { type BiddingUserState, getBiddingUserState } from './biddingUserState';
import { type BiddingOptions, useBidding } from './useBidding';
import { useJoining } from './useJoining';
import { WinnerButton } from './WinnerButton';

interface BiddingFooterProps extends BiddingOptions {
  seller: SellerProductDetailModel;
}

const TICK_MS = 1000;
const HELP_DELAY_MS = 1000;
/**
 * States in which a bid can be placed. 'DOING_ME_WIN' isn't among them, so the current leader gets
 * no bid button.
 */
const BIDDING_STATES: BiddingUserState[] = ['DOING_NO_BIDDING', 'DOING_ME_NO_WIN', 'SOON_NO_MET'];

/** Tells the viewer where they stand in the auction, with the one action that fits. */
export function BiddingFooter({ product, seller, onRefresh, onUpdateBiddingInfo }: BiddingFooterProps) {
  // An item without bidding info is read as an empty object, so the fields below are simply
  // missing.
  const info = product.biddingInfo ?? {};
  const state = useBiddingUserState(info);
  const { startJoin, joinSheets } = useJoining({ product, seller });
  const { startBid, isBidding, bidSheet } = useBidding({ product, onRefresh, onUpdateBiddingInfo });

  // The sheets are rendered outside the state checks, so a pushed bid that changes the state
  // doesn't unmount a sheet in use.
  return (
    <View>
      <View style={styles.band}>
        <BiddingStanding info={info} state={state} />
        {state === 'NOT_PARTICIPATE' && <Button height={AppSpaces.S40} title="Tham gia" onPress={startJoin} />}
        {BIDDING_STATES.includes(state) && (
          <BidButton
            auctionType={info.auctionType}
            bidSpace={info.stepPrice ?? 0}
            loading={isBidding}
            onPressBid={startBid}
          />
        )}
        {state === 'END_ME_WIN' && (
          <WinnerButton
            conversationId={product.conversationId}
            orderId={info.orderId}
            paid={info.paid}
            onRefresh={onRefresh}
          />
        )}
      </View>
      {joinSheets}
      {bidSheet}
      <FirstTimeHelp />
    </View>
  );
}

/** A tick re-renders only when the clock has changed the state. */
function useBiddingUserState(info: BiddingInfo): BiddingUserState {
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  // Computed afresh on each render, so new info counts at once without waiting for a tick.
  const state = getBiddingUserState(info, viewerId);
  // The 'END_' states need no more ticks, and a hidden screen does without them.
  const isTicking = useIsVisible() && !state.startsWith('END_');
  // The comparison uses the state of the last render. If an auction ends between ticks, the next
  // one sees a different state and renders once.
  useInterval(() => getBiddingUserState(info, viewerId) !== state && rerender(), isTicking ? TICK_MS : undefined);
  return state;
}

/**
 * A component of its own, so its timer and state don't re-render the footer.
 */
function FirstTimeHelp() {
  const dispatch = useDispatch();
  const hasSeen = useSelector((state: RootState) => !!state.TooltipManagement.biddingHelpAllTip);
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(!hasSeen), HELP_DELAY_MS);
    // Leaving within the first second cancels the timer, and the help stays unseen for the next
    // visit.
    return () => clearTimeout(timer);
  }, [hasSeen]);

  return <BiddingModalHelp visibleModal={isDue} onPressClose={() => dispatch(BiddingHelpAllTipAction(true))} />;
}

/**
 * The hidden overflow cuts off backdrop pictures taller than the band.
 */
const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    backgroundColor: AppColors.primary_green,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    justifyContent: 'center',
    minHeight: AppSpaces.S64,
    overflow: 'hidden',
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S8,
  },
});
