// Every list here is newest first.
import type { ChatMessage } from '@/models/chat/ChatMessage';
import { isDeepEqual } from '@/utils/isDeepEqual';

const ACTION_CARDS = ['INVOICE', 'ORDER', 'OFFER', 'PHONE_SHARING', 'BID_OFFER', 'REQUEST_UNLOCK_CONVERSATION'];

/** A new copy of a card replaces the old one at the newest end. Other messages never move. */
export const isActionCard = ({ messageType = '' }: ChatMessage) => ACTION_CARDS.includes(messageType);

/** Only a stored message's `id` is a message id. */
export const isStored = ({ status }: ChatMessage) => !status || status === 'SENT';

export const isSameMessage = (a: ChatMessage, b: ChatMessage) =>
  a.guid && a.guid === b.guid ? true : isStored(a) && isStored(b) && a.id != null && String(a.id) === String(b.id);

export const holds = (list: ChatMessage[], message: ChatMessage) => list.some(entry => isSameMessage(entry, message));

/** Keeps the entry's identity if nothing changed, and the local photos of an own message. */
function refresh(entry: ChatMessage | undefined, stored: ChatMessage): ChatMessage {
  if (entry?.status) {
    return entry.status === 'SENT' ? entry : { ...entry, id: stored.id, status: 'SENT' };
  }
  return entry && isDeepEqual(entry, stored) ? entry : stored;
}

/**
 * Updates an outgoing message from its acknowledgement. Whatever the server stored before it moves below it, and
 * messages that are still pending stay above.
 */
export function acknowledge(held: ChatMessage[], ack: ChatMessage): ChatMessage[] {
  const index = held.findIndex(({ guid }) => guid && guid === ack.guid);
  const entry = held[index];
  if (!entry) {
    return held;
  }
  const message = { ...entry, ...ack, images: entry.images };
  const above = held.slice(0, index);
  // A message that the history has brought already stands in its place.
  const isOlder = (other: ChatMessage) =>
    !isStored(entry) && isStored(message) && isStored(other) && Number(other.id) < Number(message.id);
  return [
    ...above.filter(other => !isOlder(other)),
    message,
    ...above.filter(other => isOlder(other)),
    ...held.slice(index + 1),
  ];
}

/** Refused messages at the old end of `held` may be older than some of the page. */
export function mergeOlder(held: ChatMessage[], page: ChatMessage[]): ChatMessage[] {
  const end = held.findLastIndex(entry => entry.status !== 'ERROR') + 1;
  const older = page.filter(message => !holds(held, message));
  return [...held.slice(0, end), ...held.slice(end).reduce(insertByTime, older)];
}

/**
 * Puts the server's newest messages, in its order, in place of the stretch of `held` that they cover. Without
 * `holdsOlder`, every held message that they lack is newer than they are.
 */
export function mergeNewest(held: ChatMessage[], newest: ChatMessage[], holdsOlder: boolean): ChatMessage[] {
  const stretch = newest.map(stored =>
    refresh(
      held.find(entry => isSameMessage(entry, stored)),
      stored,
    ),
  );
  const joint = held.findLastIndex(entry => isStored(entry) && !isActionCard(entry) && holds(newest, entry));
  const isOlder = (entry: ChatMessage, index: number) => holdsOlder && index > joint && isStored(entry);
  const isLeft = (entry: ChatMessage) => entry.status !== 'ERROR' && !holds(newest, entry);
  const merged = [
    ...held.filter((entry, index) => isLeft(entry) && !isOlder(entry, index)),
    ...stretch,
    ...held.filter((entry, index) => isLeft(entry) && isOlder(entry, index)),
  ];
  return held.filter(entry => entry.status === 'ERROR' && !holds(newest, entry)).reduce(insertByTime, merged);
}

/** The server has no place for a refused message, so its time gives it one. */
function insertByTime(list: ChatMessage[], message: ChatMessage): ChatMessage[] {
  const time = Date.parse(message.createdAt ?? '');
  const older = list.findIndex(({ createdAt = '' }) => Date.parse(createdAt) <= time);
  return older < 0 ? [...list, message] : [...list.slice(0, older), message, ...list.slice(older)];
}
