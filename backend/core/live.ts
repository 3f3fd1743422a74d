import type { IncomingMessage, Server as HttpServer } from 'node:http';
import type { Duplex } from 'node:stream';

import { Server, type Socket } from 'socket.io';

import type { Db, Person } from './db';

const PING_INTERVAL_MS = 25_000;
/** Gives the app time to load the profile, whose id it sends in its PONG. */
const FIRST_PING_DELAY_MS = 2000;

/** A kind and an id, such as "auction:12". */
export type Room = `${string}:${number}`;

type Acknowledge = (result: unknown) => void;
type Handler = (payload: Record<string, unknown>, person: Person, socket: Socket) => unknown;

const tokenOf = ({ handshake }: Socket) => String(handshake.query.Authorization);

/** The socket server. Each phone has one connection, authenticated by its session token. */
export class Live {
  /** Maps session tokens to desk phone numbers, because a WebSocket handshake has no Referer header. */
  readonly phones = new Map<string, number | undefined>();

  private readonly io: Server;
  private readonly handlers = new Map<string, (...args: [...Parameters<Handler>, Acknowledge?]) => unknown>();
  private readonly online = new Set<number>();
  private readonly connections = new Map<Duplex, IncomingMessage>();
  private readonly pings = setInterval(() => this.io.emit('PING', {}), PING_INTERVAL_MS);

  constructor(
    server: HttpServer,
    private readonly db: Db,
    private isOffline: (phone?: number) => boolean,
  ) {
    this.io = new Server(server, {
      transports: ['websocket'],
      serveClient: false,
      allowRequest: (request, result) => result(null, !this.isFromOfflinePhone(request)),
    });
    this.io.use((socket, next) => {
      socket.data.person = db.tokens.get(tokenOf(socket));
      next(socket.data.person ? undefined : new Error('Phiên đăng nhập đã hết hạn'));
    });
    this.io.on('connection', socket => this.handleConnection(socket));

    this.on('PONG', ({ userId }, person) => {
      if (userId === person.id && !this.online.has(person.id)) {
        this.online.add(person.id);
        this.io.emit('ONLINE_STATUS', { userId: person.id });
      }
    });

    server.on('upgrade', (request, connection) => {
      this.connections.set(connection, request);
      connection.on('close', () => this.connections.delete(connection));
    });
  }

  /** Handles a client event that is never acknowledged. */
  on(event: string, handler: Handler): void {
    this.handlers.set(event, handler);
  }

  /** Acknowledges a client event with what the handler returns. An event that asks for no acknowledgement fails. */
  answer(event: string, handler: Handler): void {
    this.handlers.set(event, async (payload, person, socket, acknowledge) => {
      if (!acknowledge) {
        throw new Error('The app must ask for an acknowledgement');
      }
      try {
        acknowledge(await handler(payload, person, socket));
      } catch (error) {
        acknowledge({ ackStatus: 'FAILURE' });
        throw error;
      }
    });
  }

  toPerson(id: number, event: string, payload: unknown): void {
    this.io.to(`person:${id}`).emit(event, payload);
  }

  toRoom(room: Room, event: string, payload: unknown): void {
    this.io.to(room).emit(event, payload);
  }

  /** For events that differ from one user to the next. */
  toEachInRoom(room: Room, event: string, payloadFor: (person: Person) => unknown): void {
    for (const socket of this.io.sockets.sockets.values()) {
      if (socket.rooms.has(room)) {
        socket.emit(event, payloadFor(socket.data.person));
      }
    }
  }

  /** One user's connections that are in the room. */
  socketsIn(room: Room, personId: number): Socket[] {
    return [...this.io.sockets.sockets.values()].filter(
      socket => socket.rooms.has(room) && socket.data.person.id === personId,
    );
  }

  isOnline(personId: number): boolean {
    return this.online.has(personId);
  }

  dropOfflineConnections(): void {
    this.connections.forEach((request, connection) => this.isFromOfflinePhone(request) && connection.destroy());
  }

  /** Ends the sessions of one phone, or all. */
  endSessions(phone?: number): void {
    for (const token of [...this.db.tokens.keys()]) {
      if (phone === undefined || this.phones.get(token) === phone) {
        this.db.tokens.delete(token);
      }
    }
    for (const socket of this.io.sockets.sockets.values()) {
      if (!this.db.tokens.has(tokenOf(socket))) {
        socket.disconnect();
      }
    }
  }

  close(): void {
    clearInterval(this.pings);
    this.isOffline = () => true;
    this.dropOfflineConnections();
  }

  private isFromOfflinePhone({ url = '' }: IncomingMessage): boolean {
    const token = new URLSearchParams(url.split('?')[1]).get('Authorization') ?? '';
    return this.isOffline(this.phones.get(token));
  }

  private handleConnection(socket: Socket): void {
    const person: Person = socket.data.person;
    const firstPing = setTimeout(() => socket.emit('PING', {}), FIRST_PING_DELAY_MS);
    socket.join(`person:${person.id}`);
    socket.on('disconnect', () => {
      clearTimeout(firstPing);
      if (!this.io.sockets.adapter.rooms.has(`person:${person.id}`)) {
        if (this.online.delete(person.id)) {
          person.lastOnlineAt = new Date();
        }
      }
    });
    socket.onAny(async (event: string, ...args: unknown[]) => {
      const acknowledge = typeof args.at(-1) === 'function' ? (args.pop() as Acknowledge) : undefined;
      try {
        await this.handlers.get(event)?.(Object(args[0]), person, socket, acknowledge);
      } catch (error) {
        console.error(event, error);
      }
    });
  }
}
