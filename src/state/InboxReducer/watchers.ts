import { call, put, select } from 'typed-redux-saga';

import { ApiError } from '@/models/ApiError';
import {
  deleteABuyingConversationService,
  getListConversationsByLastModifiedService,
  getUnreadNumberOfConversationsService,
  toggleMuteChatNotificationService,
} from '@/services/inbox/inboxServices';
import { toastFailureOf } from '@/utils/toastFailureOf';

import { cancelOnUserChange } from '../core/cancelOnUserChange';
import { debounced, every, latest } from '../core/watch';
import { watchPages } from '../pagedList/watchPages';
import { appTokenSelector } from '../selectors';

import * as actions from './actions';
import { inboxList } from './inboxList';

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

const conversationsInFlight = new Set<number>();

function* toggleMute({ payload: conversationId }: ReturnType<typeof actions.ToggleMuteNotificationRequestAction>) {
  // The call flips the setting, so a second one would undo the first.
  if (conversationsInFlight.has(conversationId)) {
    return;
  }
  conversationsInFlight.add(conversationId);
  try {
    const { data } = yield* call(toggleMuteChatNotificationService, conversationId);
    if (!data) {
      throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
    }
    yield* put(actions.ToggleMuteNotificationSuccessAction({ ...data, conversationId }));
  } catch (error) {
    yield* put(actions.ToggleMuteNotificationFailureAction(conversationId, error as ApiError));
    toastFailureOf('Đổi thông báo tin nhắn', error as ApiError);
  } finally {
    conversationsInFlight.delete(conversationId);
  }
}

function* deleteConversation({ payload: id }: ReturnType<typeof actions.DeleteABuyingConversationRequestAction>) {
  try {
    yield* call(deleteABuyingConversationService, id);
    yield* put(actions.DeleteABuyingConversationSuccessAction(id));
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
