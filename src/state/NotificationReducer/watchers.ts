import { call, put, race, take } from 'typed-redux-saga';

import type { NotificationRecord } from '@/models/NotificationRecord';
import {
  clickAllNotificationService,
  getTotalUnreadNotificationService,
  maskAsReadANotificationService,
  readAllNotificationService,
} from '@/services/notifications/notificationServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { debounced, every, latest } from '@/state/core/watch';
import { syncFollows } from '@/state/FollowReducer/syncFollows';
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

const followerOf = ({ data: { followerId, following } }: NotificationRecord) => ({
  userId: followerId,
  followed: following,
});

/** An entry tells whether its follower is followed back. */
const notificationPages: typeof notificationList = {
  ...notificationList,
  fetchPage: request =>
    syncFollows(
      () => notificationList.fetchPage(request),
      outcome => (notificationList.ListSuccessAction.match(outcome) ? outcome.payload.rows.map(followerOf) : []),
    ),
};

export const fetchNotificationWatcher = [
  watchPages(notificationPages),
  debounced(UNREAD_COUNT_DEBOUNCE_MS, NotificationFetchUnreadAction, cancelOnUserChange(countUnread)),
  latest(NotificationReadAllAction, () => readAllNotificationService()),
  latest(NotificationClickAllAction, () => clickAllNotificationService()),
  every(MaskAsReadANotificationAction, ({ payload }) => maskAsReadANotificationService(payload)),
];
