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
import { watchPages } from '@/state/pagedList/watchPages';
import type { ValuesById } from '@/state/Toggles/actions';
import { syncToggles } from '@/state/Toggles/syncToggles';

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

/** An entry tells whether its follower is followed back, which corrects the value stored for them, if any. */
const notificationPages: typeof notificationList = {
  ...notificationList,
  fetchPage: request =>
    syncToggles(
      'follow',
      () => notificationList.fetchPage(request),
      (outcome, stored) =>
        notificationList.ListSuccessAction.match(outcome) ? followsIn(outcome.payload, stored) : {},
    ),
};

const followsIn = ({ rows }: { rows: NotificationRecord[] }, stored: ValuesById<'follow'>): ValuesById<'follow'> =>
  Object.fromEntries(
    rows.flatMap(({ data: { followerId = 0, following } }) =>
      stored[followerId] === undefined ? [] : [[followerId, !!following]],
    ),
  );

export const fetchNotificationWatcher = [
  watchPages(notificationPages),
  debounced(UNREAD_COUNT_DEBOUNCE_MS, NotificationFetchUnreadAction, cancelOnUserChange(countUnread)),
  latest(NotificationReadAllAction, () => readAllNotificationService()),
  latest(NotificationClickAllAction, () => clickAllNotificationService()),
  every(MaskAsReadANotificationAction, ({ payload }) => maskAsReadANotificationService(payload)),
];
