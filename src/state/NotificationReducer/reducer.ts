import { createReducer } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';

import type { NotificationRecord } from '@/models/NotificationRecord';

import type { PagedListState } from '../pagedList/createPagedList';

import {
  MaskAsReadANotificationAction,
  NotificationClickAllAction,
  NotificationFetchUnreadSuccessAction,
  NotificationReadAllAction,
} from './actions';
import { notificationList } from './notificationList';

interface NotificationState extends PagedListState<NotificationRecord> {
  /** The unseen count as a string: empty if the server returned zero, "0" after marking all as read. */
  notifyBadge?: string;
  /** When the latest page was requested. */
  requestedAt?: string;
}

const initState: NotificationState = notificationList.initState;

const reduceMarks = createReducer(initState, builder =>
  builder
    .addCase(NotificationFetchUnreadSuccessAction, (state, { payload }) => {
      state.notifyBadge = String(Number(payload?.numberUnreadNotification) || '');
    })
    .addCase(NotificationReadAllAction, state => {
      state.notifyBadge = '0';
    })
    .addCase(NotificationClickAllAction, state => {
      const clickedAt = new Date().toISOString();
      state.list.forEach(entry => (entry.clickedAt ||= clickedAt));
    })
    .addCase(MaskAsReadANotificationAction, (state, { payload: id }) => {
      const entry = state.list.find(each => each.id === id);
      if (entry) {
        entry.clickedAt = new Date().toISOString();
      }
    }),
);

/** A page doesn't know of an entry that was opened after it had been requested. */
function keepOpened({ list, requestedAt = '' }: NotificationState, loaded: NotificationRecord[]): NotificationRecord[] {
  const openedSince = new Map(
    list.filter(({ clickedAt }) => clickedAt && clickedAt >= requestedAt).map(({ id, clickedAt }) => [id, clickedAt]),
  );
  return loaded.map(entry => {
    const clickedAt = openedSince.get(entry.id);
    return clickedAt && !entry.clickedAt ? { ...entry, clickedAt } : entry;
  });
}

export function NotificationReducer(state: NotificationState = initState, action: UnknownAction): NotificationState {
  // The list's reducer keeps the fields that it doesn't know.
  const next = notificationList.reducer(state, action) as NotificationState;
  if (notificationList.ListRequestAction.match(action)) {
    return { ...next, requestedAt: new Date().toISOString() };
  }
  return notificationList.ListSuccessAction.match(action)
    ? { ...next, list: keepOpened(state, next.list) }
    : reduceMarks(next, action);
}
