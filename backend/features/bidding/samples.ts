import type { Person } from '../../core/db';
import type { Random } from '../../core/random';
import type { Item } from '../products/records';
import { roundPrice } from '../products/samples/prices';

import type { Auction } from './records';

const HOUR_MS = 3600_000;

export function auctions(now: Date, items: Item[], people: Person[], random: Random): Auction[] {
  let lastBidId = 0;
  return items
    .filter(({ sellingType }) => sellingType === 'BIDDING')
    .map(({ id, price, sellerId, createdAt }, index): Auction => {
      const buyers = people.filter(person => person.id !== sellerId);
      const joinedBy = random.some(buyers, 0.15).map(person => person.id);
      const startPrice = roundPrice(price * 0.45);
      const stepPrice = roundPrice(price * 0.04);
      const startAt = new Date(Math.max(createdAt.getTime(), now.getTime() - random.between(2, 60) * HOUR_MS));
      // Every fifth auction has no bids yet; in the others the price rises one step per bid.
      const count = index % 5 === 4 || joinedBy.length < 2 ? 0 : random.integer(2, 12);
      const bids = Array.from({ length: count }, (_, bidIndex) => ({
        id: ++lastBidId,
        personId: joinedBy[bidIndex % joinedBy.length]!,
        price: startPrice + stepPrice * (bidIndex + 1),
        createdAt: new Date(startAt.getTime() + ((now.getTime() - startAt.getTime()) * (bidIndex + 1)) / (count + 1)),
      }));
      return {
        itemId: id,
        auctionType: index % 3 ? 'STEP' : 'EBAY',
        startAt,
        endAt: new Date(now.getTime() + (index ? random.between(3, 120) : 0.7) * HOUR_MS),
        startPrice,
        stepPrice,
        floorPrice: roundPrice(price * 0.7),
        buynowPrice: index % 2 ? roundPrice(price * 1.25) : undefined,
        joinedBy,
        watchedBy: random.some(buyers, 0.2).map(person => person.id),
        bids,
      };
    });
}
