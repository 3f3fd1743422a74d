/*
 * Takes bids, keeps the watch lists, serves the bid history and settles auctions whose time is up.
 * A bid passes from lookup through the permission checks to placement, after which the auction
 * either ends at once or its new state is announced to its room. Bids are stored oldest first: the
 * last one names the leader, and the history is reversed to show the newest on top.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import {
  type BiddingHistoryItem,
  getBiddingHistoryListApi,
  getBiddingHistoryListFromApi,
} from '@/services/bidding/biddingApis';
import {
  biddingBidApi,
  biddingUnWatchApi,
  biddingWatchApi,
  submitShareFacebookApi,
} from '@/services/product/productApis';

import type { Backend, Routes } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { isBlockedBetween } from '../blocks/blocks';
import { pictureUrl } from '../pictures/links';
import type { Item } from '../products/records';

import { announce, auctionOf, biddingInfoOf, currentPrice, isRunning } from './auctions';
import { bidRefusal, limitOf, placeMaxBid, placeQuickBid } from './bids';
import { endNow, notifyAbout, settleEndedAuctions } from './ending';
import type { Auction, Bid } from './records';

/**
 * Settling can lag about this long behind the end time, but bids are already refused by then, as
 * that check compares the clock itself.
 */
const END_CHECK_MS = 500;

export function findAuction(db: Db, productId: unknown): { auction: Auction; item: Item } {
  const item = db.items.find(({ id }) => id === Number(productId));
  const auction = item && auctionOf(db, item);
  if (!auction) {
    throw new Refusal(404, 'Không tìm thấy phiên đấu giá');
  }
  return { auction, item };
}

function checkMayBid(db: Db, auction: Auction, item: Item, me: Person): void {
  if (me.id === item.sellerId || isBlockedBetween(db, me.id, item.sellerId) || !auction.joinedBy.includes(me.id)) {
    throw new Refusal(403, 'Bạn chưa tham gia phiên đấu giá này');
  }
  // Must precede the next check, which also fails before the start and would report the auction as
  // over.
  if (auction.startAt > new Date()) {
    throw bidRefusal('Phiên đấu giá chưa bắt đầu');
  }
  // An item that is no longer on sale ends the bidding even before the end time.
  if (!isRunning(auction) || item.statusId !== PRODUCT_STATUS.DANG_BAN) {
    throw bidRefusal('Phiên đấu giá đã kết thúc');
  }
}

function historyRow(backend: Backend, { id, personId, price, createdAt }: Bid): BiddingHistoryItem {
  const bidder = backend.db.people.find(person => person.id === personId);
  const avatar = pictureUrl(backend, bidder?.avatar);
  return { id, avatar, fullname: bidder?.fullname, offerPrice: price, createdAt: createdAt.toISOString() };
}

export const bidRoutes: Routes = (app, backend) => {
  const { db } = backend;

  // Settles auctions that are already over at startup, without waiting for the first tick.
  settleEndedAuctions(backend);
  const endCheck = setInterval(() => settleEndedAuctions(backend), END_CHECK_MS);
  // A running interval would keep the process alive and go on working on a closed backend.
  app.addHook('onClose', async () => clearInterval(endCheck));

  route(app, biddingBidApi, ({ body, me }) => {
    const { auction, item } = findAuction(db, body.productId);
    checkMayBid(db, auction, item, me);
    // Read before the bid is placed, because afterwards the last entry may be the new bidder's.
    const formerLeaderId = auction.bids.at(-1)?.personId;
    if (auction.auctionType === 'EBAY') {
      placeMaxBid(db, auction, me.id, body.bidPrice);
    } else {
      placeQuickBid(db, auction, me.id, body.currentPrice);
    }
    // Skips the first bid, which has no former leader, and a leader who raises their own bid.
    if (formerLeaderId && formerLeaderId !== auction.bids.at(-1)?.personId) {
      notifyAbout(backend, item, formerLeaderId, 'Có người trả giá cao hơn bạn', item.name);
    }
    // With a buy-now price of 500000, a current price of 500000 or more ends the auction. Without
    // such a price it runs until its end time.
    if (auction.buynowPrice && currentPrice(auction) >= auction.buynowPrice) {
      endNow(backend, auction);
    } else {
      announce(backend, auction);
    }
    return ok({ biddingInfo: biddingInfoOf(backend, auction, me) });
  });

  route(app, biddingWatchApi, ({ body, me }) => {
    const { auction } = findAuction(db, body.productId);
    // The set keeps one entry per person when somebody watches twice.
    auction.watchedBy = [...new Set([...auction.watchedBy, me.id])];
    return ok();
  });

  route(app, biddingUnWatchApi, ({ body, me }) => {
    const { auction } = findAuction(db, body.productId);
    auction.watchedBy = auction.watchedBy.filter(id => id !== me.id);
    return ok();
  });

  route(app, getBiddingHistoryListApi, ({ query, me }) => {
    const { bids } = findAuction(db, query.productId).auction;
    // Later pages leave out the bids made since the first, which would shift them.
    const atDate = new Date(Date.parse(query.atDate ?? '') || Date.now());
    // A missing or unreadable date falls back to the present. The answer returns the date used,
    // for the client to send with later pages.
    const rows = bids.filter(({ createdAt }) => createdAt <= atDate).map(bid => historyRow(backend, bid));
    const answer = page(rows.reverse(), query);
    // The leading 0 is the answer for someone who has not bid; the maximum of nothing would be
    // -Infinity.
    const maxBid = Math.max(0, ...bids.filter(({ personId }) => personId === me.id).map(limitOf));
    return { ...answer, data: { maxBid }, pageable: { ...answer.pageable!, atDate: atDate.toISOString() } };
  });

  route(app, getBiddingHistoryListFromApi, ({ query }) => {
    const { bids } = findAuction(db, query.productId).auction;
    // Strictly later, where the paged history includes the moment itself, so the two lists do not
    // overlap. Without a readable date the comparison is false for each bid and the list is empty.
    const rows = bids
      .filter(bid => +bid.createdAt > Date.parse(query.atDate ?? ''))
      .map(bid => historyRow(backend, bid));
    // The limit equals the number of rows, so all new bids are requested as one page.
    return page(rows.reverse(), { limit: rows.length });
  });

  route(app, submitShareFacebookApi, ({ body }) => {
    // Called for its 404 when the product has no auction; the result is not needed.
    findAuction(db, body.productId);
    return ok();
  });
};
