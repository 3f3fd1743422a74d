/** A buyer's offer on a free-bargaining item. */
export interface PublicOffer {
  userId: number;
  fullname?: string;
  avatar?: string;
  offerPrice?: number;
  /** The conversation between this buyer and the seller. */
  conversationId?: number;
}
