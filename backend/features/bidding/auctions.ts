import type { BiddingInfo } from '@/models/BiddingInfo';

import type { Backend } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { pictureUrl } from '../pictures/links';
import type { Item } from '../products/records';

import type { Auction } from './records';

export const auctionOf = ({ auctions }: Db, item: Item) => auctions.find(({ itemId }) => itemId === item.id);

export const currentPrice = ({ bids, startPrice }: Auction) => bids.at(-1)?.price ?? startPrice;

/** The state of an auction as `viewer` sees it. */
export function biddingInfoOf(backend: Backend, auction: Auction, viewer?: Person): BiddingInfo {
  const { itemId, auctionType, startAt, endAt, startPrice, stepPrice, floorPrice, buynowPrice, bids } = auction;
  const find = (personId?: number) => backend.db.people.find(({ id }) => id === personId);
  const leader = find(bids.at(-1)?.personId);
  return {
    productId: itemId,
    auctionType,
    isJoined: !!viewer && auction.joinedBy.includes(viewer.id),
    isWatched: !!viewer && auction.watchedBy.includes(viewer.id),
    startAt: startAt.toISOString(),
    endAt: endAt.toISOString(),
    startPrice,
    currentPrice: currentPrice(auction),
    stepPrice,
    floorPrice,
    buynowPrice,
    isMet: bids.length > 0 && currentPrice(auction) >= floorPrice,
    bidNumber: bids.length,
    winnerId: leader?.id,
    winnerFullname: leader?.fullname,
    winnerAvatar: leader && pictureUrl(backend, leader.avatar),
    memberAvatars: auction.joinedBy.slice(0, 5).map(id => pictureUrl(backend, find(id)?.avatar)),
    isGuaranteedByMorvani: true,
  };
}
