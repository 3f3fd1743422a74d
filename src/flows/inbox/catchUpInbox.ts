import { GetNumberOfUnreadRequestAction, InboxGetListByLastModifiedRequestAction } from '@/state/InboxReducer/actions';
import { store } from '@/state/store';

/** Asks for the rows that changed after the newest one held. */
export function requestChangedRows(): void {
  // A row that began as a live update may have no time yet.
  const newest = store.getState().InboxReducer.list.find(({ updatedAt }) => updatedAt);
  const lastRequestTime = newest?.updatedAt || new Date().toISOString().replace(/\.\d+Z$/, 'Z');
  store.dispatch(InboxGetListByLastModifiedRequestAction({ lastRequestTime }));
}

/** Fetches what no live update has reported: the changed rows and the unread counts. */
export function catchUpInbox(): void {
  requestChangedRows();
  store.dispatch(GetNumberOfUnreadRequestAction());
}
