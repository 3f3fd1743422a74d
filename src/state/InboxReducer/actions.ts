import { createAction } from '@reduxjs/toolkit';

import type { ApiError } from '@/models/ApiError';
import type { ConversationItem, MuteSetting, UnreadConversationNumbers } from '@/models/ConversationItem';
import { actionTypes } from '@/utils/actionTypes';

import { requestActions } from '../core/requestActions';

const InboxActionTypes = actionTypes('@@inbox/', [
  'INBOX_RECEIVE_NEW_INBOX',
  'INBOX_GET_LIST_BY_LAST_MODIFIED_REQUEST',
  'INBOX_CHANGE_ALL_BLOCK_ICON_STATUS',
  'TOGGLE_MUTE_NOTIFICATION_REQUEST',
  'TOGGLE_MUTE_NOTIFICATION_SUCCESS',
  'TOGGLE_MUTE_NOTIFICATION_FAILURE',
  'DELETE_A_BUYING_CONVERSATION_REQUEST',
  'DELETE_A_BUYING_CONVERSATION_SUCCESS',
  'DELETE_A_BUYING_CONVERSATION_FAILURE',
  'CONVERSATIONS_UNREAD_NUMBER_REQUEST',
  'CONVERSATIONS_UNREAD_NUMBER_SUCCESS',
  'SET_SCREEN_FOCUSED',
  'SET_VIEW_ONLY_UNREAD',
]);
const types = InboxActionTypes;

export type InboxTab = 'ALL' | 'BUYING' | 'SELLING';

/** A partial conversation row to merge into the inbox lists. */
export const InboxReceiveNewInboxAction = createAction<Partial<ConversationItem>>(types.INBOX_RECEIVE_NEW_INBOX);

export const [
  InboxGetListByLastModifiedRequestAction,
  InboxGetListByLastModifiedSuccessAction,
  InboxGetListByLastModifiedFailureAction,
] = requestActions<{ lastRequestTime: string }, ConversationItem[]>(types.INBOX_GET_LIST_BY_LAST_MODIFIED_REQUEST);

export const InboxChangeAllBlockIconStatusAction = createAction(
  types.INBOX_CHANGE_ALL_BLOCK_ICON_STATUS,
  (targetUser: number | string, status: boolean) => ({ payload: { targetUser, status } }),
);

/** Takes the `conversationId`. */
export const ToggleMuteNotificationRequestAction = createAction<number>(types.TOGGLE_MUTE_NOTIFICATION_REQUEST);
export const ToggleMuteNotificationSuccessAction = createAction<MuteSetting>(types.TOGGLE_MUTE_NOTIFICATION_SUCCESS);
export const ToggleMuteNotificationFailureAction = createAction(
  types.TOGGLE_MUTE_NOTIFICATION_FAILURE,
  (conversationId: number, error: ApiError) => ({ payload: { conversationId, error } }),
);

/** Takes the row's `id`. */
export const DeleteABuyingConversationRequestAction = createAction<number>(types.DELETE_A_BUYING_CONVERSATION_REQUEST);
export const DeleteABuyingConversationSuccessAction = createAction<number>(types.DELETE_A_BUYING_CONVERSATION_SUCCESS);
export const DeleteABuyingConversationFailureAction = createAction(
  types.DELETE_A_BUYING_CONVERSATION_FAILURE,
  (id: number, error: ApiError) => ({ payload: { id, error } }),
);

export const GetNumberOfUnreadRequestAction = createAction(types.CONVERSATIONS_UNREAD_NUMBER_REQUEST);
export const GetNumberOfUnreadSuccessAction = createAction<UnreadConversationNumbers>(
  types.CONVERSATIONS_UNREAD_NUMBER_SUCCESS,
);

export const SetScreenFocused = createAction<InboxTab>(types.SET_SCREEN_FOCUSED);
export const SetViewOnlyUnread = createAction<boolean>(types.SET_VIEW_ONLY_UNREAD);
