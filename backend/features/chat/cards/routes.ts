/*
 * Handles the API calls by which members make and answer price offers, bids, phone number requests
 * and unlock requests. A handler checks its input and the state of the conversation, throws a
 * Refusal if something doesn't fit, and then leaves the request and its cards to postRequest or
 * postOutcome. Offers, bids and phone requests are answered by the id of a card, through
 * requestToAnswer, while unlock requests are found by their conversation. The lock moves from
 * REOPEN to LOCK to ASKING_TO_UNLOCK, and from there back to either of the first two. A timer also
 * rejects offers left unanswered for a day.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import * as apis from '@/services/chat/chatApis';
import { makeAnOfferApi } from '@/services/product/productApis';

import type { Routes } from '../../../core/backend';
import { type Db, nextId, type Person } from '../../../core/db';
import { ok, Refusal } from '../../../core/responses';
import { route } from '../../../core/route';
import { isBlockedBetween } from '../../blocks/blocks';
import { suggestPublicOffers } from '../../offers/invitation';
import { receiptOf } from '../../offers/receipts';
import { openOrder, postOrderCard } from '../../orders/orders';
import type { Item } from '../../products/records';
import { checkWritable, conversationOf, isBlocked, openConversation, otherSideOf } from '../conversations';
import type { Conversation } from '../records';

import type { ChatRequest, RequestKind } from './records';
import { findOpenRequest, postOutcome, postRequest, rejectExpiredOffers, setLockStatus } from './requests';

/**
 * An offer can stay open up to about a minute past its 24 hours, which is why accepting one runs
 * the same check first.
 */
const EXPIRY_CHECK_MS = 60_000;
const MAX_AMOUNT = 999_999_999_999;
const MAX_REASON_LENGTH = 255;

/** The unanswered request behind one of `me`'s cards, if it is `me` who must answer. */
function requestToAnswer(db: Db, kind: RequestKind, messageId: unknown, me: Person): [Conversation, ChatRequest] {
  // Phone cards send their message id as a string and the other kinds as a number. The type is
  // checked before Number() is applied below, because that would turn null or an empty string into
  // 0.
  if (typeof messageId !== (kind === 'PHONE_SHARING' ? 'string' : 'number')) {
    throw new Refusal(400, 'Yêu cầu không hợp lệ');
  }
  // Each member has a copy with its own message id, so the search goes by the copy that belongs to
  // `me`. The id of the other member's copy finds nothing.
  const request = db.chatRequests.find(each => each.kind === kind && each.copyIds[me.id] === Number(messageId));
  // The asker has a copy as well, so the search can find a request that `me` made. It is refused
  // like an unknown one.
  if (!request || request.askerId === me.id) {
    throw new Refusal(404, 'Không tìm thấy yêu cầu này');
  }
  // This also stops answers to replaced and expired offers, since both were given the outcome
  // 'rejected'.
  if (request.outcome) {
    throw new Refusal(409, 'Yêu cầu này đã được trả lời');
  }
  const conversation = conversationOf(db, request.conversationId, me);
  checkWritable(db, conversation);
  return [conversation, request];
}

function itemOnSale(db: Db, itemId: unknown): Item {
  const item = db.items.find(({ id }) => id === Number(itemId));
  // A missing item has an undefined status and so fails the same test, which is why the return
  // below is sure to have an item.
  if (item?.statusId !== PRODUCT_STATUS.DANG_BAN) {
    throw new Refusal(400, 'Mặt hàng này không còn được bán');
  }
  return item;
}

