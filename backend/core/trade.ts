/*
 * Generates likes, auctions, offers, follows and ratings for the given people and items. Each
 * function draws random subsets of the people and leaves out whoever would be dealing with
 * themselves. The rows refer to people and items by id. All chance comes from `random`, so the
 * order of draws within a function is part of its result.
 */
import type { Auction, Follow, Item, Like, Offer, Person, Rating } from './db';
import type { Random } from './random';

const HOUR = 3600_000;

/** Prices that people name: 340.000, not 341.817. */
const round = (price: number) => {
  // Keeps about two leading digits, but never uses a step below 1.000. For 341.817 the step is
  // 10.000, which gives 340.000; for 12.345 it is 1.000, which gives 12.000.
  const step = 10 ** Math.max(3, Math.floor(Math.log10(price)) - 1);
  // A price below 500 would round to 0, so one step is the least.
  return Math.max(step, Math.round(price / step) * step);
};

/**
 * The probability is drawn once per item, so popularity differs from item to item.
 */
export const likes = (items: Item[], people: Person[], random: Random): Like[] =>
  items.flatMap(({ id, sellerId }) =>
    random
      .some(people, random.between(0, 0.22))
      .filter(person => person.id !== sellerId)
      .map(person => ({ personId: person.id, itemId: id })),
  );

export function auctions(now: Date, items: Item[], people: Person[], random: Random): Auction[] {
  // Runs on across auctions, which makes bid ids unique in the whole list.
  let lastBid = 0;
  return items
    .filter(({ sellingType }) => sellingType === 'BIDDING')
    .map(({ id, price, sellerId, createdAt }, index): Auction => {
      const guests = people.filter(person => person.id !== sellerId);
      const joinedBy = random.some(guests, 0.15).map(person => person.id);
      const startPrice = round(price * 0.45);
      const stepPrice = round(price * 0.04);
      // The later time wins, so no auction starts before its item was created.
      const startAt = new Date(Math.max(createdAt.getTime(), now.getTime() - random.between(2, 60) * HOUR));
      // Nobody has bid on the newest yet; the others go up step by step.
      const count = index % 5 === 4 || joinedBy.length < 2 ? 0 : random.whole(2, 12);
      // Joiners bid in turn. For an item at 1.000.000 the start price is 450.000 and the step
      // 40.000, so the bids are 490.000, 530.000 and so on. Dividing by `count + 1` keeps the last
      // bid before `now`: three bids fall at 1/4, 2/4 and 3/4 of the time since the start.
      const bids = Array.from({ length: count }, (_, turn) => ({
        id: ++lastBid,
        personId: joinedBy[turn % joinedBy.length]!,
        price: startPrice + stepPrice * (turn + 1),
        createdAt: new Date(startAt.getTime() + ((now.getTime() - startAt.getTime()) * (turn + 1)) / (count + 1)),
      }));
      // The position in the list decides the variant: every third auction from the first is EBAY,
      // every second has a buy-now price, and the first ends 42 minutes after `now`.
      return {
        itemId: id,
        auctionType: index % 3 ? 'STEP' : 'EBAY',
        startAt,
        endAt: new Date(now.getTime() + (index ? random.between(3, 120) : 0.7) * HOUR),
        startPrice,
        stepPrice,
        floorPrice: round(price * 0.7),
        buynowPrice: index % 2 ? round(price * 1.25) : undefined,
        joinedBy,
        watchedBy: random.some(guests, 0.2).map(person => person.id),
        bids,
      };
    });
}

export function offers(now: Date, items: Item[], people: Person[], random: Random): Offer[] {
  const all = items.flatMap(item => {
    const share = { PUBLIC_OFFER: 0.12, PRIVATE: item.negotiable ? 0.04 : 0, BIDDING: 0 }[item.sellingType];
    return random
      .some(people, share)
      .filter(({ id }) => id !== item.sellerId)
      .map(({ id }) => ({
        itemId: item.id,
        personId: id,
        price: round(item.price * random.between(0.65, 0.98)),
        createdAt: new Date(random.between(item.createdAt.getTime(), now.getTime())),
      }));
  });
  // Numbered after flattening, because an index inside `flatMap` would start again for each item.
  return all.map((offer, index) => ({ id: index + 1, ...offer }));
}

export const follows = (people: Person[], random: Random): Follow[] =>
  people.flatMap(({ id }) =>
    random
      .some(people, 0.12)
      .filter(followed => followed.id !== id)
      .map(followed => ({ followerId: id, followedId: followed.id })),
  );

/**
 * The `undefined` entry yields ratings without a message.
 */
const praise = [
  'Đồ đúng như hình, chị bán vui tính.',
  'Hẹn đúng giờ, giao dịch nhanh gọn.',
  'Đồ giữ kỹ, còn được tặng thêm túi đựng.',
  'Mô tả thật, có trầy chỗ nào là nói chỗ đó.',
  'Nhà gần nên qua lấy trong năm phút. Cảm ơn hàng xóm!',
  'Trả lời tin nhắn hơi chậm nhưng đồ rất ổn.',
  'Giá mềm, đồ sạch sẽ thơm tho.',
  undefined,
];

/** Sales of the past: the items are gone, what the neighbours said about each other stays. */
export function ratings(now: Date, people: Person[], random: Random): Rating[] {
  const all = people.flatMap(rated =>
    random
      .some(people, random.between(0.02, 0.35))
      .filter(({ id }) => id !== rated.id)
      .map(rater => ({
        raterId: rater.id,
        raterBought: random.chance(0.7),
        ratedId: rated.id,
        stars: random.pick([5, 5, 5, 5, 4, 4, 3]),
        message: random.pick(praise),
        createdAt: new Date(now.getTime() - random.between(1, 300) * 24 * HOUR),
      })),
  );
  return all.map((rating, index) => ({ id: index + 1, ...rating }));
}
