/*
 * Runs `inittialSocket` and the socket client against a real socket.io server in the same process.
 * The server logs what it receives in `received`, while a spy on the store's dispatch collects
 * status changes in `statuses` and still passes the actions on. Tests connect, provoke events or
 * interruptions from the server's side, and wait with `until` or `flushEvents` before they
 * compare. The socket outlives a test unless it is closed, so it is disconnected and cleared after
 * each one.
 */
import type { AddressInfo } from 'node:net';

import type { UnknownAction } from 'redux';
import { Server, type Socket as ServerSocket } from 'socket.io';

import {
  clearSocket,
  defaultOpts,
  disconnectSocket,
  getSocket,
  joinBiddingRoom,
  joinRoom,
  leaveBiddingRoom,
  leaveRoom,
  onlineStatusListener,
  onlineStatusRemoveListener,
} from '@/services/socket/socketClient';
import { LoginSuccessAction } from '@/state/Login/actions';
import { ProfileSuccessAction, SignOutSuccessAction } from '@/state/MyProfile/actions';
import { initState } from '@/state/MyProfile/reducer';
import { store } from '@/state/store';
import { pause, until } from '@/testing/realTime';

import { inittialSocket } from './inittialSocket';

/**
 * Jest hoists the mock factory above the imports and lets it refer to outer variables only if
 * their names start with `mock`.
 */
let mockUrl = '';

jest.mock('@/platform/buildSettings/settings', () => ({
  // A getter, because the port is known only once `beforeAll` has started the server; a plain
  // value would stay empty.
  get CHAT_SOCKET_URL() {
    return mockUrl;
  },
}));

let server: Server;
let serverSocket: ServerSocket;
let received: string[];
let isBusy = false;
let statuses: unknown[];
let dispatch: jest.SpyInstance;

/** Events arrive in order, so once the echo is acknowledged the server has received all earlier ones. */
async function flushEvents() {
  // ECHO is sent without data, so the server gets the acknowledgement callback as its first
  // argument and calls it there.
  const onEcho = jest.fn();
  getSocket()!.emit('ECHO', onEcho);
  await until(() => onEcho.mock.calls.length);
}

async function connect() {
  inittialSocket();
  await until(() => getSocket()?.connected);
  await flushEvents();
}

/**
 * Closing the transport is an interruption after which socket.io reconnects by itself, unlike
 * `serverSocket.disconnect()`. The wait for the loss comes first, since the old connection could
 * otherwise pass for the new one. `received` is emptied beforehand, so it then holds just what the
 * reconnect sent.
 */
async function reconnect() {
  received = [];
  serverSocket.conn.close();
  await until(() => !getSocket()?.connected);
  await until(() => getSocket()?.connected);
  await flushEvents();
}

beforeAll(() => {
  // Set before the first connection, so that the reconnecting tests wait about 10 ms instead of
  // the usual delay.
  defaultOpts.reconnectionDelay = 10;
  // Port 0 lets the system pick a free port, which the next line reads back.
  server = new Server(0);
  mockUrl = `http://localhost:${(server.httpServer.address() as AddressInfo).port}`;
  // An error passed to `next` rejects the connection, which the client sees as `connect_error`.
  server.use((_connection, next) => next(isBusy ? new Error('Busy') : undefined));
  server.on('connection', connection => {
    serverSocket = connection;
    connection.onAny((event, payload, ack) => {
      if (event === 'ECHO') {
        payload();
        return;
      }
      received.push(`${event} ${JSON.stringify(payload)}`);
      // Present only if the client asked for an acknowledgement, as the thread's `onAck` does.
      ack?.('OK');
    });
  });
});

beforeEach(() => {
  received = [];
  statuses = [];
  // Taken before the spy replaces it; calling `store.dispatch` inside the mock would recurse
  // without end.
  const original = store.dispatch;
  dispatch = jest.spyOn(store, 'dispatch').mockImplementation((action: UnknownAction) => {
    if (action.type === '@@socket/CHANGE_STATUS') {
      statuses.push(action.payload);
    }
    return original(action);
  });
  store.dispatch(LoginSuccessAction({ token: 'token of Lan' }));
});

afterEach(() => {
  disconnectSocket();
  clearSocket();
  dispatch.mockRestore();
});

afterAll(() => server.close());

test('opens one connection per session, with its token', async () => {
  await connect();
  expect(serverSocket.handshake.query.Authorization).toBe('token of Lan');
  // A socket exists already, so this call reports 'error' and opens nothing: the client count
  // stays 1.
  inittialSocket();
  expect(statuses).toEqual(['connect', 'error']);
  expect(server.engine.clientsCount).toBe(1);

  disconnectSocket();
  clearSocket();
  store.dispatch(LoginSuccessAction({ token: 'token of Minh' }));
  await connect();
  expect(serverSocket.handshake.query.Authorization).toBe('token of Minh');
  expect(statuses).toEqual(['connect', 'error', 'connect']);

  store.dispatch(SignOutSuccessAction());
  disconnectSocket();
  clearSocket();
  inittialSocket();
  expect(getSocket()).toBeUndefined();
});

