import type * as SocketIO from 'socket.io-client';

import { CHAT_SOCKET_URL } from '@/platform/buildSettings/settings';

import { CHAT_EVENT, ONLINE_STATUS_EVENT, type RoomListener, type SocketStatus } from './events';
import { addRoom, attachRoomListeners, findRoom, rejoinRooms, removeRoom, type Room } from './rooms';

export const defaultOpts = {
  reconnectionDelay: 5000,
  timeout: 15000,
  autoConnect: false,
  reconnection: true,
  transports: ['websocket'],
};

let socket: SocketIO.Socket | undefined;

/** The session's socket. Don't cache it: it can be replaced between two events. */
export const getSocket = () => socket;

export interface ConnectionListener {
  onStatus(status: SocketStatus): void;
  onReconnectAttempt(attempt: number): void;
  /** The server has refused the connection, which happens when the session has expired. */
  onRefused(): void;
}

/** Opens the session's connection and attaches the handlers of the rooms in use. */
export function connectSocket(token: string, listener: ConnectionListener): SocketIO.Socket {
  // Loaded lazily, since the first screen doesn't need it.
  const { io } = require('socket.io-client') as typeof SocketIO;
  socket = io(CHAT_SOCKET_URL, { ...defaultOpts, forceNew: true, query: { Authorization: token } });
  watchConnection(socket, listener);
  attachRoomListeners(socket);
  return socket.connect();
}

function watchConnection(
  connection: SocketIO.Socket,
  { onStatus, onReconnectAttempt, onRefused }: ConnectionListener,
): void {
  connection.on('connect', () => {
    onStatus('connect');
    rejoinRooms(connection);
  });
  connection.on('disconnect', () => {
    onStatus('disconnect');
    scheduleReconnect(connection);
  });
  connection.on('connect_error', error => {
    onStatus('connect_error');
    if (error.message === 'timeout') {
      onStatus('connect_timeout');
    }
    if (!connection.active) {
      onRefused();
    }
    scheduleReconnect(connection);
  });

  const manager = connection.io;
  manager.on('error', () => onStatus('error'));
  manager.on('reconnect_attempt', attempt => {
    onReconnectAttempt(attempt);
    onStatus('reconnecting');
  });
  manager.on('reconnect', onReconnectAttempt);
  manager.on('reconnect_error', () => onStatus('reconnect_error'));
  manager.on('reconnect_failed', () => onStatus('reconnect_failed'));
}

/** socket.io reconnects after a network loss, but not after the server closes or rejects the connection. */
function scheduleReconnect(connection: SocketIO.Socket): void {
  if (connection.active) {
    return;
  }
  setTimeout(() => {
    if (connection === socket) {
      connection.connect();
    }
  }, defaultOpts.reconnectionDelay);
}

/** Disconnects and removes all listeners. Call `clearSocket` next, so that the next session gets a new socket. */
export function disconnectSocket(): void {
  socket?.off();
  socket?.io.off();
  socket?.disconnect();
}

export function clearSocket(): void {
  socket = undefined;
}

/** Subscribes to a room across reconnects, until `leaveRoom` is called with the same object. */
export const joinRoom = (room: Room): void => addRoom(room, socket);

export const leaveRoom = (room: Room): void => removeRoom(room, socket);

interface BiddingRoomRegistration extends Pick<Room, 'catchUp' | 'leavesSilently'> {
  roomId: number | string;
  onHandleReceiveMessage: RoomListener<'ON_BID'>;
}

export function joinBiddingRoom({ roomId, onHandleReceiveMessage, ...options }: BiddingRoomRegistration): void {
  joinRoom({ join: 'JOIN_BIDDING', id: roomId, listeners: { ON_BID: onHandleReceiveMessage }, ...options });
}

export function leaveBiddingRoom(roomId: number | string, handler?: RoomListener<'ON_BID'>): void {
  const room = findRoom('JOIN_BIDDING', roomId, CHAT_EVENT.ON_BID, handler);
  if (room) {
    leaveRoom(room);
  }
}

type OnlineStatusHandler = (payload?: { userId?: number }) => void;

export function onlineStatusListener({
  onHandleReceiveOnlineStatus,
}: {
  onHandleReceiveOnlineStatus: OnlineStatusHandler;
}): void {
  socket?.on(ONLINE_STATUS_EVENT.ONLINE_STATUS, onHandleReceiveOnlineStatus);
}

/** Removes only this handler, since other profile screens may be mounted. */
export function onlineStatusRemoveListener(onHandleReceiveOnlineStatus: OnlineStatusHandler): void {
  socket?.off(ONLINE_STATUS_EVENT.ONLINE_STATUS, onHandleReceiveOnlineStatus);
}
