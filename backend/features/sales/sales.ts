/*
 * Keeps the records of sales and tells the people concerned. closeSale changes the item's status
 * and, when a buyer is chosen, locks that chat and hands over to recordSale, which stores the sale
 * and notifies the buyer. The conversation id identifies a sale throughout: saleOf finds the sale
 * by it, and hasRated matches ratings to it.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Backend } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { Refusal } from '../../core/responses';
import { setLockStatus } from '../chat/cards/requests';
import { conversationsAbout, roomOf } from '../chat/conversations';
import { nameOf } from '../chat/inbox';
import type { Conversation } from '../chat/records';
import { notify } from '../notifications/notify';
import type { Item } from '../products/records';

import type { Sale } from './records';

export const personOf = (db: Db, personId: number) => db.people.find(({ id }) => id === personId);

/** Refuses everybody but the sale's two sides. */
export function saleOf(db: Db, conversationId: unknown, { id }: Person): Sale {
  // The id may arrive as text from a query, so "12" has to find the sale of conversation 12.
  const sale = db.sales.find(each => each.conversationId === Number(conversationId));
  // An unknown sale and somebody else's get the same answer, so an outsider can't tell whether the
  // sale exists.
  if (!sale || (sale.sellerId !== id && sale.buyerId !== id)) {
    throw new Refusal(404, 'Không tìm thấy giao dịch');
  }
  return sale;
}

/**
 * Looks at one side's rating; the other side may have rated the same conversation already.
 */
export const hasRated = ({ ratings }: Db, { conversationId }: Sale, personId: number) =>
  ratings.some(rating => rating.conversationId === conversationId && rating.raterId === personId);

/** Lets both sides rate each other, and asks the buyer to, who after an order needn't confirm first that he is one. */
export function recordSale(
  backend: Backend,
  item: Item,
  buyersConversation: Conversation,
  { isOrdered }: { isOrdered: boolean },
): void {
  const { db, live } = backend;
  const { id: conversationId, sellerId, buyerId } = buyersConversation;
  // Stored before the buyer is told, so that a request made in response already finds the sale.
  db.sales.push({ conversationId, itemId: item.id, sellerId, buyerId });
  live.toPerson(buyerId, 'SOLD_TO_YOU', { conversationId });
  const seller = personOf(db, sellerId);
  const sellerName = nameOf(db, sellerId);
  // After an order the purchase is certain and the buyer is asked to rate at once; otherwise the
  // text tells him what the seller claims.
  const words = isOrdered
    ? { title: 'Đánh giá người bán', text: `Bạn đã mua "${item.name}". Hãy đánh giá ${sellerName} nhé!` }
    : { title: 'Xác nhận mua hàng', text: `${sellerName} xác nhận đã bán "${item.name}" cho bạn.` };
  notify(backend, buyerId, {
    kind: 'PRODUCT_SOLD_TO_YOU',
    ...words,
    image: item.pictures[0]?.imageName,
    cornerImage: seller?.avatar,
    data: {
      conversationId,
      productId: item.id,
      userId: sellerId,
      fullname: seller?.fullname,
      avatar: seller?.avatar,
    },
  });
}

/** Marks the item sold and tells its open chats. With the buyer's conversation, both sides may then rate each other. */
export function closeSale(backend: Backend, item: Item, chosen?: Conversation): void {
  const { db, live } = backend;
  // Comes before the events below, so whoever reacts to them by loading the item sees it as sold.
  item.statusId = PRODUCT_STATUS.DA_BAN;
  // Without a chosen buyer no sale is stored, and so nobody can rate it.
  if (chosen) {
    setLockStatus(backend, chosen, 'LOCK');
    recordSale(backend, item, chosen, { isOrdered: false });
  }
  for (const conversation of conversationsAbout(db, item)) {
    live.toRoom(roomOf(conversation), 'MARK_AS_SOLD', { conversationId: conversation.id });
  }
}
