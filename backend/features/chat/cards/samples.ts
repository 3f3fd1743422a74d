/*
 * Fills the database with sample conversations whose cards cover open, accepted and rejected
 * requests. startTalk opens a conversation and returns helpers that share one clock, and the add
 * functions call them in the order in which the messages should appear. Cards are made by
 * addRequest and storeCopies as for real requests, but stored directly instead of posted. The
 * helpers write only messages and requests, so lock status, shared numbers and orders have to be
 * set by hand to agree with the cards.
 */
import type { InvoiceMessageDetail, ShareContactDetail } from '@/models/chat/cardDetails';
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Db } from '../../../core/db';
import { sampleReceipt } from '../../offers/samples';
import { openOrder, orderCard, setStep } from '../../orders/orders';
import type { Item } from '../../products/records';
import { roundPrice } from '../../products/samples/prices';
import { openConversation } from '../conversations';
import { type Draft, storeMessage } from '../messages';

import { invoiceOf } from './details';
import { addRequest, type NewRequest, storeCopies } from './requests';

const MINUTE_MS = 60_000;
const STEP_MS = 3 * MINUTE_MS;
/**
 * These ids must belong to people in the base data, since the cards look up both members by id.
 */
const [THU_HA, MINH_QUAN, BAO_TRAN] = [1, 2, 3];
const UNLOCK = 'REQUEST_UNLOCK_CONVERSATION';

/** Starts a conversation about the seller's oldest item that these two haven't talked about, and writes in it. */
function startTalk(db: Db, sellerId: number, buyerId: number, startsAt: number) {
  const isFree = ({ id }: Item) => !db.conversations.some(each => each.itemId === id && each.buyerId === buyerId);
  // Negotiable items come first, and age decides only between equals: a newer negotiable item wins
  // over an older one with a fixed price. At least one item must pass the filters, because the
  // code below uses the result without a check.
  const item = db.items
    .filter(each => each.sellerId === sellerId && each.statusId === PRODUCT_STATUS.DANG_BAN)
    .filter(each => each.sellingType === 'PRIVATE' && each.price > 0 && isFree(each))
    .sort((one, other) => +other.negotiable - +one.negotiable || +one.createdAt - +other.createdAt)[0]!;
  const conversation = openConversation(db, item, buyerId);
  // invoiceOf reads the buyer's details from this receipt, so it is added before any card is made.
  db.receipts.push(sampleReceipt(db, item.id, buyerId, new Date(startsAt)));
  let time = startsAt;
  // The clock moves before the message is stored, so the first one is dated three minutes after
  // startsAt. Emptying unreadBy makes the samples count as read. The message is returned because
  // storeCopies and the order cards need its id.
  const post = (draft: Draft) =>
    Object.assign(storeMessage(db, conversation, draft, new Date((time += STEP_MS))), { unreadBy: [] });

  return {
    conversation,
    post,
    priceAt: (share: number) => roundPrice(item.price * share),
    say: (senderId: number, text: string) => post({ messageType: 'TEXT', senderId, text }),
    // The index wraps around when the item has fewer pictures than asked for: with three pictures,
    // a count of 5 shows 0, 1, 2, 0, 1.
    showPhotos: (count: number) => {
      const names = Array.from({ length: count }, (_, index) => item.pictures[index % item.pictures.length]!.imageName);
      post({ messageType: 'IMAGE', senderId: sellerId, detail: names });
    },
    // The request is dated at the clock's current time, before its cards. Storing a copy for each
    // of the two members then moves the clock by two steps, six minutes in all.
    ask: (fields: NewRequest) =>
      storeCopies(db, conversation, addRequest(db, conversation, fields, new Date(time)), post),
    sendInvoice: (price: number, paid: boolean) => {
      const detail: InvoiceMessageDetail = { ...invoiceOf(db, conversation, price), paid };
      post({ messageType: 'INVOICE', senderId: buyerId, detail });
    },
  };
}

