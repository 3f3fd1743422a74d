/*
 * Takes delivery details from buyers, lets sellers open an item to public offers, and lists those
 * offers. The handlers look up the item or auction, check the person's rights, and only then
 * change anything. Refusals are thrown, so a check that fails leaves the stored data as it was.
 * Both receipt endpoints end in `storeReceipt`, but the auction one also makes the person a
 * participant.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import type { PublicOffer } from '@/models/PublicOffer';
import { submitReceiptApi } from '@/services/bidding/biddingApis';
import { enableDropPriceApi, getPublicOffersApi, submitProductInvoiceApi } from '@/services/offers/offerApis';

import type { Routes } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { announce, biddingInfoOf, wonConversationOf } from '../bidding/auctions';
import { findAuction } from '../bidding/bidRoutes';
import { isBlockedBetween } from '../blocks/blocks';
import { conversationsAbout } from '../chat/conversations';
import { orderIn, payableOrderOf } from '../orders/orders';
import { pictureUrl } from '../pictures/links';
import type { Item } from '../products/records';

import { storeReceipt } from './receipts';

/**
 * The id may arrive as text, so "12" finds item 12. A missing id becomes NaN, which equals no id
 * and ends in the 404.
 */
function itemOf(db: Db, productId: unknown): Item {
  const item = db.items.find(({ id }) => id === Number(productId));
  if (!item) {
    throw new Refusal(404, 'Không tìm thấy mặt hàng');
  }
  return item;
}

/**
 * The person is checked before the item's status, so a seller gets the 403 even when the item is
 * already sold.
 */
function checkMayBuy(db: Db, item: Item, me: Person): void {
  if (me.id === item.sellerId || isBlockedBetween(db, me.id, item.sellerId)) {
    throw new Refusal(403, 'Bạn không thể mua mặt hàng này');
  }
  if (item.statusId !== PRODUCT_STATUS.DANG_BAN) {
    throw new Refusal(200, 'Mặt hàng này không còn được bán', 400);
  }
}

export const receiptRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, submitProductInvoiceApi, ({ body, me }) => {
    const item = itemOf(db, body.productId);
    checkMayBuy(db, item, me);
    storeReceipt(db, item.id, me.id, body);
    return ok();
  });

  route(app, submitReceiptApi, ({ body, me }) => {
    const { auction, item } = findAuction(db, body.productId);
    // An open order has taken the item off sale, so `checkMayBuy` would refuse the winner here.
    // The order's own state decides instead.
    const order = orderIn(db, wonConversationOf(db, auction, me));
    if (order) {
      // The winner may correct the address until the order is paid.
      payableOrderOf(db, order.id, me);
    } else {
      // The end itself is already too late: `endAt` equal to now is refused.
      if (auction.endAt <= new Date()) {
        throw new Refusal(200, 'Phiên đấu giá đã kết thúc', 400);
      }
      checkMayBuy(db, item, me);
    }
    storeReceipt(db, item.id, me.id, body);
    // A corrected receipt comes from somebody who has already joined, so it neither adds them
    // twice nor announces the auction again.
    if (!auction.joinedBy.includes(me.id)) {
      auction.joinedBy.push(me.id);
      announce(backend, auction);
    }
    return ok({ biddingInfo: biddingInfoOf(backend, auction, me) });
  });
};

export const publicOfferRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, enableDropPriceApi, ({ body, me }) => {
    const item = itemOf(db, body.productId);
    if (item.sellerId !== me.id) {
      throw new Refusal(403, 'Bạn không phải người bán mặt hàng này');
    }
    // An item that already takes public offers passes and keeps its type, so repeating the request
    // changes nothing.
    if (item.statusId !== PRODUCT_STATUS.DANG_BAN || item.sellingType === 'BIDDING') {
      throw new Refusal(200, 'Mặt hàng này không thể chuyển sang trả giá tự do', 400);
    }
    item.sellingType = 'PUBLIC_OFFER';
    return ok();
  });

  route(app, getPublicOffersApi, ({ query, me }) => {
    const item = itemOf(db, query.productId);
    // Offers on any other item are between the buyer and the seller.
    const offers = item.sellingType === 'PUBLIC_OFFER' ? db.offers.filter(({ itemId }) => itemId === item.id) : [];
    // A later entry for the same person overwrites the earlier one, even if its price is lower.
    // Offers of 100 by person 5, 120 by person 7 and then 90 by person 5 leave 90 and 120, and the
    // sort puts person 7 first.
    const latestPrices = new Map(offers.map(({ personId, price }) => [personId, price]));
    const rows = [...latestPrices]
      .sort(([, one], [, other]) => other - one)
      .map(([userId, offerPrice]): PublicOffer => {
        const buyer = db.people.find(({ id }) => id === userId);
        // Only the seller and the buyer of the row get the conversation's id. Without a signed-in
        // person both comparisons are false, and the list still shows the prices.
        const isMember = me?.id === item.sellerId || me?.id === userId;
        const conversation = conversationsAbout(db, item).find(({ buyerId }) => isMember && buyerId === userId);
        const avatar = pictureUrl(backend, buyer?.avatar);
        return { userId, fullname: buyer?.fullname, avatar, offerPrice, conversationId: conversation?.id };
      });
    return page(rows, query);
  });
};
