import type { RouteId } from './RouteId';

export type ChatRoutes = {
  Chat: { inboxId: RouteId };
  InboxTab: undefined;
  NoReplyConversation: { conversationId?: RouteId; productId?: string };
};
