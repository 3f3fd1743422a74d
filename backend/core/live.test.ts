/*
 * Runs real socket clients against a fresh backend for each test, covering sign-in, rooms, online
 * status and lost connections. Events are pushed straight through `backend.live`, while network
 * loss is set through `faults` or the desk route. To show that an event did not arrive, a test
 * sends a later one on the same connection and waits for that instead of sleeping.
 */
import { io, type Socket } from 'socket.io-client';

import { until } from '@/testing/realTime';

import { type Backend, startBackend } from './backend';
import { callBackend } from './callBackend';
import type { Person } from './db';

let backend: Backend;
let sockets: Socket[];

const people = [1, 2].map((id): Person => ({
  id,
  accountType: 'PHONE_DUSKLEAF',
  username: `nguoi.${id}`,
  fullname: `Người ${id}`,
  joinedAt: new Date(),
  districts: [],
}));

beforeEach(async () => {
  backend = await startBackend();
  sockets = [];
});
afterEach(async () => {
  sockets.forEach(socket => socket.disconnect());
  await backend.close();
});

/**
 * Call this before the action that causes the event, since an event that has already fired is not
 * repeated.
 */
const nextEvent = (socket: Socket, event: string) => new Promise(resolve => socket.once(event, resolve));

function connect(token: string): Socket {
  // `forceNew` gives each simulated phone its own connection, so one can drop without the others.
  // The token goes in the query, where the server reads it both at the handshake and when it looks
  // for offline phones.
  const socket = io(backend.url, {
    transports: ['websocket'],
    forceNew: true,
    reconnectionDelay: 50,
    query: { Authorization: token },
  });
  sockets.push(socket);
  return socket;
}

async function connected(person: Person): Promise<Socket> {
  const socket = connect(backend.signIn(person));
  await nextEvent(socket, 'connect');
  return socket;
}

it('refuses a connection without a valid token', async () => {
  expect(await nextEvent(connect('made up'), 'connect_error')).toBeInstanceOf(Error);
});

const threadId = () => backend.db.threads.find(({ area }) => area)!.id;

it('lets only its members listen to a conversation', async () => {
  const [member, stranger] = [await connected(people[0]!), await connected(people[1]!)];
  const conversation = backend.db.conversations.find(({ id }) => id === 5)!;
  // Makes person 1 the seller and an unrelated id the buyer, which leaves person 2 outside the
  // conversation.
  Object.assign(conversation, { sellerId: people[0]!.id, buyerId: 30 });
  const onStrangerMessage = jest.fn();
  stranger.on('ON_MESSAGE', onStrangerMessage);
  for (const socket of [member, stranger]) {
    socket.emit('JOIN_ROOM', { id: 5 });
    // Events on one connection arrive in order, so this acknowledgement also shows that the server
    // has received the JOIN_ROOM before it.
    expect(await socket.emitWithAck('JOIN_FORUM_THREAD', { id: threadId() })).toBe('OK');
  }

  const message = nextEvent(member, 'ON_MESSAGE');
  // The stranger is in the thread too, so once this event arrives, a message sent before it would
  // have arrived as well.
  const laterEvent = nextEvent(stranger, 'NEW_PARENT_COMMENT');
  backend.live.toRoom('conversation:5', 'ON_MESSAGE', { id: 1 });
  backend.live.toRoom(`thread:${threadId()}`, 'NEW_PARENT_COMMENT', {});
  expect(await message).toEqual({ id: 1 });
  await laterEvent;
  expect(onStrangerMessage).not.toHaveBeenCalled();
});

it('lets nobody into a thread who asks for no acknowledgement', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const socket = await connected(people[0]!);
  const onComment = jest.fn();
  socket.on('NEW_PARENT_COMMENT', onComment);
  socket.emit('JOIN_FORUM_THREAD', { id: threadId() });
  // No acknowledgement comes back, so the logged error is what shows that the server has handled
  // the event.
  await until(() => log.mock.calls.length);
  log.mockRestore();

  const laterEvent = nextEvent(socket, 'ON_INBOX');
  backend.live.toRoom(`thread:${threadId()}`, 'NEW_PARENT_COMMENT', {});
  backend.live.toPerson(people[0]!.id, 'ON_INBOX', {});
  await laterEvent;
  expect(onComment).not.toHaveBeenCalled();
});

it("emits to all of a user's phones and tracks who is online", async () => {
  const phones = [await connected(people[0]!), await connected(people[0]!)];
  const other = await connected(people[1]!);

  const inbox = phones.map(phone => nextEvent(phone, 'ON_INBOX'));
  backend.live.toPerson(people[0]!.id, 'ON_INBOX', { conversationId: 5 });
  expect(await Promise.all(inbox)).toEqual([{ conversationId: 5 }, { conversationId: 5 }]);

  const status = nextEvent(other, 'ONLINE_STATUS');
  // A PONG with someone else's id must not count. If it did, the first status received would name
  // person 2 instead of person 1.
  phones[0]!.emit('PONG', { userId: people[1]!.id });
  phones[0]!.emit('PONG', { userId: people[0]!.id });
  expect(await status).toEqual({ userId: people[0]!.id });
  expect(people.map(({ id }) => backend.live.isOnline(id))).toEqual([true, false]);

  phones.forEach(phone => phone.disconnect());
  // The user goes offline when the last phone leaves their personal room, and the server learns of
  // that a moment after the client disconnects.
  await until(() => !backend.live.isOnline(people[0]!.id));
});

it('reconnects after going offline, and closes promptly with open connections', async () => {
  const socket = await connected(people[0]!);
  const lost = nextEvent(socket, 'disconnect');
  backend.faults.offline = true;
  // The server destroys the raw connection, which the client sees as a transport failure and
  // answers by reconnecting. After a disconnect requested by the server it would not retry by
  // itself.
  expect(await lost).toBe('transport close');
  // Waits for one refused attempt, so the later success is a reconnection made after the network
  // came back.
  await nextEvent(socket, 'connect_error');
  const reconnected = nextEvent(socket, 'connect');
  backend.faults.offline = false;
  await reconnected;

  // The socket is open again here, so closing has to cut it off instead of waiting for the client
  // to leave.
  const start = Date.now();
  await backend.close();
  expect(Date.now() - start).toBeLessThan(500);
});

it('takes one desk phone offline without affecting the other', async () => {
  const phones = await Promise.all(
    people.map(async (person, index) => {
      const token = backend.signIn(person);
      const headers = { Referer: `${backend.url}/phone/?phone=${index + 1}` };
      const load = () => callBackend(backend, 'GET /private/profile', { token, headers });
      // Must come before the socket connects: the handshake has no Referer, so the phone's number
      // is found through the token, which this request sends together with the number.
      await load();
      const socket = connect(token);
      await nextEvent(socket, 'connect');
      return { socket, load };
    }),
  );
  const [lost, other] = [phones[0]!, phones[1]!];
  const setNetwork = (offline: boolean) => callBackend(backend, 'PUT /desk/network?phone=1', { body: { offline } });

  const disconnect = nextEvent(lost.socket, 'disconnect');
  await setNetwork(true);
  await disconnect;
  await nextEvent(lost.socket, 'connect_error');
  await expect(lost.load()).rejects.toThrow();
  expect(await other.load()).toMatchObject({ status: 200 });
  expect(other.socket.connected).toBe(true);

  // Registered before the network returns, because with a retry delay of about 50 ms the socket
  // could connect before the desk request finishes.
  const reconnected = nextEvent(lost.socket, 'connect');
  await setNetwork(false);
  await reconnected;
  expect(await lost.load()).toMatchObject({ status: 200 });
});
