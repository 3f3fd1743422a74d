/*
 * Keeps one conversation's messages in a single list, fed by history pages, the user's outbox and
 * live arrivals. History answers and acknowledgements go through the helpers of mergeMessages,
 * while changes to outbox items are matched by guid. A live message passes through receive, which
 * drops it, shows it or files it under unshown. nextOffset counts over both lists, so a stored
 * message that is missing from both would make the next page start too early.
 */
import type { Action } from 'redux';

import { isSentBy } from '@/components/messages/messageRules';
import type { ApiError } from '@/models/ApiError';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import type { RequestStatus } from '@/models/RequestStatus';

import * as actions from './actions';
import { acknowledge, holds, isActionCard, isSameMessage, isStored, mergeNewest, mergeOlder } from './mergeMessages';

export interface ChatListState {
  /** Newest first. */
  listMessage: ChatMessage[];
  /** Messages that arrived live and show only with the history. They still shift its pages. */
  unshown: ChatMessage[];
  /** The first page has arrived. */
  hasLoaded: boolean;
  /** The oldest message is held. */
  last: boolean;
  /**
   * loadMore goes on only from SUCCESS, so REQUEST blocks a second page and FAILURE waits for a
   * retry.
   */
  status?: RequestStatus;
  error?: ApiError;
}

export const initState: ChatListState = { listMessage: [], unshown: [], hasLoaded: false, last: false };

/** The offset of the next older page: the number of distinct messages known to be on the server. */
export const nextOffset = ({ listMessage, unshown }: ChatListState) =>
  listMessage.filter(isStored).length + unshown.filter(message => !holds(listMessage, message)).length;

export function chatListReducer(state = initState, action: Action): ChatListState {
  const { listMessage } = state;
  const withList = (list: ChatMessage[]) => ({ ...state, listMessage: list });
  // Changes the entry with the same guid in place and keeps the order. A message without a guid
  // leaves the state untouched.
  const update = ({ guid }: ChatMessage, change: (entry: ChatMessage) => ChatMessage) =>
    guid ? withList(listMessage.map(entry => (entry.guid === guid ? change(entry) : entry))) : state;

  if (actions.ChatGetListRequestAction.match(action)) {
    return { ...state, status: 'REQUEST', error: undefined };
  }
  if (actions.ChatGetAnErrorAction.match(action)) {
    return { ...state, status: 'FAILURE', error: action.payload };
  }
  if (actions.ChatGetListSuccessAction.match(action)) {
    const { list, last } = action.payload;
    return { ...withList(mergeOlder(listMessage, list)), last, status: 'SUCCESS' };
  }
  if (actions.GetMessagesLostSuccessAction.match(action)) {
    const { list, last } = action.payload;
    // Uses hasLoaded from before this answer: the flag is false for the first page, and also for
    // an answer that reaches the oldest message.
    const merged = mergeNewest(listMessage, list, state.hasLoaded && !last);
    // Catching up stops at a held message and then reports last as false, which must not undo that
    // the oldest message is already held.
    return { ...withList(merged), hasLoaded: true, last: last || state.last, status: 'SUCCESS' };
  }
  if (actions.PushTextToQueueAction.match(action)) {
    const item = action.payload;
    // A known item is replaced just while it is SENDING, so a late photo update can't turn an
    // entry that is SENT or in ERROR back into a pending one.
    return holds(listMessage, item)
      ? update(item, entry => (entry.status === 'SENDING' ? item : entry))
      : withList([item, ...listMessage]);
  }
  if (actions.EmitTextSuccessAction.match(action)) {
    return withList(acknowledge(listMessage, action.payload));
  }
  if (actions.ChatUpdateImageMessageAction.match(action)) {
    return update(action.payload, () => action.payload);
  }
  if (actions.ChatRemoveAnMessageAction.match(action)) {
    return withList(listMessage.filter(entry => !isSameMessage(entry, action.payload)));
  }
  if (actions.ChatNewMessReceiveAction.match(action)) {
    return receive(state, action.payload.message, action.payload.currentUserId);
  }
  return state;
}

function receive(state: ChatListState, message: ChatMessage, userId: number): ChatListState {
  const { listMessage, unshown } = state;
  // A message for someone else isn't filed under unshown either, so it doesn't count towards the
  // next offset.
  if (message.onlyForUserId && Number(message.onlyForUserId) !== userId) {
    return state;
  }
  // A card passes even when it is held, because a new copy can bring a new state.
  if (!isActionCard(message) && holds(listMessage, message)) {
    return state;
  }
  if (!showsLive(message, userId)) {
    // Filed once, however often it arrives. With 2 and 1 held, a hidden message 3 makes the next
    // offset 3.
    return holds(unshown, message) ? state : { ...state, unshown: [message, ...unshown] };
  }
  // The older copy is taken out first, so card 1 arriving in the list 2, 1 gives 1, 2 and no
  // duplicate.
  return { ...state, listMessage: [message, ...listMessage.filter(entry => !isSameMessage(entry, message))] };
}

function showsLive(message: ChatMessage, userId: number): boolean {
  switch (message.messageType) {
    case 'TEXT':
    case 'SHARE_CONTACT':
      // An own text that is held under its guid doesn't get this far; one that isn't held waits
      // for the history.
      return !isSentBy(message, userId);
    case 'REQUEST_UNLOCK_CONVERSATION':
      // receive has already dropped requests meant for others, so a set value means this user.
      return !!message.onlyForUserId;
    default:
      return message.messageType === 'IMAGE' || isActionCard(message);
  }
}
