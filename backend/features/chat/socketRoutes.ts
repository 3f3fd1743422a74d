/*
 * Handles the chat events that arrive over the live connection. Joining a room also marks the
 * conversation as read. Text and picture messages are first reduced to a draft, or to `undefined`
 * when nothing usable was sent, and then share `receive`, which stores the message and builds the
 * acknowledgement.
 */
import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { Refusal } from '../../core/responses';

import { checkWritable, conversationOf, findConversation, roomOf } from './conversations';
import { markRead } from './inbox';
import { type Draft, postMessage, toChatMessage } from './messages';

const isFilled = (value: unknown): value is string => typeof value === 'string' && value.trim() !== '';

export const chatSocketRoutes: Routes = (_app, backend) => {
  const { db, live } = backend;

  live.on('JOIN_ROOM', ({ id }, person, socket) => {
    // An id for which no conversation is found is ignored without an answer.
    const conversation = findConversation(db, id, person);
    if (conversation) {
      socket.join(roomOf(conversation));
      markRead(db, conversation, person.id);
    }
  });
  // Leaving needs no lookup, so it doesn't depend on the conversation still being found.
  live.on('LEAVE_ROOM', ({ id }, _person, socket) => socket.leave(`conversation:${Number(id)}`));

  /** A phone sends a message again when it missed the acknowledgement, so a known `guid` is only acknowledged. */
  function receive({ id, guid }: Record<string, unknown>, sender: Person, content?: Omit<Draft, 'senderId'>) {
    try {
      // This lookup is inside the `try`, so its refusal also becomes a FAILURE acknowledgement.
      const conversation = conversationOf(db, id, sender);
      if (!isFilled(guid) || !content) {
        throw new Refusal(400, 'Tin nhắn không hợp lệ');
      }
      // The sender is part of the key, so equal guids from two people don't collide.
      let message = db.messages.find(each => each.guid === guid && each.senderId === sender.id);
      if (!message) {
        // Only a new message needs a writable conversation; one that was stored earlier is still
        // acknowledged after writing has been closed.
        checkWritable(db, conversation);
        message = postMessage(backend, conversation, { ...content, guid, senderId: sender.id });
      }
      const { id: messageId, ...stored } = toChatMessage(backend, message);
      return { ...stored, ackStatus: 'SUCCESS', messageId };
    } catch (error) {
      // Only a refusal is answered; other errors are passed on to the caller.
      if (error instanceof Refusal) {
        return { ackStatus: 'FAILURE', guid };
      }
      throw error;
    }
  }

  live.answer('NEW_TEXT_MESSAGE', (payload, person) => {
    const { text } = payload;
    return receive(payload, person, isFilled(text) ? { messageType: 'TEXT', text } : undefined);
  });

  // Wrapping and flattening accepts one name as well as a list: 'a' gives ['a'], and ['a', '',
  // 'b'] gives ['a', 'b'].
  live.answer('NEW_IMAGE_MESSAGE', (payload, person) => {
    // A photo that couldn't be uploaded has an empty name.
    const detail = [payload.imageNames].flat().filter(isFilled);
    // With no usable name left there is no content, so `receive` answers FAILURE.
    return receive(payload, person, detail.length ? { messageType: 'IMAGE', detail } : undefined);
  });
};
