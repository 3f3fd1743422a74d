import type { BiddingInfo } from '@/models/BiddingInfo';
import type { BiddingListingItem } from '@/services/bidding/biddingApis';
import { getBiddingListingService } from '@/services/bidding/biddingServices';
import { checked } from '@/services/checked';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { actionTypes } from '@/utils/actionTypes';

const BiddingListingType = actionTypes('@BiddingListing/', [
  'ON_FIRST_LOADING',
  'BIDDING_LISTING_REQUEST',
  'BIDDING_LISTING_SUCCESS',
  'BIDDING_LISTING_FAILURE',
  'BIDDING_LISTING_REFRESH',
]);

/** An update may hold any subset of the fields. The dates and the joined flag always come from the list. */
export function withLiveUpdate(row: BiddingListingItem, update: BiddingInfo = {}): BiddingListingItem {
  const { bidNumber, winnerId, winnerAvatar, isMet } = { ...row, ...update };
  return { ...row, bidNumber, winnerId, winnerAvatar, isMet, currentPrice: update.currentPrice || row.currentPrice };
}

/** The list of auctions. An answer never undoes a live update that arrived after its request had started. */
export function createBiddingListing() {
  let sinceRequest: Record<number, BiddingInfo> = {};

  const definition = createPagedList<BiddingListingItem>({
    types: {
      ON_FIRST_LOADING: BiddingListingType.ON_FIRST_LOADING,
      LIST_REQUEST: BiddingListingType.BIDDING_LISTING_REQUEST,
      LIST_SUCCESS: BiddingListingType.BIDDING_LISTING_SUCCESS,
      LIST_FAILURE: BiddingListingType.BIDDING_LISTING_FAILURE,
      LIST_REFRESH: BiddingListingType.BIDDING_LISTING_REFRESH,
    },
    limit: 20,
    keyOf: ({ id }) => id,
    async service(paging) {
      sinceRequest = {};
      const answer = await checked(getBiddingListingService)(paging);
      return { ...answer, dataArray: answer.dataArray?.map(row => withLiveUpdate(row, sinceRequest[row.id])) };
    },
  });

  const noteLiveUpdate = (id: number, update: BiddingInfo) => {
    sinceRequest[id] = { ...sinceRequest[id], ...update };
  };
  return { definition, noteLiveUpdate };
}
