import type { RequestStatus } from '../RequestStatus';

/** The kinds that are drawn. The backend may send others. */
export type ChatMessageType =
  | 'TEXT'
  | 'IMAGE'
  | 'SHARE_CONTACT'
  | 'WARNING'
  | 'OFFER'
  | 'BID_OFFER'
  | 'REQUEST_UNLOCK_CONVERSATION'
  | 'PHONE_SHARING'
  | 'INVOICE'
  | 'ORDER';

/** Only messages written on this phone have one. */
export type ChatMessageStatus = 'SENDING' | 'SENT' | 'ERROR';

export interface ChatImageItem {
  /** `id`, `uri` and `status` belong to photos picked on this phone. */
  id?: string;
  uri?: string;
  status?: RequestStatus;
  /** Set with `height` for a photo that must be shrunk before its upload. */
  width?: number;
  height?: number;
  imageName?: string;
  url?: string;
}

/** `Detail` is the kind's own record; for photos from the server, their names. */
export interface ChatMessage<Detail = unknown> {
  /** Until it is acknowledged, an outgoing message has its conversation's id here, so match it by `guid`. */
  id?: number;
  guid?: string;
  conversationId?: number;
  messageType?: ChatMessageType | (string & {});
  senderId?: number;
  /** Set on one side's own copy of an action card. */
  onlyForUserId?: number;
  createdAt?: string;
  text?: string;
  message?: string;
  mdText?: string;
  status?: ChatMessageStatus;
  images?: ChatImageItem[];
  url?: string;
  detail?: Detail;
}

/** A message in the outbox. */
export interface SendQueueItem extends ChatMessage {
  guid: string;
  conversationId: number;
  messageType: 'TEXT' | 'IMAGE';
  /** Set once the uploads are over: the server stores a guid once, so a resend must carry the same photos. */
  imageNames?: string[];
}

export interface NewImageMessagePayload {
  /** The conversation's id. */
  id: number;
  guid: string;
  /** One per photo, empty for a photo that couldn't be uploaded. */
  imageNames: string[];
}

/** The server's answer to a sent message, with the fields of the stored message. */
export interface ChatSocketAck extends ChatMessage {
  /** Anything but "SUCCESS" is a refusal. */
  ackStatus?: string;
  messageId?: number;
}

export const UNLOCK_A_CONVERSATION_STATUS = {
  REJECTED: 'REJECTED',
  ACCEPTED: 'ACCEPTED',
  WAIT_FOR_RESPONSE: 'WAIT_FOR_RESPONSE',
  ACCEPT_REJECT_BUTTON: 'ACCEPT_REJECT_BUTTON',
} as const;

export const CHAT_OFFER_MESSAGE_STATUS = {
  WAIT_SELLER_RESPONSE: 'WAIT_SELLER_RESPONSE',
  ACCEPT_REJECT_BUTTON: 'ACCEPT_REJECT_BUTTON',
  ACCEPTED_OFFER: 'ACCEPTED_OFFER',
  REJECTED_OFFER: 'REJECTED_OFFER',
  YOUR_OFFER_WAS_ACCEPTED: 'YOUR_OFFER_WAS_ACCEPTED',
  YOUR_OFFER_WAS_REJECTED: 'YOUR_OFFER_WAS_REJECTED',
} as const;
