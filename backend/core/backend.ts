import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';

import Fastify, { type FastifyInstance } from 'fastify';

import { features } from '../features';

import { answerFailures } from './answers';
import { createDb, type Db, type Person } from './db';
import { Faults } from './faults';
import { LOOPBACK } from './lan';
import { Live } from './live';
import { receiveCalls, type ReceivedCall } from './network';
import { Outside } from './outside';
import { signIn } from './sessions';

export interface Backend {
  app: FastifyInstance;
  /** Where phones reach it; every link that it hands out starts with this. */
  url: string;
  /** The folder of the app's browser form. */
  builtApp: string;
  db: Db;
  /** The latest calls that came in, oldest first. */
  requests: ReceivedCall[];
  /** Makes calls fail or wait, slows the network down or takes it away. */
  faults: Faults;
  /** What reaches the phones by SMS, e-mail and push message. */
  outside: Outside;
  /** The socket. */
  live: Live;
  /** A session token without a call. */
  signIn(person: Person): string;
  close(): Promise<void>;
}

/**
 * A feature's routes; they read and change the records of `backend.db`.
 * `request.me` is who calls; below "/private/" a call without a valid token is refused before it gets there.
 */
export type Routes = (app: FastifyInstance, backend: Backend) => void;

export interface Feature {
  /** The feature's records at the start. `db` holds those of the features listed before it. */
  samples?(db: Db, now: Date): Partial<Db>;
  routes?: Routes[];
}

/** No route has a schema, and the compilers of schemas would take a quarter of the start. */
const noCompiler = () => {
  throw new Error('The local backend has no compiler of schemas');
};
const schemaController = { compilersFactory: { buildValidator: noCompiler, buildSerializer: noCompiler } };

interface Options {
  /** Without one, a free port. */
  port?: number;
  builtApp?: string;
  /** This computer's address on the local network. Without one the backend listens on loopback only. */
  lanAddress?: string;
}

export async function startBackend({ port = 0, builtApp = 'dist/web', lanAddress }: Options = {}): Promise<Backend> {
  const app = Fastify({ forceCloseConnections: true, schemaController });
  const db = createDb(features);
  const faults = new Faults(() => live.dropLost());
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
  answerFailures(app);
  receiveCalls(app, backend);
  features.flatMap(({ routes = [] }) => routes).forEach(routes => routes(app, backend));

  await app.listen({ host: lanAddress ? '0.0.0.0' : LOOPBACK, port });
  backend.url = `http://${lanAddress ?? LOOPBACK}:${(app.server.address() as AddressInfo).port}`;
  return backend;
}
