/*
 * Decides who belongs to a conversation, which messages a member sees and whether a new one may be
 * written. A conversation is identified by its item and buyer, and its members are worked out from
 * the two ids it holds. Routes turn an id from a request into a conversation through
 * `conversationOf`, which checks membership on the way. Storing or posting a message checks no
 * permission, so callers must do that first.
 */
import { type Db, nextId, type Person } from '../../core/db';
import { Refusal } from '../../core/responses';
import { isBlockedBetween } from '../blocks/blocks';
import type { Item } from '../products/records';

import { type Conversation, MARKETPLACE_ID, type Message } from './records';

/**
 * The marketplace is no person, so its conversation with seller 7 has the single member 7.
 */
export const membersOf = ({ sellerId, buyerId }: Conversation) =>
  [sellerId, buyerId].filter(id => id !== MARKETPLACE_ID);

/**
 * Anybody but the seller gets the seller's id, even an outsider, so check membership first.
 */
export const otherSideOf = ({ sellerId, buyerId }: Conversation, personId: number) =>
  personId === sellerId ? buyerId : sellerId;

export const roomOf = ({ id }: Conversation) => `conversation:${id}` as const;

/**
 * The id comes from a request as text or number; a missing one becomes NaN and matches nothing.
 */
export const findConversation = (db: Db, id: unknown, person: Person) =>
  db.conversations.find(each => each.id === Number(id) && membersOf(each).includes(person.id));

/** Refuses everybody but the conversation's members. */
export function conversationOf(db: Db, id: unknown, person: Person): Conversation {
  const conversation = findConversation(db, id, person);
  if (!conversation) {
    // An outsider gets the same answer as for an id that doesn't exist.
    throw new Refusal(404, 'Không tìm thấy cuộc trò chuyện');
  }
  return conversation;
}

/** The seller's conversations with buyers. */
export const conversationsAbout = (db: Db, item: Item) =>
  db.conversations.filter(({ itemId, buyerId }) => itemId === item.id && buyerId !== MARKETPLACE_ID);

/** Finds the buyer's conversation about the item, or starts it. */
export function openConversation(db: Db, { id: itemId, sellerId }: Item, buyerId: number): Conversation {
  let conversation = db.conversations.find(each => each.itemId === itemId && each.buyerId === buyerId);
  if (!conversation) {
    const id = nextId(db.conversations);
    // With nobody in `deletedBy`, the conversation shows in both inboxes even before its first
    // message.
    conversation = { id, itemId, sellerId, buyerId, phoneSharedBy: [], mutedBy: [], deletedBy: [] };
    db.conversations.push(conversation);
  }
  return conversation;
}

export const isVisibleTo = ({ onlyForUserId }: Pick<Message, 'onlyForUserId'>, personId: number) =>
  onlyForUserId === undefined || onlyForUserId === personId;

/** The messages that one member sees, oldest first. */
export const messagesOf = (db: Db, { id }: Conversation, personId: number) =>
  db.messages.filter(message => message.conversationId === id && isVisibleTo(message, personId));

/**
 * Asking to unlock doesn't unlock: the conversation stays closed to messages while the request is
 * open.
 */
export const isLocked = ({ status }: Conversation) => status === 'LOCK' || status === 'ASKING_TO_UNLOCK';

export const isBlocked = (db: Db, { sellerId, buyerId }: Conversation) => isBlockedBetween(db, sellerId, buyerId);

/** Refuses a new message in a conversation that is read-only, blocked or locked. */
export function checkWritable(db: Db, conversation: Conversation): void {
  if (conversation.buyerId === MARKETPLACE_ID || isBlocked(db, conversation)) {
    throw new Refusal(403, 'Bạn không thể gửi tin nhắn cho người này');
  }
  if (isLocked(conversation)) {
    throw new Refusal(403, 'Cuộc trò chuyện đang bị khoá');
  }
}

/** Of those who wrote to a user, the percentage who got an answer. */
export function responseRateOf(db: Db, personId: number): number {
  const members = new Map(db.conversations.map(each => [each.id, membersOf(each)]));
  const written = new Set<number>();
  const answered = new Set<number>();
  for (const { conversationId, senderId } of db.messages) {
    if (members.get(conversationId)?.includes(personId)) {
      // The sets hold conversations, so ten messages in one count once.
      (senderId === personId ? answered : written).add(conversationId);
    }
  }
  const answers = [...written].filter(id => answered.has(id)).length;
  // Written to in 1, 2 and 3 and having written in 1, 3 and 4 gives 2 of 3, or 67. With nobody to
  // answer the rate is 100, which also avoids dividing by zero.
  return written.size ? Math.round((100 * answers) / written.size) : 100;
}
