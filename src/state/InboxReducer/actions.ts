import { createAction } from '@reduxjs/toolkit';

/** A partial conversation row to merge into the inbox lists. */
export const InboxReceiveNewInboxAction = createAction<object>('@@inbox/INBOX_RECEIVE_NEW_INBOX');
export const GetNumberOfUnreadRequestAction = createAction('@@inbox/CONVERSATIONS_UNREAD_NUMBER_REQUEST');

/** Counts of conversations with unread messages; each is undefined until loaded. */
export interface UnreadConversationNumbers {
  total?: number;
  buying?: number;
  selling?: number;
}

export const GetNumberOfUnreadSuccessAction = createAction<UnreadConversationNumbers>(
  '@@inbox/CONVERSATIONS_UNREAD_NUMBER_SUCCESS',
);
