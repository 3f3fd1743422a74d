import { setTimeout as sleep } from 'node:timers/promises';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import type { Backend } from './backend';
import type { Person } from './db';
import { LOOPBACK } from './lan';
import { phoneOf } from './outside';
import { Refusal } from './responses';

declare module 'fastify' {
  interface FastifyRequest {
    /** The signed-in user, if the request has a valid token. */
    person?: Person;
    /** The signed-in user; reading it throws a 401 if there is none. */
    readonly me: Person;
  }
}

export interface ReceivedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  body: unknown;
  headers: FastifyRequest['headers'];
}

const MAX_RECORDED_REQUESTS = 1000;

/** Requests for the desk page and the app's static files are exempt from faults and aren't recorded. */
const isDeskOrAppFile = (path: string) => path === '/' || /^\/(desk|phone)(\/|$)/.test(path);
/** The desk page shows every user's sign-in codes, and a consent page can sign in as another user. */
const isLocalOnly = (route = '') => isDeskOrAppFile(route) || route.startsWith('/consent/');
const isLoopback = (origin: string) => /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin);
const sessionExpired = () => new Refusal(401, 'Phiên đăng nhập đã hết hạn. Vui lòng đăng nhập lại.');
const pathOf = ({ url }: FastifyRequest) => url.split('?')[0]!;

/** Adds access control, network simulation, CORS, request recording, fault injection and authentication to every route. */
export function registerRequestHooks(app: FastifyInstance, backend: Backend): void {
  decorateWithUser(app);
  acceptEmptyJson(app);
  app.addHook('onRequest', async request => checkAccess(request, backend));
  app.addHook('onRequest', (request, reply) => simulateNetwork(request, reply, backend));
  app.addHook('onRequest', answerCors);
  app.addHook('preHandler', (request, reply) => recordAndAuthenticate(request, reply, backend));
}

function decorateWithUser(app: FastifyInstance): void {
  app.decorateRequest('person', undefined);
  app.decorateRequest('me', {
    getter() {
      if (!this.person) {
        throw sessionExpired();
      }
      return this.person;
    },
  });
}

/** Clients send a JSON content type even without a body, which Fastify would reject. */
function acceptEmptyJson(app: FastifyInstance): void {
  const parseJson = app.getDefaultJsonParser('error', 'error');
  app.removeContentTypeParser('application/json');
  app.addContentTypeParser<string>('application/json', { parseAs: 'string' }, (request, text, done) =>
    text ? parseJson(request, text, done) : done(null),
  );
}

function checkAccess(request: FastifyRequest, { url }: Backend): void {
  // A web site whose domain name leads to this computer could otherwise read the desk page.
  if (!['localhost', LOOPBACK, '[::1]', new URL(url).hostname].includes(request.hostname)) {
    throw new Refusal(403, 'Only the names of this computer lead to the backend.');
  }
  if (request.ip !== LOOPBACK && isLocalOnly(request.routeOptions.url)) {
    throw new Refusal(403, 'Only the computer that runs the backend may open this.');
  }
}

async function simulateNetwork(request: FastifyRequest, reply: FastifyReply, { faults }: Backend): Promise<void> {
  if (isDeskOrAppFile(pathOf(request))) {
    return;
  }
  const phone = phoneOf(request);
  const { delay } = faults.networkOf(phone);
  if (delay) {
    await sleep(delay, undefined, { ref: false });
  }
  if (faults.networkOf(phone).offline) {
    reply.hijack();
    request.raw.destroy();
  }
}

async function answerCors({ method, headers }: FastifyRequest, reply: FastifyReply) {
  const { origin } = headers;
  // Without it, a browser would reuse an answer that it cached for another origin, and then block it.
  reply.header('Vary', 'Origin');
  if (!origin || !isLoopback(origin)) {
    return;
  }
  reply.header('Access-Control-Allow-Origin', origin);
  if (method === 'OPTIONS') {
    return reply
      .status(204)
      .headers({
        'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, DELETE',
        'Access-Control-Allow-Headers': headers['access-control-request-headers'] ?? '*',
        'Access-Control-Max-Age': '600',
      })
      .send();
  }
}

async function recordAndAuthenticate(request: FastifyRequest, reply: FastifyReply, backend: Backend) {
  const { db, faults, live, requests } = backend;
  const { method, headers, body } = request;
  const path = pathOf(request);
  if (isDeskOrAppFile(path)) {
    return;
  }
  requests.push({ method, path, query: request.query as ReceivedRequest['query'], body, headers });
  requests.splice(0, requests.length - MAX_RECORDED_REQUESTS);

  const fault = await faults.applyTo(`${method} ${path}`);
  if (fault?.status) {
    const { status, responseCode = status, responseText = 'Máy chủ gặp sự cố', data } = fault;
    return reply.status(status).send(fault.body ?? { responseCode, responseText, data });
  }
  // Lets routes read body fields without checking that there is a body.
  request.body ??= {};
  const { authorization: token = '' } = headers;
  request.person = db.tokens.get(token);
  if (request.person) {
    live.phones.set(token, phoneOf(request));
  }
  if (path.startsWith('/private/') && !request.person) {
    throw sessionExpired();
  }
}
