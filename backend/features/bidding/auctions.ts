import type { BiddingInfo } from '@/models/BiddingInfo';

import type { Backend } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { commentNumberOf } from '../community/threads';
import { awaitsPayment, orderIn } from '../orders/orders';
import type { Order } from '../orders/records';
import { pictureUrl } from '../pictures/links';
import type { Item } from '../products/records';

import type { Auction } from './records';

export const auctionOf = ({ auctions }: Db, item: Item) => auctions.find(({ itemId }) => itemId === item.id);

export const currentPrice = ({ bids, startPrice }: Auction) => bids.at(-1)?.price ?? startPrice;

export const isReserveMet = (auction: Auction) =>
  auction.bids.length > 0 && currentPrice(auction) >= auction.floorPrice;

export const isRunning = ({ startAt, endAt }: Auction, now = new Date()) => startAt <= now && now < endAt;

/** The conversation and order of a won auction; only its winner sees them. */
export const wonConversationOf = ({ conversations }: Db, { conversationId }: Auction, viewer?: Person) =>
  conversations.find(({ id, buyerId }) => id === conversationId && buyerId === viewer?.id);

/** Undefined for a cancelled order, or the app would still ask for the money. */
function isPaid(order: Order): boolean | undefined {
  if (order.paidWith) {
    return true;
  }
  return awaitsPayment(order) ? false : undefined;
}

/** The state of an auction as `viewer` sees it. Without a viewer it has no personal fields. */
export function biddingInfoOf(backend: Backend, auction: Auction, viewer?: Person): BiddingInfo {
  const { itemId, auctionType, startAt, endAt, startPrice, stepPrice, floorPrice, buynowPrice, bids } = auction;
  const find = (personId?: number) => backend.db.people.find(({ id }) => id === personId);
  const leader = find(bids.at(-1)?.personId);
  const order = orderIn(backend.db, wonConversationOf(backend.db, auction, viewer));
  const thread = backend.db.threads.find(each => each.itemId === itemId);
  return {
    productId: itemId,
    auctionType,
    isJoined: viewer && auction.joinedBy.includes(viewer.id),
    isWatched: viewer && auction.watchedBy.includes(viewer.id),
    startAt: startAt.toISOString(),
    endAt: endAt.toISOString(),
    startPrice,
    currentPrice: currentPrice(auction),
    stepPrice,
    floorPrice,
    buynowPrice,
    isMet: isReserveMet(auction),
    bidNumber: bids.length,
    winnerId: leader?.id,
    winnerFullname: leader?.fullname,
    winnerAvatar: leader && pictureUrl(backend, leader.avatar),
    memberAvatars: auction.joinedBy.slice(0, 5).map(id => pictureUrl(backend, find(id)?.avatar)),
    forumId: thread?.id,
    commentNumber: thread && commentNumberOf(backend.db, thread),
    orderId: order?.id,
    paid: order && isPaid(order),
    isGuaranteedByMorvani: true,
  };
}

/** Sends the auction's state to everybody in its room, each as they see it. */
export function announce(backend: Backend, auction: Auction): void {
  backend.live.toEachInRoom(`auction:${auction.itemId}`, 'ON_BID', person => biddingInfoOf(backend, auction, person));
}
