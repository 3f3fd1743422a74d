import { createReducer } from '@reduxjs/toolkit';

import type { ChatMessage } from '@/models/chat/ChatMessage';
import { hasPhotoFailed } from '@/utils/chatImages';

import { PushMessageToQueueAction } from '../Socket/actions';

import {
  ChatGetAnErrorAction,
  ChatRemoveAnMessageAction,
  ChatSendImageRequestAction,
  ChatSendTextRequestAction,
  ChatUpdateImageMessageAction,
  EmitTextSuccessAction,
} from './actions';

interface ChatState {
  /** Copies of this run's outgoing messages, newest first. */
  listMessage: ChatMessage[];
  /** Messages that left the outbox refused or without some of their photos. Kept until the user sends them again. */
  failedMessages: ChatMessage[];
  error?: { message: string };
  sharePhoneToolTipsStatus: boolean;
}

const initState: ChatState = { listMessage: [], failedMessages: [], sharePhoneToolTipsStatus: false };

const copyOf = ({ listMessage }: ChatState, { guid }: ChatMessage) => listMessage.find(copy => copy.guid === guid);

const without = (messages: ChatMessage[], { guid }: ChatMessage) => messages.filter(other => other.guid !== guid);

/** An item restored at launch gets its copy when it is sent. */
function addCopy(state: ChatState, { payload }: { payload: ChatMessage }): void {
  if (!copyOf(state, payload)) {
    state.listMessage.unshift(payload);
  }
}

function updateCopy(state: ChatState, { payload }: { payload: ChatMessage }): void {
  state.listMessage = state.listMessage.map(copy => (copy.guid === payload.guid ? { ...copy, ...payload } : copy));
}

export const ChatReducer = createReducer(initState, builder =>
  builder
    .addCase(PushMessageToQueueAction, addCopy)
    .addCase(ChatSendTextRequestAction, addCopy)
    .addCase(ChatSendImageRequestAction, addCopy)
    .addCase(ChatUpdateImageMessageAction, updateCopy)
    .addCase(EmitTextSuccessAction, (state, action) => {
      updateCopy(state, action);
      const copy = copyOf(state, action.payload);
      state.failedMessages = without(state.failedMessages, action.payload);
      if (copy && (copy.status === 'ERROR' || copy.images?.some(hasPhotoFailed))) {
        state.failedMessages.unshift(copy);
      }
    })
    .addCase(ChatRemoveAnMessageAction, (state, { payload }) => {
      state.listMessage = without(state.listMessage, payload);
      state.failedMessages = without(state.failedMessages, payload);
    })
    .addCase(ChatGetAnErrorAction, (state, { payload }) => {
      state.error = payload;
    }),
);
