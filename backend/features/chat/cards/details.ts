/*
 * Turns a stored chat request into what a member reads: a detail object for their card and a
 * one-line summary of the answer. detailOf works out the stage, the viewer's side and both people,
 * packs them into a View and hands it to the builder for the request's kind. The builders take
 * status codes from tables through statusOf and wording from progressOf, so the same request reads
 * differently for asker and answerer. Nothing here writes to the database, so a card has to be
 * built again after its request changes.
 */
import type {
  BidOfferMessageDetail,
  CHAT_BUYER_OFFER_BID_MESSAGE_STATUS,
  InvoiceMessageDetail,
  OfferMessageDetail,
  OfferStatus,
  PhoneSharingDetail,
  UnlockRequestMessageDetail,
} from '@/models/chat/cardDetails';
import { formatMoneyVND } from '@/utils/formatting';

import type { Db, Person } from '../../../core/db';
import { escapeMarkdown } from '../../../core/markdown';
import { receiptOf } from '../../offers/receipts';
import { categoryPath, flattenPath } from '../../products/categoryPath';
import { otherSideOf } from '../conversations';
import type { Conversation } from '../records';

import type { ChatRequest, Outcome, RequestKind } from './records';

/**
 * A request with no outcome is 'open'. Replaced and expired requests have no stage of their own:
 * they count as 'rejected' and are told apart by their flags.
 */
type Stage = Outcome | 'open';
/**
 * The order within each pair matters, because statusOf picks by position: the asker's code first,
 * then the answerer's.
 */
type Statuses<Status> = Record<Stage, [asker: Status, answerer: Status]>;

/** A request as one member sees it. */
interface View {
  db: Db;
  conversation: Conversation;
  request: ChatRequest;
  stage: Stage;
  isAsker: boolean;
  asker: Person;
  answerer: Person;
}

/**
 * The id must belong to an existing person. The assertion only quiets the type checker, so an
 * unknown id gives undefined here and fails later, where a field is read.
 */
const personOf = (db: Db, personId: number) => db.people.find(({ id }) => id === personId)!;

/**
 * The name is escaped before it is wrapped, so asterisks in a member's name can't break the bold
 * markup around it.
 */
const bold = ({ fullname }: Person) => `**${escapeMarkdown(fullname)}**`;

/**
 * For an accepted offer seen by its asker this reads statuses.accepted[0], which is
 * 'YOUR_OFFER_WAS_ACCEPTED'. The answerer gets index 1, 'ACCEPTED_OFFER'.
 */
const statusOf = <Status>(statuses: Statuses<Status>, { stage, isAsker }: View) => statuses[stage][isAsker ? 0 : 1];

/**
 * The two flags must be tested before the stage. Such requests also carry the outcome 'rejected',
 * so a later test would tell the asker that the other person had turned them down. The subject is
 * used only in the last line, for requests that somebody answered.
 */
function progressOf({ request, stage, isAsker, answerer }: View, subject: string): string {
  if (request.isReplaced) {
    return 'Đã được thay bằng mức giá mới';
  }
  if (request.isExpired) {
    return 'Đã hết hạn vì không được trả lời trong 24 giờ';
  }
  if (stage === 'open') {
    return isAsker ? `Đang chờ ${answerer.fullname} phản hồi` : 'Đang chờ bạn phản hồi';
  }
  return `${isAsker ? bold(answerer) : 'Bạn'} đã ${stage === 'accepted' ? 'đồng ý' : 'từ chối'} ${subject}`;
}

/** An answer in one line, after the name of who gave it. A new request says enough by its kind. */
export function summaryOfAnswer({ kind, outcome, amount = 0, isExpired }: ChatRequest): string | undefined {
  if (!outcome) {
    return undefined;
  }
  // An expired offer has the outcome 'rejected' too, so it has to leave before the table below
  // calls it a refusal.
  if (isExpired) {
    return `Mức giá ${formatMoneyVND(amount)} đã hết hạn`;
  }
  // Built for every kind, although only the two price kinds use it. The default amount of 0 lets
  // phone and unlock requests, which have no price, pass through here.
  const price = `mức giá ${formatMoneyVND(amount)}`;
  const summaries: Record<RequestKind, Record<Outcome, string>> = {
    OFFER: { accepted: `Đã đồng ý ${price}`, rejected: `Đã từ chối ${price}` },
    BID_OFFER: { accepted: `Đã đồng ý ${price}`, rejected: `Đã từ chối ${price}` },
    PHONE_SHARING: { accepted: 'Đã chia sẻ số điện thoại', rejected: 'Đã từ chối chia sẻ số điện thoại' },
    REQUEST_UNLOCK_CONVERSATION: {
      accepted: 'Đã mở khoá cuộc trò chuyện',
      rejected: 'Đã từ chối mở khoá cuộc trò chuyện',
    },
  };
  return summaries[kind][outcome];
}

