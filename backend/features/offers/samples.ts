/*
 * Makes sample offers and delivery receipts. Offers depend on the draws from `random`, so adding
 * or moving a draw changes the data that follows. Receipts use no randomness: they are worked out
 * from records that `db` must already hold.
 */
import type { Db, Person } from '../../core/db';
import type { Random } from '../../core/random';
import type { Item } from '../products/records';
import { roundPrice } from '../products/samples/prices';

import type { Offer, Receipt } from './records';

export function offers(now: Date, items: Item[], people: Person[], random: Random): Offer[] {
  const all = items.flatMap(item => {
    // Auctions and private items that aren't negotiable get a probability of 0.
    const probability = { PUBLIC_OFFER: 0.12, PRIVATE: item.negotiable ? 0.04 : 0, BIDDING: 0 }[item.sellingType];
    return random
      .some(people, probability)
      .filter(({ id }) => id !== item.sellerId)
      .map(({ id }) => ({
        itemId: item.id,
        personId: id,
        price: roundPrice(item.price * random.between(0.65, 0.98)),
        createdAt: new Date(random.between(item.createdAt.getTime(), now.getTime())),
      }));
  });
  // Numbering waits until the lists are joined, so ids run from 1 without repeats across items.
  return all.map((offer, index) => ({ id: index + 1, ...offer }));
}

const STREETS = ['Nguyễn Trãi', 'Lê Văn Sỹ', 'Điện Biên Phủ', 'Phan Xích Long', 'Trần Hưng Đạo'];

export function sampleReceipt(db: Db, itemId: number, personId: number, updatedAt: Date): Receipt {
  const { fullname = '', phoneNumber = '', homeDistrictId } = db.people.find(({ id }) => id === personId)!;
  const district = db.districts.find(({ id }) => id === homeDistrictId)?.shortName;
  // Person 3 gets house number 3 * 7 + 5 = 26 and street index 3 % 5 = 3, "Phan Xích Long".
  const buyerAddress = `${personId * 7 + 5} ${STREETS[personId % STREETS.length]}, ${district}`;
  return { itemId, personId, buyerName: fullname, buyerAddress, buyerPhone: phoneNumber, updatedAt };
}

export const bidderReceipts = (db: Db): Receipt[] =>
  db.auctions.flatMap(({ itemId, joinedBy }) => {
    // Every auction must have its item in `db.items`, or this destructuring throws.
    const { createdAt } = db.items.find(({ id }) => id === itemId)!;
    return joinedBy.map(personId => sampleReceipt(db, itemId, personId, createdAt));
  });
