/*
 * Turns conversations into inbox rows, one per member, computed from the data at each call. The
 * routes list these rows, and `postMessage` sends a fresh one after each message. What differs
 * between members comes from the lists of person ids on conversations and messages. Changes that
 * aren't messages are stamped in `touchedAt`, which lets a phone ask only for what changed.
 */
import type { ChatMessageType } from '@/models/chat/ChatMessage';
import type { ConversationItem, UnreadConversationNumbers } from '@/models/ConversationItem';

import type { Backend } from '../../core/backend';
import type { Db } from '../../core/db';
import { escapeMarkdown } from '../../core/markdown';
import { pictureUrl } from '../pictures/links';

import { isBlocked, membersOf, messagesOf, otherSideOf } from './conversations';
import { type Conversation, MARKETPLACE_ID, type Message } from './records';

/**
 * The type leaves out only `TEXT`, so a new message type doesn't compile until it has a line here.
 */
const SUMMARIES: Record<Exclude<ChatMessageType, 'TEXT'>, string> = {
  IMAGE: 'Đã gửi hình ảnh',
  SHARE_CONTACT: 'Đã chia sẻ liên hệ',
  WARNING: 'Lưu ý khi giao dịch',
  OFFER: 'Trả giá cho mặt hàng',
  BID_OFFER: 'Đề nghị mức giá mới',
  REQUEST_UNLOCK_CONVERSATION: 'Yêu cầu mở khoá cuộc trò chuyện',
  PHONE_SHARING: 'Xin số điện thoại',
  INVOICE: 'Biên nhận mua hàng',
  ORDER: 'Đơn hàng có cập nhật mới',
};

/** A message in one line, for an inbox row or a push message. */
export const summaryOf = ({ messageType, text = '', summary }: Message) =>
  summary ?? (messageType === 'TEXT' ? text : SUMMARIES[messageType]);

/**
 * A person who isn't found gets an empty name, not an error.
 */
export const nameOf = (db: Db, personId: number) =>
  personId === MARKETPLACE_ID ? 'Morvani' : (db.people.find(({ id }) => id === personId)?.fullname ?? '');

/** Each side has a row of its own. */
export const rowIdOf = ({ id, sellerId }: Conversation, personId: number) => id * 10 + (personId === sellerId ? 1 : 2);

/**
 * The marketplace is tested first. Whoever isn't the buyer counts as seller, so this is meant for
 * members only.
 */
const sideOf = ({ buyerId }: Conversation, personId: number) =>
  buyerId === MARKETPLACE_ID ? 'ADMIN' : buyerId === personId ? 'BUY' : 'SELL';

/**
 * Counts only what the member may see, so the other side's copy of a card doesn't raise the
 * number.
 */
const unreadOf = (db: Db, conversation: Conversation, personId: number) =>
  messagesOf(db, conversation, personId).filter(({ unreadBy }) => unreadBy.includes(personId));

/**
 * Hiding works per member: a conversation that one side deleted stays in the other's inbox.
 */
export const inboxOf = (db: Db, personId: number) =>
  db.conversations.filter(each => membersOf(each).includes(personId) && !each.deletedBy.includes(personId));

export function inboxRow(backend: Backend, conversation: Conversation, personId: number): ConversationItem {
  const { db } = backend;
  const otherId = otherSideOf(conversation, personId);
  const item = db.items.find(({ id }) => id === conversation.itemId);
  // Takes the last stored message, whatever its `createdAt`, so the list's order matters. After a
  // card for one side, the two members can see different lines.
  const latest = messagesOf(db, conversation, personId).at(-1);
  // `updatedAt` comes from the latest visible message, or from the item when there is none.
  // Reading and muting leave it alone, so they don't move the row.
  return {
    id: rowIdOf(conversation, personId),
    conversationId: conversation.id,
    productId: conversation.itemId,
    transactionType: sideOf(conversation, personId),
    title: nameOf(db, otherId),
    avatar: pictureUrl(backend, db.people.find(({ id }) => id === otherId)?.avatar),
    latestMessage: latest ? escapeMarkdown(summaryOf(latest)) : '',
    numberOfUnreadMessages: unreadOf(db, conversation, personId).length,
    isBlocked: isBlocked(db, conversation),
    canNotification: !conversation.mutedBy.includes(personId),
    updatedAt: (latest?.createdAt ?? item?.createdAt)?.toISOString(),
    productThumbImage: pictureUrl(backend, item?.pictures[0]?.imageName) || undefined,
    sellerUserId: conversation.sellerId,
    buyerUserId: conversation.buyerId,
  };
}

export function unreadNumbersOf(db: Db, personId: number): Required<UnreadConversationNumbers> {
  const sides = inboxOf(db, personId)
    .filter(conversation => unreadOf(db, conversation, personId).length)
    .map(conversation => sideOf(conversation, personId));
  // Counts conversations, not messages. Unread rows of the kinds `SELL` and `ADMIN` give a total
  // of 2 with 0 buying and 1 selling.
  const count = (wanted: string) => sides.filter(side => side === wanted).length;
  return { total: sides.length, buying: count('BUY'), selling: count('SELL') };
}

export function markRead(db: Db, conversation: Conversation, personId: number): void {
  for (const message of unreadOf(db, conversation, personId)) {
    message.unreadBy = message.unreadBy.filter(id => id !== personId);
    // Stamped only if something was unread, so reopening a conversation already read isn't
    // reported as a change.
    conversation.touchedAt = new Date();
  }
}

/** Marks the inbox rows between two users as changed. */
export function touchConversations(db: Db, personId: number, otherId: number): void {
  // The stamp belongs to the conversation, so one call covers the rows of both members.
  inboxOf(db, personId)
    .filter(conversation => otherSideOf(conversation, personId) === otherId)
    .forEach(conversation => (conversation.touchedAt = new Date()));
}