test('a sign-out while it connects leaves no connection behind', async () => {
  inittialSocket();
  disconnectSocket();
  clearSocket();
  // There is no event to wait for when nothing should happen, so a late connection gets 100 ms to
  // show up.
  await pause(100);
  expect(server.engine.clientsCount).toBe(0);
  expect(statuses).toEqual([]);
});

test('reconnects after the server closes or rejects the connection', async () => {
  await connect();
  // Set before the disconnect, so that the next attempt is certain to be rejected.
  isBusy = true;
  serverSocket.disconnect();
  await until(() => statuses.includes('connect_error'));
  isBusy = false;
  await until(() => getSocket()?.connected);
  // Further attempts may fail before `isBusy` is reset, so the number of later `connect_error`
  // entries varies.
  expect(statuses.slice(0, 3)).toEqual(['connect', 'disconnect', 'connect_error']);
});

test('each reconnect rejoins the active rooms once, without duplicating handlers', async () => {
  const onBid = jest.fn();
  const onOtherBid = jest.fn();
  const onAck = jest.fn();
  const chat = { join: 'JOIN_ROOM', id: 5 } as const;
  const thread = { join: 'JOIN_FORUM_THREAD', id: 9, onAck } as const;
  // Room 1 is joined before there is a connection and by two handlers, yet the server must get a
  // single JOIN_BIDDING for it.
  joinBiddingRoom({ roomId: 1, onHandleReceiveMessage: onBid });
  joinBiddingRoom({ roomId: 1, onHandleReceiveMessage: onOtherBid });
  await connect();
  joinBiddingRoom({ roomId: 2, onHandleReceiveMessage: onBid });
  joinRoom(chat);
  joinRoom(thread);
  await flushEvents();
  const joins = ['JOIN_BIDDING {"id":1}', 'JOIN_BIDDING {"id":2}', 'JOIN_ROOM {"id":5}', 'JOIN_FORUM_THREAD {"id":9}'];
  expect(received).toEqual(joins);

  await reconnect();
  expect(received).toEqual(joins);
  expect(statuses).toEqual(['connect', 'disconnect', 'reconnecting', 'connect']);
  expect(onAck.mock.calls).toEqual([['OK'], ['OK']]);
  serverSocket.emit('ON_BID', { productId: 1 });
  await until(() => onOtherBid.mock.calls.length);
  expect(onOtherBid).toHaveBeenCalledTimes(1);
  // `onBid` was registered for rooms 1 and 2, and one event calls it for both, whatever its
  // `productId`. A handler duplicated by the reconnect would raise the count.
  expect(onBid).toHaveBeenCalledTimes(2);

  received = [];
  // The id '1' means the same room as 1. `onOtherBid` still listens there, so no LEAVE_BIDDING is
  // sent until it leaves too.
  leaveBiddingRoom('1', onBid);
  await flushEvents();
  expect(received).toEqual([]);
  leaveBiddingRoom(1, onOtherBid);
  leaveRoom(chat);
  leaveRoom(thread);
  await flushEvents();
  // Leaving the thread sends nothing, unlike leaving the chat room.
  expect(received).toEqual(['LEAVE_BIDDING {"id":1}', 'LEAVE_ROOM {"id":5}']);
  serverSocket.emit('ON_BID', { productId: 2 });
  await until(() => onBid.mock.calls.length > 2);
  expect(onBid).toHaveBeenCalledTimes(3);
  expect(onOtherBid).toHaveBeenCalledTimes(1);

  await reconnect();
  expect(received).toEqual(['JOIN_BIDDING {"id":2}']);
  leaveBiddingRoom(2);
  await flushEvents();
});

test('answers a ping once the profile is loaded', async () => {
  await connect();
  serverSocket.emit('PING', { at: 1, userId: 0 });
  // Sent after the ping, so once its action is dispatched the ping has been handled, and without a
  // user id it went unanswered.
  serverSocket.emit('ON_INBOX', { conversationId: 3 });
  await until(() => dispatch.mock.calls.some(([action]) => action.type === '@@inbox/INBOX_RECEIVE_NEW_INBOX'));
  expect(dispatch).toHaveBeenLastCalledWith({ type: '@@inbox/CONVERSATIONS_UNREAD_NUMBER_REQUEST' });
  store.dispatch(ProfileSuccessAction({ ...initState.userProfile, id: 7 }));
  serverSocket.emit('PING', { at: 2, userId: 0 });
  await until(() => received.length);
  // The user's id 7 replaces the 0 of the ping, and the ping with `at` 1 is not answered
  // belatedly.
  expect(received).toEqual(['PONG {"at":2,"userId":7}']);
  expect(dispatch).toHaveBeenCalledWith({ type: '@@inbox/INBOX_RECEIVE_NEW_INBOX', payload: { conversationId: 3 } });
});

test('removes only the given online status handler', async () => {
  const onLan = jest.fn();
  const onMinh = jest.fn();
  await connect();
  onlineStatusListener({ onHandleReceiveOnlineStatus: onLan });
  onlineStatusListener({ onHandleReceiveOnlineStatus: onMinh });
  onlineStatusRemoveListener(onLan);
  serverSocket.emit('ONLINE_STATUS');
  await until(() => onMinh.mock.calls.length);
  // Both handlers would get the same event, so this is checked only after `onMinh` has been
  // called.
  expect(onLan).not.toHaveBeenCalled();
});
