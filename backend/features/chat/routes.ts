/*
 * Serves what a chat screen needs: the message history, the header with the other person and the
 * item, and the first question about an item. The first two start from a conversation id and pass
 * through `conversationOf`, so outsiders are refused before anything is read or marked. The
 * question starts from an item instead, and finds or opens the caller's own conversation about it.
 */
import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { getChatHistoryApi, getChatInitializeDataApi } from '@/services/chat/chatApis';
import { buyAProductApi } from '@/services/product/productApis';

import type { Backend, Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { hasBlocked, isBlockedBetween } from '../blocks/blocks';
import { orderIn, orderSummary } from '../orders/orders';
import { pictureUrl } from '../pictures/links';
import { priceOf } from '../products/itemRecord';
import { ratingOf } from '../ratings/reputation';

import { conversationOf, isLocked, messagesOf, openConversation, otherSideOf } from './conversations';
import { markRead } from './inbox';
import { postMessage, toChatMessage } from './messages';
import type { Conversation } from './records';

export const chatRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, getChatHistoryApi, ({ query, me }) => {
    const conversation = conversationOf(db, query.conversationId, me);
    // Marks the whole conversation read, even if the query asks for just one page of it.
    markRead(db, conversation, me.id);
    const messages = messagesOf(db, conversation, me.id).map(message => toChatMessage(backend, message));
    // Page one must hold the newest messages. The reversed array is a fresh one, so the stored
    // order doesn't change.
    return page(messages.reverse(), query);
  });

  route(app, getChatInitializeDataApi, ({ query, me }) =>
    ok(headerOf(backend, conversationOf(db, query.conversationId, me), me)),
  );

  // The checks come before `openConversation`, so a refused question leaves no empty conversation
  // behind.
  route(app, buyAProductApi, ({ body: { productId, firstMessage }, me }) => {
    const item = db.items.find(({ id }) => id === Number(productId));
    if (!item) {
      throw new Refusal(404, 'Không tìm thấy mặt hàng');
    }
    // Text made only of spaces is refused, but accepted text is stored as typed, without trimming.
    if (typeof firstMessage !== 'string' || !firstMessage.trim()) {
      throw new Refusal(400, 'Tin nhắn không hợp lệ');
    }
    if (me.id === item.sellerId || isBlockedBetween(db, me.id, item.sellerId)) {
      throw new Refusal(403, 'Bạn không thể gửi tin nhắn cho người này');
    }
    // Must be worked out before the conversation is opened, since afterwards it would be true for
    // everybody. A buyer who already has one can go on writing when the item is no longer on sale;
    // a new buyer can't.
    const isKnown = db.conversations.some(({ itemId, buyerId }) => itemId === item.id && buyerId === me.id);
    if (!isKnown && item.statusId !== PRODUCT_STATUS.DANG_BAN) {
      throw new Refusal(400, 'Mặt hàng này không còn được bán');
    }
    const conversation = openConversation(db, item, me.id);
    // A locked conversation takes no message, but it opens, so that the buyer can ask to unlock it.
    if (!isLocked(conversation)) {
      // `postMessage` checks no permission itself. `checkWritable` isn't used here because it
      // would throw on a lock instead of returning the conversation.
      postMessage(backend, conversation, { messageType: 'TEXT', senderId: me.id, text: firstMessage });
    }
    return ok({ chatConversationId: conversation.id });
  });
};

function headerOf(backend: Backend, conversation: Conversation, viewer: Person): ChatHeaderInfo {
  const { db } = backend;
  const { status, mutedBy, phoneSharedBy } = conversation;
  const order = orderIn(db, conversation);
  const other = db.people.find(({ id }) => id === otherSideOf(conversation, viewer.id));
  const item = db.items.find(({ id }) => id === conversation.itemId);
  // The two `isBlocked` fields point in opposite directions: this one says that the other person
  // blocked the viewer, the one in `opponentInfo` that the viewer blocked them.
  const isBlocked = !!other && hasBlocked(db, other.id, viewer.id);
  // The phone number goes out only if the other person hasn't blocked the viewer and either
  // publishes it or gave it in this conversation. If no such person is found, `opponentInfo` stays
  // undefined.
  return {
    conversationStatus: status,
    isBlocked,
    canNotification: !mutedBy.includes(viewer.id),
    opponentInfo: other && {
      id: other.id,
      fullname: other.fullname,
      avatar: pictureUrl(backend, other.avatar),
      ...ratingOf(db, other.id),
      phoneNumber:
        !isBlocked && (other.publishPhoneNumber || phoneSharedBy.includes(other.id)) ? other.phoneNumber : undefined,
      isBlocked: hasBlocked(db, viewer.id, other.id),
    },
    productInfo: item && {
      id: item.id,
      productName: item.name,
      imageName: item.pictures[0]?.imageName,
      price: priceOf(db, item),
      sellingType: item.sellingType,
      statusId: item.statusId,
      sellerId: item.sellerId,
      negotiable: item.negotiable,
    },
    orderInfo: order && orderSummary(order, viewer),
  };
}