/** Photos, a warning and prices going back and forth; the last requests still wait for an answer. */
function addHaggling(db: Db, seller: number, buyer: number, startsAt: number): void {
  const { post, say, showPhotos, ask, priceAt } = startTalk(db, seller, buyer, startsAt);
  say(buyer, 'Chào bạn, cho mình xem thêm hình thật được không?');
  showPhotos(5);
  say(buyer, 'Mình chuyển khoản cọc trước rồi bạn giữ giúp mình nha?');
  post({
    messageType: 'WARNING',
    senderId: buyer,
    detail: {
      title: 'Cẩn thận khi chuyển khoản trước',
      description: 'Hãy **xem hàng tận tay** rồi mới thanh toán, và không chia sẻ mã OTP với bất kỳ ai.',
      detailTitle: 'mẹo giao dịch an toàn',
      threadId: db.threads[0]?.id,
    },
  });
  // With the outcome given at once, the cards are stored in their answered form, and there is no
  // earlier card that waits for an answer.
  ask({ kind: 'OFFER', askerId: buyer, amount: priceAt(0.6), outcome: 'rejected' });
  say(seller, 'Giá đó thấp quá bạn ơi, mình để giá này nha.');
  ask({ kind: 'BID_OFFER', askerId: seller, amount: priceAt(0.95), outcome: 'rejected' });
  // From here on no outcome is given, so these three requests stay open and can be answered
  // through the routes.
  ask({ kind: 'BID_OFFER', askerId: buyer, amount: priceAt(0.8) });
  ask({ kind: 'PHONE_SHARING', askerId: seller });
  ask({ kind: 'OFFER', askerId: buyer, amount: priceAt(0.85) });
}

/** An accepted offer whose order waits for the buyer's payment. */
function addDeal(db: Db, seller: number, buyer: number, startsAt: number): void {
  const { conversation, post, say, showPhotos, ask, priceAt, sendInvoice } = startTalk(db, seller, buyer, startsAt);
  say(buyer, 'Mặt hàng này còn không bạn?');
  showPhotos(2);
  ask({ kind: 'PHONE_SHARING', askerId: seller, outcome: 'rejected' });
  say(buyer, 'Mình nhắn ở đây cho tiện nha. Bạn cho mình xin số, tới nơi mình gọi.');
  ask({ kind: 'PHONE_SHARING', askerId: buyer, outcome: 'accepted' });
  // The buyer asked, so it is the seller who shared. The accepted card alone doesn't record that;
  // the real route adds to this list in shareNumber.
  conversation.phoneSharedBy.push(seller);
  ask({ kind: 'BID_OFFER', askerId: buyer, amount: priceAt(0.9), outcome: 'accepted' });
  sendInvoice(priceAt(0.9), false);
  ask({ kind: 'OFFER', askerId: buyer, amount: priceAt(0.9), outcome: 'accepted' });
  const order = openOrder(db, conversation, priceAt(0.9), new Date(startsAt));
  // The order keeps the id of its card's message, so the card must be stored first.
  order.cardId = post(orderCard(order, seller)).id;
}

/** A reopened conversation whose order is paid for and on its way. */
function addDelivery(db: Db, seller: number, buyer: number, startsAt: number): void {
  const { conversation, post, say, showPhotos, ask, priceAt, sendInvoice } = startTalk(db, seller, buyer, startsAt);
  ask({ kind: UNLOCK, askerId: buyer, reason: 'Mình đi công tác về rồi, muốn mua tiếp.', outcome: 'accepted' });
  // Set by hand, since the accepted unlock card doesn't change the conversation's status.
  conversation.status = 'REOPEN';
  ask({ kind: 'BID_OFFER', askerId: seller, amount: priceAt(0.9), outcome: 'accepted' });
  sendInvoice(priceAt(0.9), true);
  say(seller, 'Mình chụp lại lần cuối trước khi gói nè.');
  showPhotos(1);
  const contact: ShareContactDetail = {
    message: 'Cần đổi giờ nhận hàng thì **gọi mình** nhé.',
    phoneNumber: db.people.find(({ id }) => id === seller)!.phoneNumber,
  };
  post({ messageType: 'SHARE_CONTACT', senderId: seller, detail: contact });
  const order = openOrder(db, conversation, priceAt(0.9), new Date(startsAt));
  order.paidWith = 'PAY_ALL';
  // Dates the delivery step 15 minutes after the start, five steps of three minutes.
  setStep(db, order, 'DELIVERY', { status: 'DOING' }, new Date(startsAt + 5 * STEP_MS));
  order.cardId = post(orderCard(order, seller)).id;
}

