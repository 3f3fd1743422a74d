import type { Pageable } from '../ResponseEnvelope';

export interface FoundConversations {
  conversationNumber?: number;
  /** The conversation to open when there is only one. */
  firstConversationId?: number;
}

export interface ConversationSearchUserItem extends FoundConversations {
  userId: number;
  fullname?: string;
  avatar?: string;
  rating?: number;
  numberOfRating?: number;
}

export interface ConversationSearchProductItem extends FoundConversations {
  id: number;
  thumbImage?: string;
  priceDisplay?: string;
}

export interface SearchPage<Row> {
  dataArray: Row[];
  pageable: Pageable;
}

/** The first pages of both lists. */
export interface ConversationSearchAllResult {
  users: SearchPage<ConversationSearchUserItem>;
  products: SearchPage<ConversationSearchProductItem>;
  /** Added by the app. */
  textSearch: string;
}
