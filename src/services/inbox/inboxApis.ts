/*
 * Describes the backend calls for the chat inbox: listing conversations, counting unread ones,
 * muting, deleting and searching. Each constant is an endpoint record of a path and method, with
 * type arguments for the answer and the parameters. Nothing is sent here, as `inboxServices.ts`
 * turns the records into callable functions. Row types sit in the second argument of
 * `ResponseEnvelope`, the single payload in the first.
 */
import type { ConversationSearchProductItem, ConversationSearchUserItem } from '@/models/chat/ConversationSearch';
import type { ConversationItem, MuteSetting, UnreadConversationNumbers } from '@/models/ConversationItem';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { del, get, postQuery, put } from '@/services/endpoint';

/** Narrows the list to the conversations with one user or about one item. */
export interface ConversationFilter {
  chatUserId?: number;
  chatProductId?: number;
}

/**
 * The paging fields are required while both filters are optional, so a query without filters lists
 * all kinds of conversations.
 */
export type ConversationListQuery = ConversationFilter & { limit: number; offset: number };

type Rows = ResponseEnvelope<unknown, ConversationItem>;

export const getInboxListApi = get<Rows, ConversationListQuery>('/private/chat/list-conversations');
export const getListConversationsByLastModifiedApi = postQuery<Rows, { lastRequestTime: string }>(
  '/private/chat/list-conversations/new-update-only',
);
export const getUnreadNumberOfConversationsApi = get<ResponseEnvelope<UnreadConversationNumbers>>(
  '/private/chat/list-conversations/unreadNumber',
);
/**
 * The request names the conversation but no wanted state, so a caller can't ask for muted or
 * unmuted as such.
 */
export const toggleMuteChatNotificationApi = put<ResponseEnvelope<MuteSetting>, { conversationId: number }>(
  '/private/chat/turn-on-off-chat-notification',
);
/**
 * The conversation goes under `id` here, not under `conversationId` as in the mute call.
 */
export const deleteABuyingConversationApi = del<ResponseEnvelope, { id: number }>(
  '/private/product/delete-my-buying-conversation',
);

export type ConversationSearchQuery = { search: string; limit: number; offset: number };

/**
 * `never` marks that a paged search has rows but no payload in `data`.
 */
type FoundUsers = ResponseEnvelope<never, ConversationSearchUserItem>;
type FoundProducts = ResponseEnvelope<never, ConversationSearchProductItem>;

/**
 * Answers with both result lists nested in `data`. Each half is partial, so its rows or paging may
 * be absent until `requirePage` has checked it.
 */
export const searchAllOfChatApi = postQuery<
  ResponseEnvelope<{ users?: Partial<FoundUsers>; products?: Partial<FoundProducts> }>,
  { search: string }
>('/private/chat/searchChatUserAndProduct');
export const searchUserOfChatApi = postQuery<FoundUsers, ConversationSearchQuery>('/private/chat/searchChatUser');
export const searchProductOfChatApi = postQuery<FoundProducts, ConversationSearchQuery>(
  '/private/chat/searchChatProduct',
);
