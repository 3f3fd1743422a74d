import { createReducer } from '@reduxjs/toolkit';

import type { UnreadConversationNumbers } from '@/models/ConversationItem';

import { ProfileSuccessAction } from '../MyProfile/actions';

import { GetNumberOfUnreadSuccessAction } from './actions';

interface InboxState {
  unreadConversationNumbers: UnreadConversationNumbers;
}

export const initState: InboxState = { unreadConversationNumbers: {} };

export const InboxReducer = createReducer(initState, builder =>
  builder
    .addCase(GetNumberOfUnreadSuccessAction, (state, { payload }) => {
      state.unreadConversationNumbers = payload;
    })
    .addCase(ProfileSuccessAction, (state, { payload }) => {
      state.unreadConversationNumbers.total = payload?.totalOfUnreadMessage;
    }),
);
