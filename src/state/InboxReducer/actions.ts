import { createAction } from '@reduxjs/toolkit';

/** Some fields of a conversation's row, to lay over those in the lists. */
export const InboxReceiveNewInboxAction = createAction<object>('@@inbox/INBOX_RECEIVE_NEW_INBOX');
export const GetNumberOfUnreadRequestAction = createAction('@@inbox/CONVERSATIONS_UNREAD_NUMBER_REQUEST');

/** Conversations with unread messages; each number is absent until the backend has told it. */
export interface UnreadConversationNumbers {
  total?: number;
  buying?: number;
  selling?: number;
}

export const GetNumberOfUnreadSuccessAction = createAction<UnreadConversationNumbers>(
  '@@inbox/CONVERSATIONS_UNREAD_NUMBER_SUCCESS',
);
