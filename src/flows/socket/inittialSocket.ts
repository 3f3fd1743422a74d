/*
 * Opens the chat connection for the stored token and turns its events into store actions,
 * `AppEvents` and replies to pings. Status changes and reconnect attempts reach the store through
 * the callbacks given to `connectSocket`, whereas inbox rows and pings have listeners on the
 * connection itself. A refused connection leads to a profile request.
 */
import { getUserProfileService } from '@/services/profile/profileServices';
import { isRenewalPostponed, isRenewingSession } from '@/services/sessionRenewal';
import { CHAT_EVENT, ONLINE_STATUS_EVENT } from '@/services/socket/events';
import { connectSocket, getSocket } from '@/services/socket/socketClient';
import { GetNumberOfUnreadRequestAction, InboxReceiveNewInboxAction } from '@/state/InboxReducer/actions';
import { appTokenSelector, userProfileIdSelector } from '@/state/selectors';
import { ChangeStatusAction, ReconnectAttempAction } from '@/state/Socket/actions';
import { store } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { catchUpInbox } from '../inbox/catchUpInbox';

/** Connects with the session's token and feeds the connection's events into the store. */
export function inittialSocket(): void {
  const token = appTokenSelector.selector(store.getState());
  // A second call leaves the existing connection alone, but still sets the status to 'error'.
  if (!token || getSocket()) {
    store.dispatch(ChangeStatusAction('error'));
    return;
  }
  const connection = connectSocket(token, {
    onStatus: status => store.dispatch(ChangeStatusAction(status)),
    onReconnectAttempt: attempt => store.dispatch(ReconnectAttempAction(attempt)),
    onRefused: renewIfExpired,
  });
  // Fires again after each reconnect, so whatever arrived during the interruption is caught up on.
  connection.on('connect', () => {
    catchUpInbox();
    reportChange();
    emitter.emit(AppEvents.CONNECTION_RETURNED);
  });
  connection.on(CHAT_EVENT.ON_INBOX, receiveInbox);
  // Listeners run in the order they were added, so the change is reported after `receiveInbox` has
  // dispatched the row.
  connection.on(CHAT_EVENT.ON_INBOX, reportChange);
  connection.on(ONLINE_STATUS_EVENT.PING, answerPing);
}

const reportChange = () => emitter.emit(AppEvents.INBOX_CHANGED);

/** A request in the user's name renews an expired session, and the new token opens a new connection. */
function renewIfExpired(): void {
  if (!isRenewingSession() && !isRenewalPostponed()) {
    // The response isn't used, and the empty catch keeps a failure from becoming an unhandled
    // rejection.
    getUserProfileService().catch(() => undefined);
  }
}

/**
 * An exception thrown here would keep the listener added after this one from running, so it is
 * caught and logged.
 */
function receiveInbox(row: object): void {
  try {
    store.dispatch(InboxReceiveNewInboxAction({ ...row }));
    store.dispatch(GetNumberOfUnreadRequestAction());
  } catch (error) {
    console.log('error ON_INBOX', (error as Error).message);
  }
}

/**
 * Before the profile has an id, a ping stays unanswered. `userId` comes last, so it overrides the
 * one in the ping: `{ at: 2, userId: 0 }` is returned as `{ at: 2, userId: 7 }` for user 7.
 */
function answerPing(ping: object): void {
  const userId = userProfileIdSelector.selector(store.getState());
  if (userId) {
    getSocket()?.emit(ONLINE_STATUS_EVENT.PONG, { ...ping, userId });
  }
}