/** The buyer's receipt, with the item and its seller. */
export function invoiceOf(
  db: Db,
  { itemId, buyerId, sellerId }: Pick<Conversation, 'itemId' | 'buyerId' | 'sellerId'>,
  price?: number,
): InvoiceMessageDetail {
  // The seller must exist, but the item and the receipt may be missing. Their fields then become
  // undefined instead of failing. The category name is the last entry of the flattened path, and
  // the thumbnail is the item's first picture, if it has one.
  const seller = personOf(db, sellerId);
  const item = db.items.find(({ id }) => id === itemId);
  const receipt = receiptOf(db, itemId, buyerId);
  return {
    sellerId,
    sellerName: seller.fullname,
    sellerAvatar: seller.avatar,
    buyerName: receipt?.buyerName,
    buyerPhone: receipt?.buyerPhone,
    buyerAddress: receipt?.buyerAddress,
    productName: item?.name,
    productThumb: item?.pictures[0]?.imageName,
    categoryName: item && flattenPath(categoryPath(db.categories, item.categoryId)).at(-1)?.name,
    conditionName: item?.appendInfo.condition?.name,
    price,
  };
}

/**
 * Here the asker is the buyer, so the first code of each pair is the buyer's and the second the
 * seller's.
 */
const offerStatuses: Statuses<OfferStatus> = {
  open: ['WAIT_SELLER_RESPONSE', 'ACCEPT_REJECT_BUTTON'],
  accepted: ['YOUR_OFFER_WAS_ACCEPTED', 'ACCEPTED_OFFER'],
  rejected: ['YOUR_OFFER_WAS_REJECTED', 'REJECTED_OFFER'],
};

function offerDetail(view: View): OfferMessageDetail {
  const { db, conversation, request, stage, isAsker, asker } = view;
  return {
    status: statusOf(offerStatuses, view),
    statusName: progressOf(view, 'mức giá này'),
    fullname: `${isAsker ? 'Bạn' : bold(asker)} đã trả giá cho mặt hàng`,
    amount: request.amount,
    // The seller learns the buyer's address only by accepting.
    invoice: isAsker || stage === 'accepted' ? invoiceOf(db, conversation, request.amount) : undefined,
  };
}

/**
 * For bids that the buyer made. Either side can make a bid, and the codes name the side, so one
 * table can't serve both directions.
 */
const buyersBidStatuses: Statuses<CHAT_BUYER_OFFER_BID_MESSAGE_STATUS> = {
  open: ['BUYER_OFFER_BID_AND_WAIT_SELLER_RESPONSE', 'SELLER_GET_AN_OFFER_BID'],
  accepted: ['BUYER_RECEIVED_ACCEPT_OFFER_BID_ACTION', 'SELLER_APPROVED_AN_OFFER_BID'],
  rejected: ['BUYER_RECEIVED_REJECT_OFFER_BID_ACTION', 'SELLER_REJECTED_AN_OFFER_BID'],
};

/**
 * For bids that the seller made: here the seller's code comes first, as the asker's.
 */
const sellersBidStatuses: Statuses<CHAT_BUYER_OFFER_BID_MESSAGE_STATUS> = {
  open: ['SELLER_SENDING_OFFER_BID_ACTION', 'BUYER_RECEIVED_OFFER_BID_ACTION'],
  accepted: ['SELLER_RECEIVED_ACCEPT_OFFER_BID_ACTION', 'BUYER_APPROVED_AN_OFFER_BID'],
  rejected: ['SELLER_RECEIVED_REJECT_OFFER_BID_ACTION', 'BUYER_REJECTED_AN_OFFER_BID'],
};