const offerRoutes: Routes = (app, backend) => {
  const { db } = backend;
  const expiryCheck = setInterval(() => rejectExpiredOffers(backend), EXPIRY_CHECK_MS);
  // Without this the interval would go on running after the app has closed.
  app.addHook('onClose', async () => clearInterval(expiryCheck));

  route(app, makeAnOfferApi, ({ body: { productId, amount }, me }) => {
    const item = itemOnSale(db, productId);
    // Number.isInteger also turns away NaN, Infinity and fractions. 1 and 999999999999 pass, while
    // 0, 1.5 and the string "5000" are refused.
    if (typeof amount !== 'number' || !Number.isInteger(amount) || amount <= 0 || amount > MAX_AMOUNT) {
      throw new Refusal(400, 'Mức giá không hợp lệ');
    }
    // A PRIVATE item takes offers only if it is negotiable; a PUBLIC_OFFER item takes them
    // regardless of that flag.
    const takesOffers = item.sellingType === 'PUBLIC_OFFER' || (item.sellingType === 'PRIVATE' && item.negotiable);
    const mayOffer = me.id !== item.sellerId && !isBlockedBetween(db, me.id, item.sellerId);
    if (!takesOffers || !mayOffer) {
      throw new Refusal(403, 'Bạn không thể trả giá mặt hàng này');
    }
    // The invoice on the offer card takes the buyer's name, phone and address from this receipt,
    // so it has to exist before the offer is posted.
    if (!receiptOf(db, item.id, me.id)) {
      throw new Refusal(400, 'Bạn chưa gửi thông tin nhận hàng');
    }
    const conversation = openConversation(db, item, me.id);
    checkWritable(db, conversation);
    // The offer is kept here as well as in the chat request. postRequest may update or replace an
    // unanswered request, but the earlier rows in this list stay.
    db.offers.push({ id: nextId(db.offers), itemId: item.id, personId: me.id, price: amount, createdAt: new Date() });
    postRequest(backend, conversation, { kind: 'OFFER', askerId: me.id, amount });
    return ok({ chatConversationId: conversation.id });
  });

  route(app, apis.acceptOfferApi, ({ body, me }) => {
    // Must run before the lookup. An offer that passed its 24 hours since the last timer run is
    // rejected now, and requestToAnswer then refuses it with 409 instead of letting it be
    // accepted.
    rejectExpiredOffers(backend);
    const [conversation, request] = requestToAnswer(db, 'OFFER', body.chatMessageId, me);
    itemOnSale(db, conversation.itemId);
    // The order is opened before the outcome is posted, so if this throws, the offer is still
    // unanswered. The amount is present because the route above always sets it for an OFFER.
    const order = openOrder(db, conversation, request.amount!);
    postOutcome(backend, conversation, request, 'accepted');
    // The accepted offer's cards have just gone out with a 'CHAT' notice, so the order card is
    // posted with 'NONE'.
    postOrderCard(backend, order, me.id, 'NONE');
    return ok();
  });

  route(app, apis.rejectOfferApi, ({ body, me }) => {
    const [conversation, request] = requestToAnswer(db, 'OFFER', body.chatMessageId, me);
    postOutcome(backend, conversation, request, 'rejected');
    const item = db.items.find(({ id }) => id === conversation.itemId);
    // Only a private item that is still on sale leads to the suggestion. The rejection itself
    // needs neither.
    if (item?.sellingType === 'PRIVATE' && item.statusId === PRODUCT_STATUS.DANG_BAN) {
      suggestPublicOffers(backend, item);
    }
    return ok();
  });

  route(app, apis.acceptOfferBidApi, ({ body, me }) => {
    const [conversation, request] = requestToAnswer(db, 'BID_OFFER', body.chatMessageId, me);
    itemOnSale(db, conversation.itemId);
    // Unlike an accepted offer, an accepted bid opens no order here; only its outcome is recorded
    // and posted.
    postOutcome(backend, conversation, request, 'accepted');
    return ok();
  });

  route(app, apis.rejectOfferBidApi, ({ body, me }) => {
    postOutcome(backend, ...requestToAnswer(db, 'BID_OFFER', body.chatMessageId, me), 'rejected');
    return ok();
  });
};

