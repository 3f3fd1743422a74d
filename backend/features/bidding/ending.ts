/*
 * Closes auctions and turns the last bid into an order. Both ways of ending, by time and by hand,
 * lead to settle, which stamps the auction, opens the conversation and the order, notifies the
 * people and announces the result to the room. The stamp in settledAt keeps the periodic path from
 * taking an auction twice. Buying now is an ordinary bid at the buy-now price followed by an
 * immediate end.
 */
import type { PaymentMethodType } from '@/models/OrderStep';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { formatMoneyVND } from '@/utils/formatting';

import type { Backend } from '../../core/backend';
import { openConversation } from '../chat/conversations';
import { notify } from '../notifications/notify';
import { markPaid, openOrder, postOrderCard } from '../orders/orders';
import type { Item } from '../products/records';

import { announce, currentPrice, isReserveMet } from './auctions';
import { addBid } from './bids';
import type { Auction } from './records';

/** A notification that opens the auction. */
export function notifyAbout(backend: Backend, item: Item, personId: number, title: string, text: string): void {
  const image = item.pictures[0]?.imageName;
  const data = { productId: item.id, productName: item.name, thumbImage: image };
  notify(backend, personId, { kind: 'BIDDING_PRODUCT_DETAIL', title, text, image, data });
}

/** Gives the winner, if there is one, an order, and tells the room. */
function settle(backend: Backend, auction: Auction, paidWith?: PaymentMethodType): void {
  const { db } = backend;
  const item = db.items.find(({ id }) => id === auction.itemId);
  // Set even without a winner, or an auction that missed its reserve would be picked up again on
  // every run.
  auction.settledAt = new Date();
  if (item?.statusId === PRODUCT_STATUS.DANG_BAN && isReserveMet(auction)) {
    // Counts on isReserveMet being true only when there is a bid.
    const winnerId = auction.bids.at(-1)!.personId;
    const conversation = openConversation(db, item, winnerId);
    auction.conversationId = conversation.id;
    const order = openOrder(db, conversation, currentPrice(auction));
    const result = `${item.name} với giá ${formatMoneyVND(currentPrice(auction))}`;
    // Someone who has already paid gets neither the order card nor the request to pay within 24
    // hours.
    if (paidWith) {
      markPaid(backend, order, paidWith);
    } else {
      postOrderCard(backend, order, item.sellerId, 'NONE');
      notifyAbout(backend, item, winnerId, 'Bạn đã thắng đấu giá', `${result}. Hãy thanh toán trong 24 giờ.`);
    }
    notifyAbout(backend, item, item.sellerId, 'Đấu giá thành công', result);
  }
  announce(backend, auction);
}

export function settleEndedAuctions(backend: Backend): void {
  const now = new Date();
  backend.db.auctions
    .filter(({ endAt, settledAt }) => endAt <= now && !settledAt)
    .forEach(auction => settle(backend, auction));
}

/**
 * Does not look at settledAt itself, so the caller must pass an auction that is not settled yet.
 */
export function endNow(backend: Backend, auction: Auction, paidWith?: PaymentMethodType): void {
  auction.endAt = new Date();
  settle(backend, auction, paidWith);
}

/** Ends a running auction with the buyer, who has paid the buy-now price, as its winner. */
export function buyNow(backend: Backend, auction: Auction, personId: number, paidWith: PaymentMethodType): void {
  // The bid has to come before the end, because settle takes the last bid as winner and price. The
  // auction must have a buy-now price.
  addBid(backend.db, auction, { personId, price: auction.buynowPrice! });
  endNow(backend, auction, paidWith);
}
