/*
 * Settles whether a person can buy an auctioned item at once, and at what price. It changes
 * nothing, so passing these checks reserves nothing either.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Db, Person } from '../../core/db';
import { Refusal } from '../../core/responses';
import { isRunning } from '../bidding/auctions';
import { findAuction } from '../bidding/bidRoutes';
import { isBlockedBetween } from '../blocks/blocks';

/** Refuses unless `me` can buy the item now. There is no order until the money has arrived: see `buyNow`. */
export function buyNowTermsOf(db: Db, productId: unknown, me: Person) {
  const { auction, item } = findAuction(db, productId);
  if (me.id === item.sellerId || isBlockedBetween(db, me.id, item.sellerId)) {
    throw new Refusal(403, 'Bạn không thể mua mặt hàng này');
  }
  // This comes before the sale check because an order takes the item off sale, and its buyer
  // should learn that they have paid.
  if (db.orders.some(({ itemId, buyerId, paidWith }) => itemId === item.id && buyerId === me.id && paidWith)) {
    throw new Refusal(409, 'Bạn đã thanh toán mặt hàng này');
  }
  // A price of 0 counts as having none.
  if (!auction.buynowPrice || !isRunning(auction) || item.statusId !== PRODUCT_STATUS.DANG_BAN) {
    throw new Refusal(409, 'Mặt hàng này không còn mua ngay được');
  }
  return { auction, item, price: auction.buynowPrice };
}
