import { call, put, select } from 'typed-redux-saga';

import type { ApiError } from '@/models/ApiError';
import {
  deleteABuyingConversationService,
  getListConversationsByLastModifiedService,
  getUnreadNumberOfConversationsService,
} from '@/services/inbox/inboxServices';
import { toastFailureOf } from '@/utils/toastFailureOf';

import { cancelOnUserChange } from '../core/cancelOnUserChange';
import { debounced, every, latest } from '../core/watch';
import { watchPages } from '../pagedList/watchPages';
import { appTokenSelector } from '../selectors';
import type { RootState } from '../store';
import { sendToggle } from '../Toggles/sendToggle';

import * as actions from './actions';
import { inboxList } from './inboxList';
import { notificationCall } from './notificationCall';

const UNREAD_DEBOUNCE_MS = 800;

function* loadModified({ payload }: ReturnType<typeof actions.InboxGetListByLastModifiedRequestAction>) {
  try {
    const { dataArray } = yield* call(getListConversationsByLastModifiedService, payload);
    yield* put(actions.InboxGetListByLastModifiedSuccessAction(dataArray ?? []));
  } catch (error) {
    yield* put(actions.InboxGetListByLastModifiedFailureAction(error));
  }
}

/** On failure the last counts are kept. */
function* loadUnreadNumbers() {
  // The user may have signed out during the debounce.
  if (!(yield* select(appTokenSelector.selector))) {
    return;
  }
  const { data } = yield* call(() => getUnreadNumberOfConversationsService());
  if (data) {
    yield* put(actions.GetNumberOfUnreadSuccessAction(data));
  }
}

const isNotified = (conversationId: number) => (state: RootState) =>
  [state.InboxReducer, state.ConversationsByUser, state.ConversationsByProduct]
    .flatMap(({ list }) => list)
    .find(row => row.conversationId === conversationId)?.canNotification !== false;

function* toggleMute({ payload: conversationId }: ReturnType<typeof actions.ToggleMuteNotificationRequestAction>) {
  const current = yield* select(isNotified(conversationId));
  const { onFailure, ...notification } = notificationCall(conversationId);
  const reportFailure = (error: ApiError) => {
    onFailure(error);
    toastFailureOf('Đổi thông báo tin nhắn', error);
  };
  yield* call(() => sendToggle({ ...notification, onFailure: reportFailure }, !current, current));
}

function* deleteConversation({ payload: id }: ReturnType<typeof actions.DeleteABuyingConversationRequestAction>) {
  try {
    yield* call(deleteABuyingConversationService, id);
    yield* put(actions.DeleteABuyingConversationSuccessAction(id));
    // It may have been unread.
    yield* put(actions.GetNumberOfUnreadRequestAction());
  } catch (error) {
    yield* put(actions.DeleteABuyingConversationFailureAction(id, error as ApiError));
    toastFailureOf('Xoá cuộc hội thoại', error as ApiError);
  }
}

export const inboxWatcher = [
  watchPages(inboxList),
  latest(actions.InboxGetListByLastModifiedRequestAction, cancelOnUserChange(loadModified)),
  debounced(UNREAD_DEBOUNCE_MS, actions.GetNumberOfUnreadRequestAction, cancelOnUserChange(loadUnreadNumbers)),
  // Each write ends its own row's in-flight mark, so none may cancel another.
  every(actions.ToggleMuteNotificationRequestAction, cancelOnUserChange(toggleMute)),
  every(actions.DeleteABuyingConversationRequestAction, cancelOnUserChange(deleteConversation)),
];
