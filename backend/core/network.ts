import { setTimeout as sleep } from 'node:timers/promises';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { Refusal } from './answers';
import type { Backend } from './backend';
import type { Person } from './db';
import { LOOPBACK } from './lan';
import { phoneOf } from './outside';

declare module 'fastify' {
  interface FastifyRequest {
    /** Who calls, where a valid token came along. */
    person?: Person;
    /** Who calls; refuses the call of somebody who isn't signed in. */
    readonly me: Person;
  }
}

export interface ReceivedCall {
  method: string;
  path: string;
  query: Record<string, string>;
  body: unknown;
  headers: FastifyRequest['headers'];
}

const KEPT_CALLS = 1000;

/** The desk page and the app's own files are no calls of the app: no fault reaches them, no record keeps them. */
const isOwnFile = (path: string) => path === '/' || /^\/(desk|phone)(\/|$)/.test(path);
/** The desk shows everybody's sign-in codes, and a consent page signs anybody in. */
const isForThisComputer = (route = '') => isOwnFile(route) || route.startsWith('/consent/');
const isLoopback = (origin: string) => /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin);
const pathOf = ({ url }: FastifyRequest) => url.split('?')[0]!;

/** What happens to every call on its way to a route. */
export function receiveCalls(app: FastifyInstance, { db, faults, live, requests }: Backend): void {
  app.decorateRequest('person', undefined);
  app.decorateRequest('me', {
    getter() {
      if (!this.person) {
        throw new Refusal(401, 'Phiên đăng nhập đã hết hạn. Vui lòng đăng nhập lại.');
      }
      return this.person;
    },
  });

  // Clients name JSON as the type of every call, also of those without a body.
  const parseJson = app.getDefaultJsonParser('error', 'error');
  app.removeContentTypeParser('application/json');
  app.addContentTypeParser<string>('application/json', { parseAs: 'string' }, (request, text, done) =>
    text ? parseJson(request, text, done) : done(null),
  );

  app.addHook('onRequest', async (request, reply) => {
    if (request.ip !== LOOPBACK && isForThisComputer(request.routeOptions.url)) {
      throw new Refusal(403, 'Only the computer that runs the backend may open this.');
    }
    if (!isOwnFile(pathOf(request))) {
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
    if (origin && isLoopback(origin)) {
      reply.headers({ 'Access-Control-Allow-Origin': origin, Vary: 'Origin' });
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
    if (isOwnFile(path)) {
      return;
    }
    requests.push({ method, path, query: request.query as ReceivedCall['query'], body, headers });
    requests.splice(0, requests.length - KEPT_CALLS);

    const fault = await faults.meet(`${method} ${path}`);
    if (fault?.status) {
      const { status, responseCode = status, responseText = 'Máy chủ gặp sự cố', data } = fault;
      return reply.status(status).send(fault.body ?? { responseCode, responseText, data });
    }
    // Routes read the fields of a body without asking whether one came.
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
