import type { ChatMessage } from '@/models/chat/ChatMessage';

import type { Backend } from '../../core/backend';
import { type Db, nextId } from '../../core/db';
import { notify } from '../notifications/notify';
import { pictureUrl } from '../pictures/links';

import { isVisibleTo, membersOf, roomOf } from './conversations';
import { inboxRow, markRead, nameOf, summaryOf } from './inbox';
import type { Conversation, Message } from './records';

/** The notification that a message sends; "NONE" if another one tells the same. */
export type MessageNotice = 'CHAT' | 'RECEIVE_NEW_OFFER' | 'NONE';

/** With the `id` of a stored message it is that message's new copy, which replaces it at the newest end. */
export type Draft = Pick<Message, 'messageType' | 'senderId'> &
  Partial<Pick<Message, 'id' | 'guid' | 'onlyForUserId' | 'text' | 'summary' | 'detail'>>;

const PICTURE_FIELDS = ['avatar', 'sellerAvatar', 'productThumb'];

/** A card stores its pictures by name, because sample data is made before the backend has an address. */
const withPictureUrls = (backend: Backend, detail: object): unknown =>
  JSON.parse(JSON.stringify(detail), (field, value) =>
    PICTURE_FIELDS.includes(field) ? pictureUrl(backend, value) : value,
  );

/** A message as the app receives it. */
export function toChatMessage(backend: Backend, message: Message): ChatMessage {
  const { id, guid, conversationId, messageType, senderId, onlyForUserId, text, detail, createdAt } = message;
  return {
    id,
    guid,
    conversationId,
    messageType,
    senderId,
    onlyForUserId,
    text,
    detail: detail && withPictureUrls(backend, detail),
    createdAt: createdAt.toISOString(),
  };
}

/** Stores a message without telling anybody, as sample data does. */
export function storeMessage(db: Db, conversation: Conversation, draft: Draft, createdAt = new Date()): Message {
  const id = draft.id ?? nextId(db.messages);
  const receivers = membersOf(conversation).filter(personId => isVisibleTo(draft, personId));
  const unreadBy = receivers.filter(personId => personId !== draft.senderId);
  const message = { ...draft, id, conversationId: conversation.id, createdAt, unreadBy };
  const replaced = db.messages.findIndex(each => each.id === id);
  if (replaced >= 0) {
    db.messages.splice(replaced, 1);
  }
  db.messages.push(message);
  conversation.deletedBy = conversation.deletedBy.filter(personId => !receivers.includes(personId));
  return message;
}

/**
 * Stores a message and delivers it to each member who may see it: to an open chat, to the inbox and, unless the member
 * sent it or muted the conversation, by push. Post an action card once per side, each with its `onlyForUserId`.
 */
export function postMessage(
  backend: Backend,
  conversation: Conversation,
  draft: Draft,
  notice: MessageNotice = 'CHAT',
): Message {
  const { db, live } = backend;
  const message = storeMessage(db, conversation, draft);
  const room = roomOf(conversation);
  const receivers = db.people.filter(({ id }) => membersOf(conversation).includes(id) && isVisibleTo(message, id));

  for (const person of receivers) {
    for (const socket of live.socketsIn(room, person.id)) {
      socket.emit('ON_MESSAGE', toChatMessage(backend, message));
      markRead(db, conversation, person.id);
    }
    live.toPerson(person.id, 'ON_INBOX', inboxRow(backend, conversation, person.id));
    if (notice !== 'NONE' && person.id !== message.senderId && !conversation.mutedBy.includes(person.id)) {
      notify(backend, person.id, {
        kind: notice,
        title: nameOf(db, message.senderId),
        text: summaryOf(message),
        image: db.items.find(({ id }) => id === conversation.itemId)?.pictures[0]?.imageName,
        cornerImage: db.people.find(({ id }) => id === message.senderId)?.avatar,
        data: { conversationId: conversation.id },
      });
    }
  }
  return message;
}
