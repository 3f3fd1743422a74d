import { setTimeout as sleep } from 'node:timers/promises';

import type { FastifyInstance, FastifyRequest } from 'fastify';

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
const pathOf = ({ url }: FastifyRequest) => url.split('?')[0]!;

/** Adds network simulation, CORS, request recording, fault injection and authentication to every route. */
export function registerRequestHooks(app: FastifyInstance, backend: Backend): void {
  const { db, faults, live, requests } = backend;
  app.decorateRequest('person', undefined);
  app.decorateRequest('me', {
    getter() {
      if (!this.person) {
        throw new Refusal(401, 'Phiên đăng nhập đã hết hạn. Vui lòng đăng nhập lại.');
      }
      return this.person;
    },
  });

  // Clients send a JSON content type even without a body, which Fastify would reject.
  const parseJson = app.getDefaultJsonParser('error', 'error');
  app.removeContentTypeParser('application/json');
  app.addContentTypeParser<string>('application/json', { parseAs: 'string' }, (request, text, done) =>
    text ? parseJson(request, text, done) : done(null),
  );

  app.addHook('onRequest', async (request, reply) => {
    // A web site whose domain name leads to this computer could otherwise read the desk page.
    if (!['localhost', LOOPBACK, '[::1]', new URL(backend.url).hostname].includes(request.hostname)) {
      throw new Refusal(403, 'Only the names of this computer lead to the backend.');
    }
    if (request.ip !== LOOPBACK && isLocalOnly(request.routeOptions.url)) {
      throw new Refusal(403, 'Only the computer that runs the backend may open this.');
    }
    if (!isDeskOrAppFile(pathOf(request))) {
      const phone = phoneOf(request);
      const { delay } = faults.networkOf(phone);
      if (delay) {
        await sleep(delay, undefined, { ref: false });
      }
      if (faults.networkOf(phone).offline) {
        reply.hijack();
        request.raw.destroy();
        return;
      }
    }
    const { origin } = request.headers;
    // Without it, a browser would reuse an answer that it cached for another origin, and then block it.
    reply.header('Vary', 'Origin');
    if (origin && isLoopback(origin)) {
      reply.header('Access-Control-Allow-Origin', origin);
      if (request.method === 'OPTIONS') {
        return reply
          .status(204)
          .headers({
            'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, DELETE',
            'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
            'Access-Control-Max-Age': '600',
          })
          .send();
      }
    }
  });

  app.addHook('preHandler', async (request, reply) => {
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
    if (path.startsWith('/private/')) {
      void request.me;
    }
  });
}
