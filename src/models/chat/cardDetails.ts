// The `detail` of each kind of card. A status says what one side is to see, so the two sides' copies differ.
import type { OrderStepName, OrderStepProgress, OrderStepResult } from '../OrderStep';

import type { CHAT_OFFER_MESSAGE_STATUS, UNLOCK_A_CONVERSATION_STATUS } from './ChatMessage';

export interface ShareContactDetail {
  /** Markdown. */
  message?: string;
  phoneNumber?: string;
}

export interface OrderMessageDetail {
  /** The order's id. */
  id?: number;
  invoice?: { buyerId?: number | string; sellerId?: number | string };
  progressStep?: {
    name?: OrderStepName;
    status?: OrderStepProgress;
    result?: OrderStepResult;
    endDate?: string | number;
  };
}

export interface InvoiceMessageDetail {
  sellerId?: number | string;
  sellerName?: string;
  sellerAvatar?: string;
  buyerName?: string;
  buyerPhone?: string;
  buyerAddress?: string;
  productName?: string;
  productThumb?: string;
  categoryName?: string;
  conditionName?: string;
  price?: number;
  paid?: boolean;
}

export type SHARE_PHONE_INFO_MESSAGE_STATUS =
  | 'WAIT_FOR_RESPONSE'
  | 'ANSWER_PHONE_SHARING_RESPONSE'
  | 'ANSWER_PHONE_SHARING_RESPONSE_NOT_VERIFY_PHONE_NUMBER'
  | 'REJECT_SEND_PHONE_NUMBER'
  | 'REJECT_SEND_PHONE_NUMBER_OTHER'
  | 'SEND_PHONE_NUMBER'
  | 'SEND_PHONE_NUMBER_OTHER';

export interface PhoneSharingDetail {
  status?: SHARE_PHONE_INFO_MESSAGE_STATUS;
  /** The note of a waiting or refused request; otherwise the phone number. */
  statusName?: string;
  /** A request's markdown headline, or the name of a shared number's owner. */
  fullname?: string;
  avatar?: string;
}

export type OfferStatus = keyof typeof CHAT_OFFER_MESSAGE_STATUS;

export interface OfferMessageDetail {
  status?: OfferStatus;
  statusName?: string;
  /** The markdown headline. */
  fullname?: string;
  amount?: number;
  invoice?: InvoiceMessageDetail;
}

export type CHAT_BUYER_OFFER_BID_MESSAGE_STATUS =
  | 'BUYER_OFFER_BID_AND_WAIT_SELLER_RESPONSE'
  | 'SELLER_GET_AN_OFFER_BID'
  | 'SELLER_REJECTED_AN_OFFER_BID'
  | 'SELLER_APPROVED_AN_OFFER_BID'
  | 'BUYER_RECEIVED_ACCEPT_OFFER_BID_ACTION'
  | 'BUYER_RECEIVED_REJECT_OFFER_BID_ACTION'
  | 'BUYER_RECEIVED_OFFER_BID_ACTION'
  | 'SELLER_SENDING_OFFER_BID_ACTION'
  | 'SELLER_RECEIVED_ACCEPT_OFFER_BID_ACTION'
  | 'SELLER_RECEIVED_REJECT_OFFER_BID_ACTION'
  | 'BUYER_APPROVED_AN_OFFER_BID'
  | 'BUYER_REJECTED_AN_OFFER_BID';

export interface BidOfferMessageDetail {
  status?: CHAT_BUYER_OFFER_BID_MESSAGE_STATUS;
  statusName?: string;
  /** The markdown headline. */
  fullname?: string;
  avatar?: string;
  amount?: number;
}

export type UnlockRequestStatus = keyof typeof UNLOCK_A_CONVERSATION_STATUS;

export interface UnlockRequestMessageDetail {
  status?: UnlockRequestStatus;
  statusName?: string;
  /** Markdown. */
  title?: string;
}
