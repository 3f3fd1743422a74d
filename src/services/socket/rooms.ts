import type { Socket } from 'socket.io-client';

import type { RoomEvent, RoomListener } from './events';

const LEAVING = {
  JOIN_ROOM: 'LEAVE_ROOM',
  JOIN_BIDDING: 'LEAVE_BIDDING',
  JOIN_FORUM_THREAD: undefined,
};

/** A conversation, an auction or a thread that a screen follows live. */
export interface Room {
  join: keyof typeof LEAVING;
  id: number | string;
  /** The screen's own handlers, by event. */
  listeners?: { [Event in RoomEvent]?: RoomListener<Event> };
  /** Gets the server's answer each time the room has been joined. */
  onAck?: (answer: unknown) => void;
}

/** Rooms in use. They outlive connections, so that each new one joins them again. */
const rooms: Room[] = [];

const keyOf = ({ join, id }: Room) => `${join} ${id}`;
const membersOf = (room: Room) => rooms.filter(other => keyOf(other) === keyOf(room));

const eachListener = ({ listeners = {} }: Room, act: (event: string, listener: (payload: unknown) => void) => void) =>
  Object.entries(listeners).forEach(
    ([event, listener]) => listener && act(event, listener as (payload: unknown) => void),
  );

function enter(room: Room, socket: Socket): void {
  if (membersOf(room).some(member => member.onAck)) {
    const answerAll = (answer: unknown) => membersOf(room).forEach(member => member.onAck?.(answer));
    socket.emit(room.join, { id: room.id }, answerAll);
  } else {
    socket.emit(room.join, { id: room.id });
  }
}

export function addRoom(room: Room, socket?: Socket): void {
  rooms.push(room);
  eachListener(room, (event, listener) => socket?.on(event, listener));
  if (socket?.connected) {
    enter(room, socket);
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
  const leave = LEAVING[room.join];
  if (leave && socket?.connected && !membersOf(room).length) {
    socket.emit(leave, { id: room.id });
  }
}

export function findRoom(join: Room['join'], id: Room['id'], event: RoomEvent, listener?: unknown): Room | undefined {
  return rooms.find(room => keyOf(room) === keyOf({ join, id }) && (!listener || room.listeners?.[event] === listener));
}

/** Hands the handlers of all rooms to a new connection. */
export function attachRoomListeners(socket: Socket): void {
  rooms.forEach(room => eachListener(room, (event, listener) => socket.on(event, listener)));
}

/** Joins every room in use, once however many screens are in it. */
export function rejoinRooms(socket: Socket): void {
  rooms.filter(room => membersOf(room)[0] === room).forEach(room => enter(room, socket));
}
