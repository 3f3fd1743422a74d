/*
 * Declares the chat endpoints: two reads, for a conversation's messages and its header, and a set
 * of POST actions built by `action`. Actions on a conversation as a whole send its
 * `conversationId`, the default request type. Answers to a phone request or to an offer name the
 * chat message instead.
 */
import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

interface WithConversationId {
  conversationId: number;
}

/** Newest first; `offset` counts from the newest message. */
export const getChatHistoryApi = get<
  ResponseEnvelope<unknown, ChatMessage>,
  WithConversationId & { limit: number; offset: number }
>('/private/chat/chat-detail-history');

export const getChatInitializeDataApi = get<ResponseEnvelope<ChatHeaderInfo>, WithConversationId>(
  '/private/chat/getChatDetailHeader',
);

/** The outcome of an action arrives over the socket, so its answer carries nothing. */
const action = <Request = WithConversationId>(path: string) => post<ResponseEnvelope, Request>(path);

export const lockConversationApi = action('/private/chat/lock-conversation');
/**
 * The one conversation action that needs more than the id, hence the explicit request type.
 */
export const requestUnlockAConversationApi = action<WithConversationId & { unlockMessage: string }>(
  '/private/chat/request-unlock-conversation',
);
export const acceptUnlockConversationApi = action('/private/chat/accept-unlock-conversation');
export const rejectUnlockConversationApi = action('/private/chat/reject-unlock-conversation');

export const sharePhoneNumberApi = action('/private/chat/send-phone-number');
export const requestSharePhoneNumberApi = action('/private/chat/request-phone-sharing');
/**
 * The message id is typed as a string for phone sharing but as a number for offers, so the two
 * groups can't share one request type.
 */
export const acceptPhoneSharingApi = action<{ chatMessageId: string }>('/private/chat/accept-phone-sharing');
export const rejectPhoneSharingApi = action<{ chatMessageId: string }>('/private/chat/reject-phone-sharing');

export const acceptOfferApi = action<{ chatMessageId: number }>('/private/chat/accept-offer');
export const rejectOfferApi = action<{ chatMessageId: number }>('/private/chat/reject-offer');

/**
 * Bid offers have paths of their own under `/private/bid`, and `autoReduce` is required whether
 * the offer is accepted or rejected.
 */
export interface BidOfferAnswer {
  chatMessageId: number;
  autoReduce: boolean;
}

export const acceptOfferBidApi = action<BidOfferAnswer>('/private/bid/accept-chat-message-bid');
export const rejectOfferBidApi = action<BidOfferAnswer>('/private/bid/reject-chat-message-bid');

export const imNotBuyerApi = action('/private/chat/im-not-a-buyer');
