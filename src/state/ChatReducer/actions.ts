import { createAction } from '@reduxjs/toolkit';

import type { ChatMessage, SendQueueItem } from '@/models/chat/ChatMessage';
import { actionTypes } from '@/utils/actionTypes';

const ChatActionTypes = actionTypes('@@chat/', [
  'CHAT_SEND_TEXT_MESSAGE',
  'CHAT_SEND_IMAGE_REQUEST',
  'CHAT_UPDATE_AN_MESSAGE',
  'CHAT_REMOVE_AN_MESSAGE',
  'CHAT_GET_AN_ERROR',
  'EMIT_TEXT_SUCCESS',
  'RELEASE_SENDING',
]);

/** These two mark the item as in flight. */
export const ChatSendTextRequestAction = createAction<SendQueueItem>(ChatActionTypes.CHAT_SEND_TEXT_MESSAGE);
export const ChatSendImageRequestAction = createAction<SendQueueItem>(ChatActionTypes.CHAT_SEND_IMAGE_REQUEST);
/** The attempt is over and the item stays queued. */
export const ReleaseSendingAction = createAction(ChatActionTypes.RELEASE_SENDING);
/** The item is finished, as "SENT" or as "ERROR". */
export const EmitTextSuccessAction = createAction<ChatMessage>(ChatActionTypes.EMIT_TEXT_SUCCESS);

/** Lays the given fields over the message with that `guid`. */
export const ChatUpdateImageMessageAction = createAction<Pick<SendQueueItem, 'guid' | 'images' | 'imageNames'>>(
  ChatActionTypes.CHAT_UPDATE_AN_MESSAGE,
);
export const ChatRemoveAnMessageAction = createAction<Pick<ChatMessage, 'guid'>>(
  ChatActionTypes.CHAT_REMOVE_AN_MESSAGE,
);
export const ChatGetAnErrorAction = createAction<{ message: string }>(ChatActionTypes.CHAT_GET_AN_ERROR);
