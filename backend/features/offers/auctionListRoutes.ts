/*
 * Serves the lists of auctions: the general listing of those on sale, and the cart of those a
 * person has joined. Both pair an auction with its item and build on the same row. The cart's
 * page, its changes since a date and its count all come from cartOf, which works them out anew at
 * each request.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import * as apis from '@/services/bidding/biddingApis';

import type { Backend, Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { list, ok, page } from '../../core/responses';
import { route } from '../../core/route';
import { biddingInfoOf, isRunning, wonConversationOf } from '../bidding/auctions';
import type { Auction } from '../bidding/records';
import { isBlockedBetween } from '../blocks/blocks';
import { orderIn } from '../orders/orders';
import { pictureUrl } from '../pictures/links';
import type { Item } from '../products/records';

import { receiptOf } from './receipts';

/**
 * An auction whose item can't be found is dropped, so the code after this can rely on having both.
 */
const auctionsWithItems = ({ db }: Backend) =>
  db.auctions.flatMap(auction => {
    const item = db.items.find(({ id }) => id === auction.itemId);
    return item ? { auction, item } : [];
  });

function rowOf(backend: Backend, auction: Auction, { id, name, pictures }: Item) {
  const { currentPrice, bidNumber, startAt, endAt, isMet, winnerId, winnerAvatar } = biddingInfoOf(backend, auction);
  const imageName = pictures[0]?.imageName;
  return { id, productName: name, imageName, currentPrice, bidNumber, startAt, endAt, isMet, winnerId, winnerAvatar };
}

/** The auctions that `me` has joined, the most recently changed first. */
function cartOf(backend: Backend, me: Person) {
  const { db } = backend;
  // Auctions that are over stay in the cart, as nothing here filters by status or end date.
  return auctionsWithItems(backend)
    .filter(({ auction }) => auction.joinedBy.includes(me.id))
    .map(({ auction, item }): apis.BiddingCartItem & { updatedAt: string } => {
      const { isWatched, winnerFullname } = biddingInfoOf(backend, auction, me);
      const conversation = wonConversationOf(db, auction, me);
      const purchase = orderIn(db, conversation)?.steps.PURCHASE;
      // The events that can move a row up: the receipt, the latest bid, the settlement and the
      // purchase step. Some of them may not have happened.
      const changes = [
        receiptOf(db, item.id, me.id)?.updatedAt,
        auction.bids.at(-1)?.createdAt,
        auction.settledAt,
        purchase?.updateAt,
      ];
      // A missing date counts as the item's createdAt, since undefined would make the maximum NaN
      // and toISOString throw. An item from Monday with a bid on Wednesday and nothing else gets
      // Wednesday. The ISO strings share one format, so comparing them as text below sorts them by
      // time.
      return {
        ...rowOf(backend, auction, item),
        thumbImage: pictureUrl(backend, item.pictures[0]?.imageName),
        updatedAt: new Date(Math.max(...changes.map(date => +(date ?? item.createdAt)))).toISOString(),
        isWatched,
        winnerFullname,
        conversationId: conversation?.id,
        order: purchase && { purchase: { result: purchase.result } },
      };
    })
    .sort((one, other) => other.updatedAt.localeCompare(one.updatedAt));
}

/** Sorts running auctions first, then those that haven't started, then the ended ones. */
function rank(auction: Auction): number {
  if (isRunning(auction)) {
    return 0;
  }
  // Reached only when the auction isn't running: an end still ahead gives 1, a past one 2.
  return auction.endAt > new Date() ? 1 : 2;
}

export const auctionListRoutes: Routes = (app, backend) => {
  route(app, apis.getBiddingListingApi, ({ query, me }) => {
    // Equal ranks subtract to 0, so `||` falls through to the end dates. A running auction that
    // ends in an hour stands above one that ends tomorrow, and both stand above one that is yet to
    // start.
    const rows = auctionsWithItems(backend)
      .filter(({ item }) => item.statusId === PRODUCT_STATUS.DANG_BAN)
      .filter(({ item }) => !isBlockedBetween(backend.db, me.id, item.sellerId))
      .sort((one, other) => rank(one.auction) - rank(other.auction) || +one.auction.endAt - +other.auction.endAt)
      .map(({ auction, item }): apis.BiddingListingItem => ({
        ...rowOf(backend, auction, item),
        isJoined: auction.joinedBy.includes(me.id),
        sellerId: item.sellerId,
      }));
    return page(rows, query);
  });

  route(app, apis.getMyBiddingListApi, ({ query, me }) => page(cartOf(backend, me), query));

  // The comparison is strict, so a client can send back the newest updatedAt it has and get only
  // what changed after it.
  route(app, apis.getBiddingCartFromApi, ({ query, me }) =>
    list(cartOf(backend, me).filter(({ updatedAt }) => Date.parse(updatedAt) > Date.parse(query.atDate ?? ''))),
  );

  route(app, apis.getBiddingCartNumberApi, ({ me }) => ok({ biddingCartNumber: cartOf(backend, me).length }));
};
