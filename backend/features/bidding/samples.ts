import type { Person } from '../../core/db';
import type { Random } from '../../core/random';
import type { Item } from '../products/records';
import { roundPrice } from '../products/samples/prices';

import type { Auction } from './records';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

/** Start and end in minutes from now, by the auction's position, so that every phase can be tried right away. */
const SCHEDULE: Record<number, [start: number, end: number]> = {
  // About to end, but not before two new users have signed in and joined.
  8: [-240, 20],
  3: [-300, 30],
  16: [-180, 40],
  0: [-600, 60],
  // About to begin.
  4: [15, 180],
  9: [8, 70],
  // Over: won, below the reserve, without bids, won.
  5: [-1500, -5],
  10: [-1800, -90],
  14: [-2900, -240],
  20: [-1440, -2],
};

export function auctions(now: Date, items: Item[], people: Person[], random: Random): Auction[] {
  let lastBidId = 0;
  return items
    .filter(({ sellingType }) => sellingType === 'BIDDING')
    .map(({ id, price, sellerId, createdAt }, index): Auction => {
      const buyers = people.filter(person => person.id !== sellerId);
      const joinedBy = random.some(buyers, 0.15).map(person => person.id);
      const startPrice = roundPrice(price * 0.45);
      const stepPrice = roundPrice(price * 0.04);
      const [start, end] = SCHEDULE[index]?.map(minutes => now.getTime() + minutes * MINUTE_MS) ?? [];
      const earlier = Math.max(createdAt.getTime(), now.getTime() - random.between(2, 60) * HOUR_MS);
      const startAt = new Date(start ?? earlier);
      const biddingMs = Math.min(now.getTime(), end ?? Infinity) - startAt.getTime();
      // Every fifth auction has no bids yet; in the others the price rises one step per bid.
      const count = index % 5 === 4 || joinedBy.length < 2 ? 0 : random.integer(2, 12);
      const bids = Array.from({ length: count }, (_, bidIndex) => ({
        id: ++lastBidId,
        personId: joinedBy[bidIndex % joinedBy.length]!,
        price: startPrice + stepPrice * (bidIndex + 1),
        createdAt: new Date(startAt.getTime() + (biddingMs * (bidIndex + 1)) / (count + 1)),
      }));
      const later = now.getTime() + (index ? random.between(3, 120) * HOUR_MS : 0);
      return {
        itemId: id,
        auctionType: index % 3 ? 'STEP' : 'EBAY',
        startAt,
        endAt: new Date(end ?? later),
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
