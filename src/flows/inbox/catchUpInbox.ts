import { GetNumberOfUnreadRequestAction, InboxGetListByLastModifiedRequestAction } from '@/state/InboxReducer/actions';
import { store } from '@/state/store';

/** Asks for the rows that changed after the newest one held. */
export function requestChangedRows(): void {
  const [newest] = store.getState().InboxReducer.list;
  const lastRequestTime = newest?.updatedAt || new Date().toISOString().replace(/\.\d+Z$/, 'Z');
  store.dispatch(InboxGetListByLastModifiedRequestAction({ lastRequestTime }));
}

/** Fetches what no live update has reported: the changed rows and the unread counts. */
export function catchUpInbox(): void {
  requestChangedRows();
  store.dispatch(GetNumberOfUnreadRequestAction());
}
