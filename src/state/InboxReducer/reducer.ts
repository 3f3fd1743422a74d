import { createReducer } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';

import type { UnreadConversationNumbers } from '@/models/ConversationItem';

import { ProfileSuccessAction } from '../MyProfile/actions';

import {
  GetNumberOfUnreadSuccessAction,
  InboxChangeAllBlockIconStatusAction,
  type InboxTab,
  SetScreenFocused,
  SetViewOnlyUnread,
  ToggleMuteNotificationFailureAction,
} from './actions';
import type { ConversationListState } from './conversationList';
import { inboxList } from './inboxList';

interface InboxState extends ConversationListState {
  unreadConversationNumbers: UnreadConversationNumbers;
  screenFocused: InboxTab;
  viewOnlyUnread: boolean;
}

const initState: InboxState = {
  ...inboxList.initState,
  unreadConversationNumbers: {},
  screenFocused: 'ALL',
  viewOnlyUnread: false,
};

const reduceInbox = createReducer(initState, builder =>
  builder
    .addCase(InboxChangeAllBlockIconStatusAction, (state, { payload: { targetUser, status } }) => {
      state.list
        .filter(({ sellerUserId, buyerUserId }) => [sellerUserId, buyerUserId].map(String).includes(String(targetUser)))
        .forEach(row => (row.isBlocked = status));
    })
    .addCase(ToggleMuteNotificationFailureAction, (state, { payload }) => {
      state.error = payload.error;
    })
    .addCase(GetNumberOfUnreadSuccessAction, (state, { payload }) => {
      state.unreadConversationNumbers = payload;
      if (payload.buying === 0 && payload.selling === 0) {
        state.viewOnlyUnread = false;
      }
    })
    .addCase(ProfileSuccessAction, (state, { payload }) => {
      state.unreadConversationNumbers.total = payload?.totalOfUnreadMessage;
    })
    .addCase(SetScreenFocused, (state, { payload }) => {
      state.screenFocused = payload;
    })
    .addCase(SetViewOnlyUnread, (state, { payload }) => {
      state.viewOnlyUnread = payload;
    }),
);

export const InboxReducer = (state: InboxState = initState, action: UnknownAction): InboxState =>
  // The list's reducer keeps the fields that it doesn't know.
  reduceInbox(inboxList.reducer(state, action) as InboxState, action);
