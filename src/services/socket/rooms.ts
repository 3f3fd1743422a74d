import type { Socket } from 'socket.io-client';

import type { RoomEvent, RoomListener } from './events';

const LEAVE_EVENTS = {
  JOIN_ROOM: 'LEAVE_ROOM',
  JOIN_BIDDING: 'LEAVE_BIDDING',
  JOIN_FORUM_THREAD: undefined,
};

/** A screen's subscription to a conversation, an auction or a thread. */
export interface Room {
  join: keyof typeof LEAVE_EVENTS;
  id: number | string;
  /** The screen's own handlers, by event. */
  listeners?: { [Event in RoomEvent]?: RoomListener<Event> };
  /** Receives the server's acknowledgement of each join. */
  onAck?: (ack: unknown) => void;
  /**
   * Called after each join, once the phone is surely in the room: events from before that are lost. Returns false while it
   * would disturb another load, and is then called again.
   */
  catchUp?: () => boolean;
  /** Ends without telling the server: for list rows, which come and go as the list scrolls. */
  leavesSilently?: boolean;
}

/** How long a join that isn't acknowledged may take. */
const JOIN_MS = 1000;
const BUSY_RETRY_MS = 300;

/** Active subscriptions. They outlive the socket, so that each new connection rejoins them. */
const rooms: Room[] = [];

const keyOf = ({ join, id }: Room) => `${join} ${id}`;
const membersOf = (room: Room) => rooms.filter(other => keyOf(other) === keyOf(room));

const eachListener = ({ listeners = {} }: Room, act: (event: string, listener: (payload: unknown) => void) => void) =>
  Object.entries(listeners).forEach(
    ([event, listener]) => listener && act(event, listener as (payload: unknown) => void),
  );

function catchUp(room: Room, socket: Socket): void {
  // A connection that was lost meanwhile joins again.
  if (socket.connected && rooms.includes(room) && room.catchUp?.() === false) {
    setTimeout(catchUp, BUSY_RETRY_MS, room, socket);
  }
}

function emitJoin(room: Room, socket: Socket, joining = [room]): void {
  if (membersOf(room).some(member => member.onAck)) {
    socket.emit(room.join, { id: room.id }, (ack: unknown) => {
      membersOf(room).forEach(member => member.onAck?.(ack));
      joining.forEach(each => catchUp(each, socket));
    });
  } else {
    socket.emit(room.join, { id: room.id });
    joining.forEach(each => each.catchUp && setTimeout(catchUp, JOIN_MS, each, socket));
  }
}

export function addRoom(room: Room, socket?: Socket): void {
  rooms.push(room);
  eachListener(room, (event, listener) => socket?.on(event, listener));
  if (socket?.connected) {
    emitJoin(room, socket);
  }
}

/** Leaves only when no other screen is in the room. */
export function removeRoom(room: Room, socket?: Socket): void {
  const index = rooms.indexOf(room);
  if (index < 0) {
    return;
  }
  rooms.splice(index, 1);
  eachListener(room, (event, listener) => socket?.off(event, listener));
  const leave = LEAVE_EVENTS[room.join];
  if (leave && !room.leavesSilently && socket?.connected && !membersOf(room).length) {
    socket.emit(leave, { id: room.id });
  }
}

export function findRoom(join: Room['join'], id: Room['id'], event: RoomEvent, listener?: unknown): Room | undefined {
  return rooms.find(room => keyOf(room) === keyOf({ join, id }) && (!listener || room.listeners?.[event] === listener));
}

/** Attaches every room's listeners to a new socket. */
export function attachRoomListeners(socket: Socket): void {
  rooms.forEach(room => eachListener(room, (event, listener) => socket.on(event, listener)));
}

/** Joins each active room once, even if several screens subscribe to it. */
export function rejoinRooms(socket: Socket): void {
  rooms.filter(room => membersOf(room)[0] === room).forEach(room => emitJoin(room, socket, membersOf(room)));
}
