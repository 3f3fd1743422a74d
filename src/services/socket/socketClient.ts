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

/** The session's one connection. Read it at each use and keep no copy: it may change between two events. */
export let socket: SocketIO.Socket | undefined;

export interface ConnectionListener {
  onStatus(status: SocketStatus): void;
  onReconnectAttempt(attempt: number): void;
}

/** Opens the session's connection and attaches the handlers of the rooms in use. */
export function connectSocket(token: string, listener: ConnectionListener): SocketIO.Socket {
  // Loaded with the first connection, which comes after the first screen.
  const { io } = require('socket.io-client') as typeof SocketIO;
  socket = io(CHAT_SOCKET_URL, { ...defaultOpts, forceNew: true, query: { Authorization: token } });
  followConnection(socket, listener);
  attachRoomListeners(socket);
  return socket.connect();
}

function followConnection(connection: SocketIO.Socket, { onStatus, onReconnectAttempt }: ConnectionListener): void {
  connection.on('connect', () => {
    onStatus('connect');
    rejoinRooms(connection);
  });
  connection.on('disconnect', () => {
    onStatus('disconnect');
    keepTrying(connection);
  });
  connection.on('connect_error', error => {
    onStatus('connect_error');
    if (error.message === 'timeout') {
      onStatus('connect_timeout');
    }
    keepTrying(connection);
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

/** The library tries again after a lost network, but not after the server itself has ended or refused a connection. */
function keepTrying(connection: SocketIO.Socket): void {
  if (connection.active) {
    return;
  }
  setTimeout(() => {
    if (connection === socket) {
      connection.connect();
    }
  }, defaultOpts.reconnectionDelay);
}

/** Ends the connection with every handler on it. `clearSocket` follows, so that the next session gets its own. */
export function disconnectSocket(): void {
  socket?.off();
  socket?.io.off();
  socket?.disconnect();
}

export function clearSocket(): void {
  socket = undefined;
}

/** Follows a room over every reconnection, until `leaveRoom` is given the same record. */
export const joinRoom = (room: Room): void => addRoom(room, socket);

export const leaveRoom = (room: Room): void => removeRoom(room, socket);

interface BiddingRoomRegistration {
  roomId: number | string;
  onHandleReceiveMessage: RoomListener<'ON_BID'>;
}

export function joinBiddingRoom({ roomId, onHandleReceiveMessage }: BiddingRoomRegistration): void {
  joinRoom({ join: 'JOIN_BIDDING', id: roomId, listeners: { ON_BID: onHandleReceiveMessage } });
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

/** Takes the screen's own handler: other profiles may be open. */
export function onlineStatusRemoveListener(onHandleReceiveOnlineStatus: OnlineStatusHandler): void {
  socket?.off(ONLINE_STATUS_EVENT.ONLINE_STATUS, onHandleReceiveOnlineStatus);
}
