import { call, put, race, take } from 'typed-redux-saga';

import {
  clickAllNotificationService,
  getTotalUnreadNotificationService,
  maskAsReadANotificationService,
  readAllNotificationService,
} from '@/services/notifications/notificationServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { debounced, every, latest } from '@/state/core/watch';
import { watchPages } from '@/state/pagedList/watchPages';

import {
  MaskAsReadANotificationAction,
  NotificationClickAllAction,
  NotificationFetchUnreadAction,
  NotificationFetchUnreadSuccessAction,
  NotificationReadAllAction,
} from './actions';
import { notificationList } from './notificationList';

const UNREAD_COUNT_DEBOUNCE_MS = 800;

/** On failure the badge keeps the last count. */
function* countUnread() {
  const { response } = yield* race({
    response: call(() => getTotalUnreadNotificationService()),
    // A stale count would bring the badge back.
    read: take(NotificationReadAllAction.type),
  });
  if (response) {
    yield* put(NotificationFetchUnreadSuccessAction(response.data));
  }
}

export const fetchNotificationWatcher = [
  watchPages(notificationList),
  debounced(UNREAD_COUNT_DEBOUNCE_MS, NotificationFetchUnreadAction, cancelOnUserChange(countUnread)),
  latest(NotificationReadAllAction, () => readAllNotificationService()),
  latest(NotificationClickAllAction, () => clickAllNotificationService()),
  every(MaskAsReadANotificationAction, ({ payload }) => maskAsReadANotificationService(payload)),
];
