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
}

export const initState: NotificationState = notificationList.initState;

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

/** A page that was requested before an entry was opened doesn't know of it yet. */
function keepOpened(previous: NotificationRecord[], list: NotificationRecord[]): NotificationRecord[] {
  const opened = new Map(previous.map(({ id, clickedAt }) => [id, clickedAt]));
  return list.map(entry => {
    const clickedAt = entry.clickedAt || opened.get(entry.id);
    return clickedAt === entry.clickedAt ? entry : { ...entry, clickedAt };
  });
}

export function NotificationReducer(state: NotificationState = initState, action: UnknownAction): NotificationState {
  // The list's reducer keeps the fields that it doesn't know.
  const next = notificationList.reducer(state, action) as NotificationState;
  return notificationList.ListSuccessAction.match(action)
    ? { ...next, list: keepOpened(state.list, next.list) }
    : reduceMarks(next, action);
}