const phoneSharingRoutes: Routes = (app, backend) => {
  const { db } = backend;

  /** Also answers the other side's request for the number, if there is one. */
  function shareNumber(conversation: Conversation, me: Person) {
    checkWritable(db, conversation);
    if (!me.phoneNumber) {
      throw new Refusal(400, 'Bạn chưa xác thực số điện thoại');
    }
    // The Set keeps a member from being listed twice: sharing again turns [7] into [7], not [7,
    // 7].
    conversation.phoneSharedBy = [...new Set([...conversation.phoneSharedBy, me.id])];
    const askerId = otherSideOf(conversation, me.id);
    // The other side is named as the asker even if they never asked. If they have an open request,
    // postRequest finds it, sees equal amounts (both undefined) and marks it accepted. If not, it
    // adds a request that is already answered.
    postRequest(backend, conversation, { kind: 'PHONE_SHARING', askerId, outcome: 'accepted' });
    return ok<unknown>();
  }

  route(app, apis.sharePhoneNumberApi, ({ body, me }) => shareNumber(conversationOf(db, body.conversationId, me), me));

  route(app, apis.requestSharePhoneNumberApi, ({ body, me }) => {
    const conversation = conversationOf(db, body.conversationId, me);
    checkWritable(db, conversation);
    // Asking again while the first request is open renews that request and its cards rather than
    // adding a second, because neither has an amount to differ in.
    postRequest(backend, conversation, { kind: 'PHONE_SHARING', askerId: me.id });
    return ok();
  });

  route(app, apis.acceptPhoneSharingApi, ({ body, me }) => {
    // Only the checks and the conversation are needed here. shareNumber comes to the same request
    // again through its asker.
    const [conversation] = requestToAnswer(db, 'PHONE_SHARING', body.chatMessageId, me);
    return shareNumber(conversation, me);
  });

  route(app, apis.rejectPhoneSharingApi, ({ body, me }) => {
    postOutcome(backend, ...requestToAnswer(db, 'PHONE_SHARING', body.chatMessageId, me), 'rejected');
    return ok();
  });
};

const lockRoutes: Routes = (app, backend) => {
  const { db } = backend;
  const kind = 'REQUEST_UNLOCK_CONVERSATION';

  // Each lock action is allowed from one status only, so a repeated or late call gets 409. Locking
  // twice fails, for example, because the second call no longer finds 'REOPEN'.
  function conversationIn(status: Conversation['status'], id: unknown, me: Person): Conversation {
    const conversation = conversationOf(db, id, me);
    if (conversation.status !== status || isBlocked(db, conversation)) {
      throw new Refusal(409, 'Không thể thực hiện thao tác này trong cuộc trò chuyện');
    }
    return conversation;
  }

  route(app, apis.lockConversationApi, ({ body, me }) => {
    setLockStatus(backend, conversationIn('REOPEN', body.conversationId, me), 'LOCK');
    return ok();
  });

  route(app, apis.requestUnlockAConversationApi, ({ body: { conversationId, unlockMessage: reason }, me }) => {
    const conversation = conversationIn('LOCK', conversationId, me);
    // A reason of nothing but spaces is refused, yet the length is counted with the surrounding
    // spaces included.
    if (typeof reason !== 'string' || !reason.trim() || reason.length > MAX_REASON_LENGTH) {
      throw new Refusal(400, 'Lý do không hợp lệ');
    }
    setLockStatus(backend, conversation, 'ASKING_TO_UNLOCK');
    postRequest(backend, conversation, { kind, askerId: me.id, reason });
    return ok();
  });

  // Accepting and rejecting differ only in these values. A rejection returns the conversation to
  // 'LOCK', from which another unlock request can be made.
  for (const [api, outcome, status] of [
    [apis.acceptUnlockConversationApi, 'accepted', 'REOPEN'],
    [apis.rejectUnlockConversationApi, 'rejected', 'LOCK'],
  ] as const) {
    route(app, api, ({ body, me }) => {
      const conversation = conversationIn('ASKING_TO_UNLOCK', body.conversationId, me);
      // Looks for a request by the other side, so the member who asked gets 404 when trying to
      // answer it themselves.
      const request = findOpenRequest(db, conversation, kind, otherSideOf(conversation, me.id));
      if (!request) {
        throw new Refusal(404, 'Không tìm thấy yêu cầu này');
      }
      setLockStatus(backend, conversation, status);
      postOutcome(backend, conversation, request, outcome);
      return ok();
    });
  }
};

export const cardRoutes = [offerRoutes, phoneSharingRoutes, lockRoutes];
