import { formatMoneyVND } from '@/utils/formatting';

import { type Db, nextId } from '../../core/db';
import { Refusal } from '../../core/responses';

import { currentPrice } from './auctions';
import type { Auction, Bid } from './records';

/** Bids are refused inside an HTTP success. */
export const bidRefusal = (text: string) => new Refusal(200, text, 400);

export const limitOf = ({ price, maxPrice }: Bid) => maxPrice ?? price;

export function addBid(db: Db, auction: Auction, bid: Pick<Bid, 'personId' | 'price' | 'maxPrice'>): void {
  auction.bids.push({ ...bid, id: nextId(db.auctions.flatMap(({ bids }) => bids)), createdAt: new Date() });
}

/** Raises the price by one step, but only from the price that the bidder saw. */
export function placeQuickBid(db: Db, auction: Auction, personId: number, seenPrice: unknown): void {
  if (seenPrice !== currentPrice(auction)) {
    throw bidRefusal('Giá đã thay đổi, vui lòng xem lại giá mới');
  }
  if (auction.bids.at(-1)?.personId === personId && seenPrice >= auction.floorPrice) {
    throw bidRefusal('Bạn đang là người trả giá cao nhất');
  }
  addBid(db, auction, { personId, price: seenPrice + auction.stepPrice });
}

/** Bids just enough to stay ahead, or up to the reserve price as soon as the limit covers it. */
function bidAsLeader(db: Db, auction: Auction, personId: number, limit: number, neededPrice: number): void {
  const { floorPrice } = auction;
  const target = limit >= floorPrice ? Math.max(neededPrice, floorPrice) : neededPrice;
  addBid(db, auction, { personId, price: Math.min(limit, target), maxPrice: limit });
}

function raiseOwnLimit(db: Db, auction: Auction, leadingBid: Bid, maxPrice: number): void {
  const limit = limitOf(leadingBid);
  if (maxPrice <= limit) {
    throw bidRefusal(`Bạn đã trả tới ${formatMoneyVND(limit)}, hãy nhập giá cao hơn`);
  }
  if (leadingBid.price < auction.floorPrice && maxPrice >= auction.floorPrice) {
    bidAsLeader(db, auction, leadingBid.personId, maxPrice, auction.floorPrice);
  } else {
    leadingBid.maxPrice = maxPrice;
  }
}

/** The higher limit leads, at one step above the other. The earlier wins a tie. */
export function placeMaxBid(db: Db, auction: Auction, personId: number, maxPrice: unknown): void {
  const { stepPrice, buynowPrice, bids } = auction;
  const minPrice = currentPrice(auction) + stepPrice;
  if (typeof maxPrice !== 'number' || !Number.isSafeInteger(maxPrice) || maxPrice < minPrice) {
    throw bidRefusal(`Giá đấu của bạn không được thấp hơn ${formatMoneyVND(minPrice)}`);
  }
  if (buynowPrice && maxPrice > buynowPrice) {
    throw bidRefusal('Giá đấu của bạn cần nhỏ hơn giá mua ngay');
  }

  const leadingBid = bids.at(-1);
  if (!leadingBid) {
    return bidAsLeader(db, auction, personId, maxPrice, minPrice);
  }
  if (leadingBid.personId === personId) {
    return raiseOwnLimit(db, auction, leadingBid, maxPrice);
  }

  const leaderId = leadingBid.personId;
  const leaderLimit = limitOf(leadingBid);
  if (maxPrice <= leaderLimit) {
    addBid(db, auction, { personId, price: maxPrice });
    return bidAsLeader(db, auction, leaderId, leaderLimit, maxPrice + stepPrice);
  }
  // The former leader first bids up to the limit, as the history shows.
  if (leaderLimit > leadingBid.price) {
    addBid(db, auction, { personId: leaderId, price: leaderLimit });
  }
  bidAsLeader(db, auction, personId, maxPrice, leaderLimit + stepPrice);
}
