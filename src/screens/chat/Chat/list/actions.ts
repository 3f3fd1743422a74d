/*
 * Defines the actions through which history requests, the outbox and live arrivals change the
 * message list. chatListReducer handles them by each creator's match method, which also gives it
 * the type of the payload.
 */
import { createAction } from '@reduxjs/toolkit';

import type { ApiError } from '@/models/ApiError';
import type { ChatMessage, SendQueueItem } from '@/models/chat/ChatMessage';
import { actionTypes } from '@/utils/actionTypes';

const ChatActionTypes = actionTypes('@@chatV2/', [
  'CHAT_GET_LIST_REQUEST',
  'CHAT_GET_LIST_SUCCESS',
  'GET_MESSAGES_LOST_SUCCESS',
  'CHAT_GET_AN_ERROR',
  'PUSH_MESSAGE_TO_QUEUE',
  'EMIT_TEXT_SUCCESS',
  'CHAT_NEW_MESS_RECEIVE',
  'CHAT_UPDATE_AN_MESSAGE',
  'CHAT_REMOVE_AN_MESSAGE',
]);

export interface HistoryPage {
  list: ChatMessage[];
  /**
   * True when nothing older is left to ask for.
   */
  last: boolean;
}

export const ChatGetListRequestAction = createAction(ChatActionTypes.CHAT_GET_LIST_REQUEST);
/** The page before the oldest message held. */
export const ChatGetListSuccessAction = createAction<HistoryPage>(ChatActionTypes.CHAT_GET_LIST_SUCCESS);
/** The newest messages, reaching back to one that is held, if any is. */
export const GetMessagesLostSuccessAction = createAction<HistoryPage>(ChatActionTypes.GET_MESSAGES_LOST_SUCCESS);
export const ChatGetAnErrorAction = createAction<ApiError>(ChatActionTypes.CHAT_GET_AN_ERROR);

/** An item of the outbox, new or with changed photos. */
export const PushTextToQueueAction = createAction<SendQueueItem>(ChatActionTypes.PUSH_MESSAGE_TO_QUEUE);
/**
 * Carries a refusal too: the payload is either a guid with the server's id and 'SENT', or a guid
 * with 'ERROR'.
 */
export const EmitTextSuccessAction = createAction<ChatMessage>(ChatActionTypes.EMIT_TEXT_SUCCESS);
/**
 * The user's id travels along because the list's state doesn't hold it, and it decides whether the
 * message shows.
 */
export const ChatNewMessReceiveAction = createAction<{ message: ChatMessage; currentUserId: number }>(
  ChatActionTypes.CHAT_NEW_MESS_RECEIVE,
);
/**
 * Replaces the entry with the same guid; without a guid nothing changes.
 */
export const ChatUpdateImageMessageAction = createAction<ChatMessage>(ChatActionTypes.CHAT_UPDATE_AN_MESSAGE);
export const ChatRemoveAnMessageAction = createAction<ChatMessage>(ChatActionTypes.CHAT_REMOVE_AN_MESSAGE);
