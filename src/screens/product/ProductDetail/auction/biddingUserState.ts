/*
 * Reduces an auction record and a viewer's id to one state. The order of the checks matters: an
 * ended auction is settled first, then a viewer who hasn't joined, then one with no bids, then a
 * closing auction with its reserve unmet, and last who leads.
 */
import type { BiddingInfo } from '@/models/BiddingInfo';
import { getBiddingTimeRemaining, isEndBidding, isSoonBidding } from '@/utils/biddingTime';

export type BiddingUserState =
  | 'NOT_PARTICIPATE'
  | 'DOING_NO_BIDDING'
  | 'DOING_ME_NO_WIN'
  | 'DOING_ME_WIN'
  | 'SOON_NO_MET'
  | 'END_NO_WIN'
  | 'END_ME_WIN'
  | 'END_ME_NO_WIN'
  | 'END_NO_WINNER';

function isReserveMet({ auctionType, currentPrice, floorPrice, isMet }: BiddingInfo): boolean {
  // A missing price becomes NaN, and no number is >= NaN, so an EBAY auction without a floorPrice
  // is unmet.
  return auctionType === 'EBAY' ? (currentPrice ?? NaN) >= (floorPrice ?? NaN) : isMet === true;
}

const isClosing = ({ auctionType, startAt, endAt }: BiddingInfo) =>
  auctionType === 'EBAY'
    ? getBiddingTimeRemaining(endAt).state === 'IN_1HOUR_REMAINING'
    : isSoonBidding(startAt, endAt);

/** Where the viewer stands in the auction right now. */
export function getBiddingUserState(info: BiddingInfo, viewerId?: number | string): BiddingUserState {
  // Compared as text, so '42' matches 42. The first test keeps a missing winner from equalling a
  // missing viewer.
  const isTop = !!info.winnerId && String(info.winnerId) === String(viewerId);
  if (isEndBidding(info.endAt)) {
    if (!isReserveMet(info)) return 'END_NO_WIN';
    if (isTop) return 'END_ME_WIN';
    return info.winnerId ? 'END_ME_NO_WIN' : 'END_NO_WINNER';
  }
  if (info.isJoined !== true) return 'NOT_PARTICIPATE';
  if (info.bidNumber === 0) return 'DOING_NO_BIDDING';
  if (isClosing(info) && !isReserveMet(info)) return 'SOON_NO_MET';
  return isTop ? 'DOING_ME_WIN' : 'DOING_ME_NO_WIN';
}
