import type { ConversationStatus } from '@/models/chat/ChatHeaderInfo';
import type { ChatMessageType } from '@/models/chat/ChatMessage';

/** The other side of a conversation in which the marketplace itself writes to a seller. */
export const MARKETPLACE_ID = 0;

/** One buyer's conversation with the seller about one item. */
export interface Conversation {
  id: number;
  itemId: number;
  sellerId: number;
  /** `MARKETPLACE_ID` makes the conversation read-only. */
  buyerId: number;
  /** Undefined in a conversation that was never locked. */
  status?: ConversationStatus;
  /** The members who gave the other side their phone number. */
  phoneSharedBy: number[];
  mutedBy: number[];
  /** The members who removed it from their inbox; the next message brings it back. */
  deletedBy: number[];
  /** The last change of a member's inbox row that wasn't a message: reading, muting or a block. */
  touchedAt?: Date;
}

export interface Message {
  id: number;
  /** Made by the sending phone, for texts and photos. */
  guid?: string;
  conversationId: number;
  messageType: ChatMessageType;
  senderId: number;
  /** Set on one side's own copy of an action card. */
  onlyForUserId?: number;
  text?: string;
  /** What has happened, for an inbox row or a push message; undefined if the type says enough. */
  summary?: string;
  /** The image names of a photo message, or the record of an action card. */
  detail?: object;
  createdAt: Date;
  unreadBy: number[];
}

declare module '../../core/db' {
  interface Db {
    conversations: Conversation[];
    /** Of all conversations; those of one conversation are in order, oldest first. */
    messages: Message[];
  }
}
