import { createReducer } from '@reduxjs/toolkit';

import type { SendQueueItem } from '@/models/chat/ChatMessage';

import {
  ChatSendImageRequestAction,
  ChatSendTextRequestAction,
  ChatUpdateImageMessageAction,
  EmitTextSuccessAction,
  ReleaseSendingAction,
} from '../ChatReducer/actions';

import { PushMessageToQueueAction } from './actions';

interface SocketState {
  /** The outbox of all conversations, oldest first. */
  queuev2: SendQueueItem[];
  /** The item in flight. */
  sending?: SendQueueItem;
}

const initState: SocketState = { queuev2: [] };

function markInFlight(state: SocketState, { payload }: { payload: SendQueueItem }): void {
  state.sending = payload;
}

function release(state: SocketState): void {
  state.sending = undefined;
}

export const Socket = createReducer(initState, builder =>
  builder
    .addCase(PushMessageToQueueAction, (state, { payload }) => {
      state.queuev2.push(payload);
    })
    .addCase(ChatSendTextRequestAction, markInFlight)
    .addCase(ChatSendImageRequestAction, markInFlight)
    .addCase(ChatUpdateImageMessageAction, (state, { payload }) => {
      state.queuev2 = state.queuev2.map(item => (item.guid === payload.guid ? { ...item, ...payload } : item));
    })
    .addCase(ReleaseSendingAction, release)
    .addCase(EmitTextSuccessAction, (state, { payload: { guid } }) => {
      state.queuev2 = state.queuev2.filter(item => item.guid !== guid);
      // A late second answer for an earlier item must not free the next one.
      if (state.sending?.guid === guid) {
        state.sending = undefined;
      }
    }),
);
