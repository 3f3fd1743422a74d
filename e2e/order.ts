/*
 * Puts auctions into the backend's data for journeys that need a sale, without going through the
 * app. One function adds a running auction; the other builds on it, bids for the buyer and ends
 * the auction so that an order exists. Both return the stored objects themselves, so a journey
 * sees later changes on them.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { convertVNPhoneNumber } from '@/utils/functional/phoneNumbers';

import type { Backend } from '../backend/core/backend';
import { nextId } from '../backend/core/db';
import { neighbours } from '../backend/features/accounts/samples';
import { isRunning } from '../backend/features/bidding/auctions';
import { addBid } from '../backend/features/bidding/bids';
import { endNow } from '../backend/features/bidding/ending';
import type { Auction } from '../backend/features/bidding/records';
import { storeReceipt } from '../backend/features/offers/receipts';

const DAY_MS = 24 * 3600_000;

/** A running auction between two sample accounts. */
export function addAuction({ db }: Backend, buynowPrice = 2_000_000) {
  const [buyer, seller] = neighbours(db);
  const sample = db.auctions.find(each => isRunning(each))!;
  const sampleItem = db.items.find(({ id }) => id === sample.itemId)!;
  // The spread keeps the sample's remaining fields; a new id, owner and status make it a separate
  // item on sale.
  const item = { ...sampleItem, id: nextId(db.items), sellerId: seller!.id, statusId: PRODUCT_STATUS.DANG_BAN };
  const terms = {
    startPrice: 100_000,
    floorPrice: 100_000,
    buynowPrice,
    endAt: new Date(Date.now() + DAY_MS),
  };
  // The lists must be new: the spread copies only references, so a bid here would otherwise also
  // land in the sample's auction.
  const auction: Auction = { ...sample, ...terms, itemId: item.id, bids: [], joinedBy: [], watchedBy: [] };
  db.items.push(item);
  db.auctions.push(auction);
  return { auction, item, buyer: buyer!, seller: seller! };
}

/** The unpaid order of an auction that was won at 2,000,000. */
export function addWonAuction(backend: Backend) {
  const { db } = backend;
  const sale = addAuction(backend);
  const { auction, item, buyer } = sale;
  auction.joinedBy.push(buyer.id);
  storeReceipt(db, item.id, buyer.id, {
    buyerName: buyer.fullname,
    buyerAddress: '12 Lê Lợi, Quận 1',
    buyerPhone: convertVNPhoneNumber(buyer.phoneNumber!),
  });
  // The bid must precede endNow, since it is what makes the buyer the winner.
  addBid(db, auction, { personId: buyer.id, price: 2_000_000 });
  endNow(backend, auction);
  // Ending the auction has just appended the order, so it is the last one.
  return { ...sale, order: db.orders.at(-1)! };
}
