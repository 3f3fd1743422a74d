import type { IncomingMessage, Server as HttpServer } from 'node:http';
import type { Duplex } from 'node:stream';

import { Server, type Socket } from 'socket.io';

import type { Db, Person } from './db';

const PING_INTERVAL = 25_000;
/** By then the app has loaded the profile that its answer names. */
const FIRST_PING = 2000;

/** A kind and an id, such as "auction:12". */
export type Room = `${string}:${number}`;

/** Answers an event of the client; what it returns is the acknowledgement. */
type Handler = (payload: Record<string, unknown>, person: Person, socket: Socket) => unknown;

/** The socket: one connection a phone, known by its session token. */
export class Live {
  /** Which phone of the desk page holds a session token: browsers don't say it when they open a socket. */
  readonly phones = new Map<string, number | undefined>();

  private readonly io: Server;
  private readonly handlers = new Map<string, Handler>();
  private readonly online = new Set<number>();
  private readonly connections = new Map<Duplex, IncomingMessage>();
  private readonly pings = setInterval(() => this.io.emit('PING', {}), PING_INTERVAL);

  constructor(
    server: HttpServer,
    db: Db,
    private isOffline: (phone?: number) => boolean,
  ) {
    this.io = new Server(server, {
      transports: ['websocket'],
      serveClient: false,
      allowRequest: (request, answer) => answer(null, !this.isLost(request)),
    });
    this.io.use((socket, next) => {
      const { Authorization: token } = socket.handshake.query;
      socket.data.person = db.tokens.get(String(token));
      next(socket.data.person ? undefined : new Error('Phiên đăng nhập đã hết hạn'));
    });
    this.io.on('connection', socket => this.welcome(socket));

    this.on('PONG', (_payload, person) => {
      if (!this.online.has(person.id)) {
        this.online.add(person.id);
        this.io.emit('ONLINE_STATUS', { userId: person.id });
      }
    });

    server.on('upgrade', (request, connection) => {
      this.connections.set(connection, request);
      connection.on('close', () => this.connections.delete(connection));
    });
  }

  /** Sets what happens on an event of the clients. */
  on(event: string, handler: Handler): void {
    this.handlers.set(event, handler);
  }

  toPerson(id: number, event: string, payload: unknown): void {
    this.io.to(`person:${id}`).emit(event, payload);
  }

  toRoom(room: Room, event: string, payload: unknown): void {
    this.io.to(room).emit(event, payload);
  }

  isOnline(personId: number): boolean {
    return this.online.has(personId);
  }

  /** Phones without a network lose their connections and find no new one. */
  dropLost(): void {
    this.connections.forEach((request, connection) => this.isLost(request) && connection.destroy());
  }

  close(): void {
    clearInterval(this.pings);
    this.isOffline = () => true;
    this.dropLost();
  }

  private isLost({ url = '' }: IncomingMessage): boolean {
    const token = new URLSearchParams(url.split('?')[1]).get('Authorization') ?? '';
    return this.isOffline(this.phones.get(token));
  }

  private welcome(socket: Socket): void {
    const person: Person = socket.data.person;
    const firstPing = setTimeout(() => socket.emit('PING', {}), FIRST_PING);
    socket.join(`person:${person.id}`);
    socket.on('disconnect', () => {
      clearTimeout(firstPing);
      if (!this.io.sockets.adapter.rooms.has(`person:${person.id}`)) {
        this.online.delete(person.id);
      }
    });
    socket.onAny(async (event: string, ...sent: unknown[]) => {
      const acknowledge = typeof sent.at(-1) === 'function' ? (sent.pop() as (answer: unknown) => void) : undefined;
      try {
        const answer = await this.handlers.get(event)?.(Object(sent[0]), person, socket);
        acknowledge?.(answer);
      } catch (error) {
        console.error(event, error);
        acknowledge?.({ ackStatus: 'FAILURE' });
      }
    });
  }
}
