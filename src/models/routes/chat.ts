/*
 * Types the parameters of the chat routes, where `undefined` marks a route that takes none.
 */
import type { RouteId } from './RouteId';

export type ChatRoutes = {
  Chat: { inboxId: RouteId };
  InboxTab: undefined;
  AllConversations: undefined;
  BuyingConversations: undefined;
  SellingConversations: undefined;
  ConversationsByProduct: { productId: RouteId };
  ConversationsByUser: { userId: RouteId };
  SearchConversation: undefined;
  SearchAllOfChat: undefined;
  SearchProductOfChat: undefined;
  SearchUserOfChat: undefined;
  /**
   * Unlike the other ids here, `productId` must be text.
   */
  NoReplyConversation: { conversationId?: RouteId; productId?: string };
};