/**
 * The table follows who asked, and statusOf then follows who is looking. When the seller bids and
 * the buyer opens the unanswered card, the asker isn't the buyer, so sellersBidStatuses.open[1]
 * gives 'BUYER_RECEIVED_OFFER_BID_ACTION'.
 */
function bidOfferDetail(view: View): BidOfferMessageDetail {
  const { conversation, request, isAsker, asker } = view;
  return {
    status: statusOf(asker.id === conversation.buyerId ? buyersBidStatuses : sellersBidStatuses, view),
    statusName: progressOf(view, 'đề nghị này'),
    fullname: `${isAsker ? 'Bạn' : bold(asker)} đã đề nghị một mức giá mới`,
    avatar: asker.avatar,
    amount: request.amount,
  };
}

function phoneSharingDetail(view: View): PhoneSharingDetail {
  const { stage, isAsker, asker, answerer } = view;
  const { phoneNumber, fullname, avatar } = answerer;
  // Once accepted, both copies show the answerer's name and picture, with the number itself in
  // statusName instead of a progress text.
  if (stage === 'accepted') {
    return {
      status: isAsker ? 'SEND_PHONE_NUMBER_OTHER' : 'SEND_PHONE_NUMBER',
      statusName: phoneNumber,
      fullname,
      avatar,
    };
  }
  const note = {
    statusName: progressOf(view, 'chia sẻ'),
    fullname: isAsker
      ? `Bạn đã xin số điện thoại của ${bold(answerer)}`
      : `${bold(asker)} muốn xin số điện thoại của bạn`,
  };
  if (stage === 'rejected') {
    return { ...note, status: isAsker ? 'REJECT_SEND_PHONE_NUMBER_OTHER' : 'REJECT_SEND_PHONE_NUMBER' };
  }
  // The asker's copy ends here, before the number is read into the result, so it doesn't hold the
  // number while the request is open.
  if (isAsker) {
    return { ...note, status: 'WAIT_FOR_RESPONSE' };
  }
  const status = phoneNumber
    ? 'ANSWER_PHONE_SHARING_RESPONSE'
    : 'ANSWER_PHONE_SHARING_RESPONSE_NOT_VERIFY_PHONE_NUMBER';
  // The order of the spread matters: statusName replaces the progress text from the note with the
  // answerer's own number. It is undefined if they have none, and the status then says so.
  return { ...note, status, statusName: phoneNumber };
}

function unlockDetail(view: View): UnlockRequestMessageDetail {
  const { request, stage, isAsker, asker } = view;
  const title = `${isAsker ? 'Bạn' : bold(asker)} muốn mở khoá cuộc trò chuyện: “${escapeMarkdown(request.reason?.trim())}”`;
  if (stage === 'open') {
    // The empty subject never shows, since progressOf returns its waiting text for an open request
    // before it gets to the subject.
    return { title, status: isAsker ? 'WAIT_FOR_RESPONSE' : 'ACCEPT_REJECT_BUTTON', statusName: progressOf(view, '') };
  }
  return stage === 'accepted'
    ? { title, status: 'ACCEPTED', statusName: 'Cuộc trò chuyện đã được mở khoá' }
    : { title, status: 'REJECTED', statusName: 'Yêu cầu mở khoá đã bị từ chối' };
}

/**
 * Typed as a full Record, so a new RequestKind doesn't compile until it has a builder here.
 */
const details: Record<RequestKind, (view: View) => object> = {
  OFFER: offerDetail,
  BID_OFFER: bidOfferDetail,
  PHONE_SHARING: phoneSharingDetail,
  REQUEST_UNLOCK_CONVERSATION: unlockDetail,
};

/** The `detail` of one member's copy of a request. Pictures are stored by name. */
export const detailOf = (db: Db, conversation: Conversation, request: ChatRequest, viewerId: number) =>
  details[request.kind]({
    db,
    conversation,
    request,
    stage: request.outcome ?? 'open',
    isAsker: viewerId === request.askerId,
    asker: personOf(db, request.askerId),
    answerer: personOf(db, otherSideOf(conversation, request.askerId)),
  });