/** A locked conversation that the buyer asks, for the second time, to unlock. */
function addLocked(db: Db, seller: number, buyer: number, startsAt: number): void {
  const { conversation, say, ask, priceAt } = startTalk(db, seller, buyer, startsAt);
  say(buyer, 'Bớt nửa giá được không bạn?');
  ask({ kind: 'BID_OFFER', askerId: buyer, amount: priceAt(0.5), outcome: 'rejected' });
  ask({ kind: UNLOCK, askerId: buyer, reason: 'Cho mình trả giá lại.', outcome: 'rejected' });
  ask({ kind: UNLOCK, askerId: buyer, reason: 'Mình đồng ý mua đúng giá bạn đăng nha.' });
  // Must agree with the open request above: the routes that answer it require this status as well
  // as an unanswered request.
  conversation.status = 'ASKING_TO_UNLOCK';
}

/** Puts each public offer into its conversation. Those older than a day have lapsed. */
function addPublicOffers(db: Db, now: Date): void {
  for (const { itemId, personId, price, createdAt } of db.offers) {
    const item = db.items.find(({ id }) => id === itemId)!;
    // Private items are left out. So is an offer whose buyer already has a conversation about the
    // item, which keeps a second offer by the same person from opening another one.
    if (
      item.sellingType === 'PUBLIC_OFFER' &&
      !db.conversations.some(c => c.itemId === itemId && c.buyerId === personId)
    ) {
      const conversation = openConversation(db, item, personId);
      db.receipts.push(sampleReceipt(db, itemId, personId, createdAt));
      // The limit is 23 hours, one less than the timer's 24, so an offer near its end doesn't
      // start out open only to expire within the hour. One from 22 hours ago stays open; one from
      // 23 and a half is rejected.
      const outcome = +now - +createdAt > 23 * 60 * MINUTE_MS ? 'rejected' : undefined;
      const request = addRequest(
        db,
        conversation,
        { kind: 'OFFER', askerId: personId, amount: price, outcome },
        createdAt,
      );
      // Both copies take the time of the offer itself, not a running clock as in startTalk.
      storeCopies(db, conversation, request, draft =>
        Object.assign(storeMessage(db, conversation, draft, createdAt), { unreadBy: [] }),
      );
    }
  }
}

/** Gives the first three sample accounts conversations that show every kind of message. */
export function cardSamples(base: Db, now: Date): Pick<Db, 'chatRequests'> {
  // The copy is shallow: chatRequests is a new list, but the other lists are those of `base`, so
  // receipts pushed by the functions below end up there too. That is why only chatRequests needs
  // to be returned.
  const db: Db = { ...base, chatRequests: [] };
  const hoursAgo = (hours: number) => now.getTime() - hours * 60 * MINUTE_MS;
  // The talks run from the oldest to the newest, and each starts hours back, so that its messages
  // are dated before `now`.
  addDelivery(db, BAO_TRAN, THU_HA, hoursAgo(9));
  addLocked(db, MINH_QUAN, BAO_TRAN, hoursAgo(6));
  addDeal(db, THU_HA, MINH_QUAN, hoursAgo(4));
  addHaggling(db, MINH_QUAN, THU_HA, hoursAgo(2));
  addPublicOffers(db, now);
  return { chatRequests: db.chatRequests };
}
