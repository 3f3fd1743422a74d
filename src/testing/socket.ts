// Importing this replaces the socket library with a connection that the test drives.
import { inittialSocket } from '@/flows/socket/inittialSocket';
import { clearSocket } from '@/services/socket/socketClient';

import { setState } from './store';
import { perform } from './time';

type Listener = (payload?: unknown) => void;

interface Emitted {
  event: string;
  payload: Record<string, unknown>;
  acknowledge(answer: unknown): Promise<void>;
}

let listeners: [event: string, listener: Listener][];
let emitted: Emitted[];

/**
 * Every io call gets this same object, so its state has to be reset before each test.
 */
const mockConnection = {
  connected: false,
  active: true,
  io: { on() {}, off() {} },
  connect: (): unknown => mockConnection,
  disconnect() {},
  on: (event: string, listener: Listener) => listeners.push([event, listener]),
  off(event?: string, listener?: Listener) {
    // Without an event every listener goes; with an event and a listener, only that pair does.
    listeners = listeners.filter(([name, other]) => event && (name !== event || other !== listener));
  },
  emit(event: string, payload: Emitted['payload'], onAck?: Listener) {
    // The app's callback runs only when the test calls acknowledge; for an event emitted without a
    // callback that does nothing.
    emitted.push({ event, payload, acknowledge: answer => perform(() => onAck?.(answer)) });
  },
};

// Jest hoists this call above the imports, so mockConnection may be read only inside io, when it
// has been set. The prefix "mock" is what lets the factory refer to an outer variable.
jest.mock('socket.io-client', () => ({ io: () => mockConnection }));

beforeEach(() => {
  listeners = [];
  emitted = [];
  mockConnection.connected = false;
  clearSocket();
});

export const fakeSocket = {
  /** Starts a session whose socket is connected. */
  open(): Promise<void> {
    setState({ AuthPersistent: { session: { token: 'token' } } });
    inittialSocket();
    return fakeSocket.connect();
  },
  connect(): Promise<void> {
    // Set before the listeners run, so that they already see the new state.
    mockConnection.connected = true;
    return fakeSocket.receive('connect');
  },
  disconnect(): Promise<void> {
    mockConnection.connected = false;
    return fakeSocket.receive('disconnect');
  },
  receive: (event: string, payload?: object) =>
    perform(() => listeners.filter(([name]) => name === event).forEach(([, listener]) => listener(payload))),
  /** What the app has emitted under these events, oldest first. */
  emitted: (...events: string[]) => emitted.filter(({ event }) => events.includes(event)),
};
