import type { ConversationItem, MuteSetting, UnreadConversationNumbers } from '@/models/ConversationItem';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { del, get, post, put } from '@/services/endpoint';

/** Narrows the list to the conversations with one user or about one item. */
export interface ConversationFilter {
  chatUserId?: number;
  chatProductId?: number;
}

export type ConversationListQuery = ConversationFilter & { limit: number; offset: number };

type Rows = ResponseEnvelope<unknown, ConversationItem>;

export const getInboxListApi = get<Rows, ConversationListQuery>('/private/chat/list-conversations');
export const getListConversationsByLastModifiedApi = post<Rows, { lastRequestTime: string }>(
  '/private/chat/list-conversations/new-update-only',
);
export const getUnreadNumberOfConversationsApi = get<ResponseEnvelope<UnreadConversationNumbers>>(
  '/private/chat/list-conversations/unreadNumber',
);
export const toggleMuteChatNotificationApi = put<ResponseEnvelope<MuteSetting>, { conversationId: number }>(
  '/private/chat/turn-on-off-chat-notification',
);
export const deleteABuyingConversationApi = del<ResponseEnvelope, { id: number }>(
  '/private/product/delete-my-buying-conversation',
);
