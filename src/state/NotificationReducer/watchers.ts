import { call, put, race, take } from 'typed-redux-saga';

import {
  getTotalUnreadNotificationService,
  readAllNotificationService,
} from '@/services/notifications/notificationServices';

import { cancelOnUserChange } from '../cancelOnUserChange';
import { debounced, latest } from '../watch';

import {
  NotificationFailureAction,
  NotificationFetchUnreadAction,
  NotificationFetchUnreadSuccessAction,
  NotificationReadAllAction,
} from './actions';

const QUIET = 800;

function* countUnread() {
  try {
    const { answer } = yield* race({
      answer: call(() => getTotalUnreadNotificationService()),
      // A count from before would bring the badge back.
      read: take(NotificationReadAllAction.type),
    });
    if (answer) {
      yield* put(NotificationFetchUnreadSuccessAction(answer.data));
    }
  } catch (error) {
    yield* put(NotificationFailureAction(error));
  }
}

export function* fetchNotificationWatcher() {
  yield* debounced(QUIET, NotificationFetchUnreadAction, cancelOnUserChange(countUnread));
  yield* latest(NotificationReadAllAction, () => readAllNotificationService());
}
