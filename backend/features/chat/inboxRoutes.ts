/*
 * Serves the inbox over HTTP: the paged list, the rows changed since a given time, the unread
 * numbers, and muting and deleting. Both lists share one sort order, which the answer with changes
 * depends on. Muting and deleting alter only the caller's entry in a conversation, and the other
 * member's row stays as it was.
 */
import {
  deleteABuyingConversationApi,
  getInboxListApi,
  getListConversationsByLastModifiedApi,
  getUnreadNumberOfConversationsApi,
  toggleMuteChatNotificationApi,
} from '@/services/inbox/inboxApis';

import type { Routes } from '../../core/backend';
import { list, ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';

import { conversationOf, otherSideOf } from './conversations';
import { inboxOf, inboxRow, markRead, rowIdOf, unreadNumbersOf } from './inbox';
import type { Conversation } from './records';

export const inboxRoutes: Routes = (app, backend) => {
  const { db } = backend;

  // ISO times in UTC sort as text in time order. Equal times fall back to the row id, so pages
  // don't shuffle between requests.
  const newestFirst = (conversations: Conversation[], personId: number) =>
    conversations
      .map(conversation => inboxRow(backend, conversation, personId))
      .sort((one, other) => String(other.updatedAt).localeCompare(String(one.updatedAt)) || other.id - one.id);

  route(app, getInboxListApi, ({ query, me }) => {
    const { chatUserId, chatProductId } = query;
    // A filter that is left out matches each conversation; given together, both must match.
    const found = inboxOf(db, me.id).filter(
      conversation =>
        (!chatUserId || otherSideOf(conversation, me.id) === Number(chatUserId)) &&
        (!chatProductId || conversation.itemId === Number(chatProductId)),
    );
    return page(newestFirst(found, me.id), query);
  });

  route(app, getListConversationsByLastModifiedApi, ({ body, me }) => {
    const since = new Date(String(body.lastRequestTime));
    // Comparisons with an invalid date are false, so without this check a bad time would look like
    // "nothing changed".
    if (Number.isNaN(since.getTime())) {
      throw new Refusal(400, 'Thời gian không hợp lệ');
    }
    const inbox = inboxOf(db, me.id);
    // Includes the exact moment, unlike the message test below: a repeated row does no harm, but a
    // missed one would stay outdated.
    const touched = inbox.filter(({ touchedAt }) => touchedAt && touchedAt >= since).map(({ id }) => id);
    const rows = newestFirst(inbox, me.id);
    // If only the third of four rows changed, the index is 2 and three rows go out. If none did,
    // it is -1 and the list is empty.
    const oldestChanged = rows.findLastIndex(
      ({ conversationId, updatedAt }) => new Date(String(updatedAt)) > since || touched.includes(conversationId),
    );
    // The app puts the answer on top of its list, so the rows above a changed one come along to keep the order.
    return list(rows.slice(0, oldestChanged + 1));
  });

  route(app, getUnreadNumberOfConversationsApi, ({ me }) => ok(unreadNumbersOf(db, me.id)));

  route(app, toggleMuteChatNotificationApi, ({ body, me }) => {
    const conversation = conversationOf(db, body.conversationId, me);
    const wasMuted = conversation.mutedBy.includes(me.id);
    conversation.mutedBy = wasMuted
      ? conversation.mutedBy.filter(id => id !== me.id)
      : [...conversation.mutedBy, me.id];
    conversation.touchedAt = new Date();
    // The state has just been flipped, so a conversation that was muted now notifies.
    return ok({ conversationId: conversation.id, canNotification: wasMuted });
  });

  route(app, deleteABuyingConversationApi, ({ body, me }) => {
    // Expects a row id, not a conversation id. A row already deleted isn't in the inbox, so a
    // second attempt gets the 404 too.
    const conversation = inboxOf(db, me.id).find(each => rowIdOf(each, me.id) === body.id);
    if (!conversation) {
      throw new Refusal(404, 'Không tìm thấy cuộc trò chuyện');
    }
    // Clears the old unread messages, so when a new message brings the row back, it counts from
    // that one.
    markRead(db, conversation, me.id);
    conversation.deletedBy.push(me.id);
    return ok();
  });
};
