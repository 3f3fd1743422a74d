/** One row of a conversation list. */
export interface ConversationItem {
  /** The row's own id, which a delete sends. Everything else goes by `conversationId`. */
  id: number;
  conversationId: number;
  productId?: number;
  /** The user's side; "ADMIN" is a read-only conversation in which the marketplace writes. */
  transactionType?: 'BUY' | 'SELL' | 'ADMIN';
  title?: string;
  avatar?: string;
  /** Markdown. */
  latestMessage?: string;
  numberOfUnreadMessages?: number;
  isBlocked?: boolean;
  /** False while muted. */
  canNotification?: boolean;
  updatedAt?: string;
  productThumbImage?: string;
  sellerUserId?: number;
  buyerUserId?: number;
  /** Set by the app while a delete is in flight; lists hide the row. */
  deleting?: boolean;
  /** Set by the app while a mute toggle is in flight. */
  toggleMuting?: boolean;
}

/** Counts of conversations with unread messages; each is undefined until loaded. */
export interface UnreadConversationNumbers {
  total?: number;
  buying?: number;
  selling?: number;
}

export interface MuteSetting {
  conversationId: number;
  canNotification: boolean;
}
