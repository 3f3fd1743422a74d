import { createReducer } from '@reduxjs/toolkit';

import type { ChatMessage } from '@/models/chat/ChatMessage';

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
  /** Copies of this run's outgoing messages, newest first. They outlast the outbox and the screen. */
  listMessage: ChatMessage[];
  error?: { message: string };
  sharePhoneToolTipsStatus: boolean;
}

const initState: ChatState = { listMessage: [], sharePhoneToolTipsStatus: false };

const copyOf = ({ listMessage }: ChatState, { guid }: ChatMessage) => listMessage.find(copy => copy.guid === guid);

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
    .addCase(EmitTextSuccessAction, updateCopy)
    .addCase(ChatRemoveAnMessageAction, (state, { payload }) => {
      state.listMessage = state.listMessage.filter(({ guid }) => guid !== payload.guid);
    })
    .addCase(ChatGetAnErrorAction, (state, { payload }) => {
      state.error = payload;
    }),
);
