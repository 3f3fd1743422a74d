export type RequestKind = 'OFFER' | 'BID_OFFER' | 'PHONE_SHARING' | 'REQUEST_UNLOCK_CONVERSATION';
export type Outcome = 'accepted' | 'rejected';

/** Something that one member of a conversation asks and the other answers. Each of them sees it as a card. */
export interface ChatRequest {
  kind: RequestKind;
  conversationId: number;
  askerId: number;
  /** Undefined until it is answered. */
  outcome?: Outcome;
  /** An offer that counts as rejected because its asker named another price. */
  isReplaced?: boolean;
  /** An offer that counts as rejected because nobody has answered it. */
  isExpired?: boolean;
  /** The price of an offer, in dong. */
  amount?: number;
  /** Why the conversation should be unlocked. */
  reason?: string;
  createdAt: Date;
  /** The message id of each member's copy, by the member's id. */
  copyIds: Record<number, number>;
}

declare module '../../../core/db' {
  interface Db {
    chatRequests: ChatRequest[];
  }
}
