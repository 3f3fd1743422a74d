import type { Backend } from '../../../core/backend';
import type { Db } from '../../../core/db';
import { membersOf, otherSideOf, roomOf } from '../conversations';
import { type Draft, postMessage } from '../messages';
import type { Conversation, Message } from '../records';

import { detailOf, summaryOfAnswer } from './details';
import type { ChatRequest, Outcome, RequestKind } from './records';

const DAY_MS = 24 * 3600_000;

export type NewRequest = Pick<ChatRequest, 'kind' | 'askerId' | 'amount' | 'reason' | 'outcome'>;

/** Hands `store` each member's copy of a request. A later copy keeps the id of the one that it replaces. */
export function storeCopies(
  db: Db,
  conversation: Conversation,
  request: ChatRequest,
  store: (draft: Draft) => Message,
): void {
  const { kind, askerId, outcome, isReplaced, copyIds } = request;
  // An answer comes from the side that gave it; the app reloads its header by that.
  const senderId = outcome && !isReplaced ? otherSideOf(conversation, askerId) : askerId;
  for (const memberId of membersOf(conversation)) {
    const detail = detailOf(db, conversation, request, memberId);
    copyIds[memberId] = store({
      id: copyIds[memberId],
      messageType: kind,
      senderId,
      onlyForUserId: memberId,
      summary: summaryOfAnswer(request),
      detail,
    }).id;
  }
}

export function addRequest(db: Db, { id }: Conversation, fields: NewRequest, createdAt = new Date()): ChatRequest {
  const request = { ...fields, conversationId: id, createdAt, copyIds: {} };
  db.chatRequests.push(request);
  return request;
}

export const findOpenRequest = (db: Db, { id }: Conversation, kind: RequestKind, askerId: number) =>
  db.chatRequests.find(
    each => each.conversationId === id && each.kind === kind && each.askerId === askerId && !each.outcome,
  );

function postCopies(backend: Backend, conversation: Conversation, request: ChatRequest): void {
  const isNewOffer = request.kind === 'OFFER' && !request.outcome;
  // The new price is announced anyway.
  const notice = request.isReplaced ? 'NONE' : isNewOffer ? 'RECEIVE_NEW_OFFER' : 'CHAT';
  storeCopies(backend.db, conversation, request, draft => postMessage(backend, conversation, draft, notice));
}

export const postOutcome = (backend: Backend, conversation: Conversation, request: ChatRequest, outcome: Outcome) =>
  postCopies(backend, conversation, Object.assign(request, { outcome }));

/** Posts a request. It takes the place of the asker's unanswered one of its kind, so only the latest can be accepted. */
export function postRequest(backend: Backend, conversation: Conversation, fields: NewRequest): void {
  const { db } = backend;
  const open = findOpenRequest(db, conversation, fields.kind, fields.askerId);
  if (open && open.amount === fields.amount) {
    return postCopies(backend, conversation, Object.assign(open, fields, { createdAt: new Date() }));
  }
  // Another price gets cards of its own, or an answer to the old card would accept a price that its reader never saw.
  if (open) {
    postOutcome(backend, conversation, Object.assign(open, { isReplaced: true }), 'rejected');
  }
  postCopies(backend, conversation, addRequest(db, conversation, fields));
}

/** Rejects the offers that have gone unanswered for a day. */
export function rejectExpiredOffers(backend: Backend): void {
  const { db } = backend;
  for (const request of db.chatRequests) {
    if (request.kind === 'OFFER' && !request.outcome && Date.now() - request.createdAt.getTime() >= DAY_MS) {
      const conversation = db.conversations.find(({ id }) => id === request.conversationId);
      if (conversation) {
        postOutcome(backend, conversation, Object.assign(request, { isExpired: true }), 'rejected');
      }
    }
  }
}

export function setLockStatus({ live }: Backend, conversation: Conversation, status: Conversation['status']): void {
  conversation.status = status;
  live.toRoom(roomOf(conversation), 'ON_LOCK_CONVERSATION', { conversationId: conversation.id });
}
