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

/** The higher limit leads, at one step above the other, or at the reserve if it covers that. The earlier wins a tie. */
export function placeMaxBid(db: Db, auction: Auction, personId: number, maxPrice: unknown): void {
  const { stepPrice, floorPrice, buynowPrice, bids } = auction;
  const price = currentPrice(auction);
  if (typeof maxPrice !== 'number' || !Number.isSafeInteger(maxPrice) || maxPrice < price + stepPrice) {
    throw bidRefusal(`Giá đấu của bạn không được thấp hơn ${formatMoneyVND(price + stepPrice)}`);
  }
  if (buynowPrice && maxPrice > buynowPrice) {
    throw bidRefusal('Giá đấu của bạn cần nhỏ hơn giá mua ngay');
  }
  const lead = (leaderId: number, limit: number, needed: number) =>
    addBid(db, auction, {
      personId: leaderId,
      price: limit >= floorPrice ? Math.min(limit, Math.max(needed, floorPrice)) : Math.min(limit, needed),
      maxPrice: limit,
    });

  const leading = bids.at(-1);
  const leadingLimit = leading ? limitOf(leading) : price;
  if (leading?.personId === personId) {
    if (maxPrice <= leadingLimit) {
      throw bidRefusal(`Bạn đã trả tới ${formatMoneyVND(leadingLimit)}, hãy nhập giá cao hơn`);
    }
    if (price < floorPrice && maxPrice >= floorPrice) {
      lead(personId, maxPrice, floorPrice);
    } else {
      leading.maxPrice = maxPrice;
    }
  } else if (leading && maxPrice <= leadingLimit) {
    addBid(db, auction, { personId, price: maxPrice });
    lead(leading.personId, leadingLimit, maxPrice + stepPrice);
  } else {
    if (leading && leadingLimit > price) {
      addBid(db, auction, { personId: leading.personId, price: leadingLimit });
    }
    lead(personId, maxPrice, leadingLimit + stepPrice);
  }
}
