import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';

import Fastify, { type FastifyInstance } from 'fastify';

import { features } from '../features';

import { createDb, type Db, type Person } from './db';
import { Faults } from './faults';
import { LOOPBACK } from './lan';
import { Live } from './live';
import { type ReceivedRequest, registerRequestHooks } from './network';
import { Outside } from './outside';
import { registerErrorHandlers } from './responses';
import { signIn } from './sessions';

export interface Backend {
  app: FastifyInstance;
  /** The base URL for phones; every link in a response starts with it. */
  url: string;
  /** The folder of the app's web build. */
  builtApp: string;
  db: Db;
  /** The most recent requests, oldest first. */
  requests: ReceivedRequest[];
  /** Simulates failing or delayed requests and a slow or offline network. */
  faults: Faults;
  /** Simulates SMS, e-mail and push delivery. */
  outside: Outside;
  /** The socket server. */
  live: Live;
  /** Creates a session token directly, without a sign-in request. */
  signIn(person: Person): string;
  close(): Promise<void>;
}

/**
 * Registers a feature's routes, which read and write `backend.db`. `request.me` is the signed-in user; under
 * "/private/" a request without a valid token is rejected before it reaches the route.
 */
export type Routes = (app: FastifyInstance, backend: Backend) => void;

export interface Feature {
  /** The feature's initial records. `db` holds those of the features listed before it. */
  samples?(db: Db, now: Date): Partial<Db>;
  routes?: Routes[];
}

/** No route has a schema, and loading the schema compilers would take a quarter of the start-up time. */
const noCompiler = () => {
  throw new Error('The local backend has no compiler of schemas');
};
const schemaController = { compilersFactory: { buildValidator: noCompiler, buildSerializer: noCompiler } };

interface Options {
  /** Defaults to a free port. */
  port?: number;
  builtApp?: string;
  /** This computer's address on the local network. Without one the backend listens on loopback only. */
  lanAddress?: string;
}

export async function startBackend({ port = 0, builtApp = 'dist/web', lanAddress }: Options = {}): Promise<Backend> {
  const app = Fastify({ forceCloseConnections: true, schemaController });
  const db = createDb(features);
  const faults = new Faults(() => live.dropOfflineConnections());
  const live = new Live(app.server, db, phone => faults.networkOf(phone).offline);
  const backend: Backend = {
    app,
    url: '',
    builtApp: resolve(__dirname, '../..', builtApp),
    db,
    requests: [],
    faults,
    outside: new Outside(),
    live,
    signIn: person => signIn(db, person),
    close: () => app.close(),
  };

  app.addHook('preClose', async () => live.close());
  registerErrorHandlers(app);
  registerRequestHooks(app, backend);
  features.flatMap(({ routes = [] }) => routes).forEach(routes => routes(app, backend));

  // Listening on 0.0.0.0 includes the computer's other networks, such as a VPN or a public address.
  app.server.on('connection', socket => [LOOPBACK, lanAddress].includes(socket.localAddress) || socket.destroy());
  await app.listen({ host: lanAddress ? '0.0.0.0' : LOOPBACK, port });
  backend.url = `http://${lanAddress ?? LOOPBACK}:${(app.server.address() as AddressInfo).port}`;
  return backend;
}
