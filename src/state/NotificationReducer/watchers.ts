import { call, put, race, take } from 'typed-redux-saga';

import {
  getTotalUnreadNotificationService,
  readAllNotificationService,
} from '@/services/notifications/notificationServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { debounced, latest } from '@/state/core/watch';

import {
  NotificationFailureAction,
  NotificationFetchUnreadAction,
  NotificationFetchUnreadSuccessAction,
  NotificationReadAllAction,
} from './actions';

const UNREAD_COUNT_DEBOUNCE_MS = 800;

function* countUnread() {
  try {
    const { response } = yield* race({
      response: call(() => getTotalUnreadNotificationService()),
      // A stale count would bring the badge back.
      read: take(NotificationReadAllAction.type),
    });
    if (response) {
      yield* put(NotificationFetchUnreadSuccessAction(response.data));
    }
  } catch (error) {
    yield* put(NotificationFailureAction(error));
  }
}

export function* fetchNotificationWatcher() {
  yield* debounced(UNREAD_COUNT_DEBOUNCE_MS, NotificationFetchUnreadAction, cancelOnUserChange(countUnread));
  yield* latest(NotificationReadAllAction, () => readAllNotificationService());
}
