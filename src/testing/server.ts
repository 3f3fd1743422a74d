/*
 * Runs a real HTTP server on the loopback address. Each request is read to its end, recorded and
 * then passed to the answer for its path, while preflights are answered at once and left out of
 * the record.
 */
import { createServer, type IncomingHttpHeaders, type ServerResponse } from 'http';
import type { AddressInfo } from 'net';

export type Answer = (response: ServerResponse) => unknown;

export const json =
  (status: number, body: object): Answer =>
  response =>
    response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(body));

export const drop: Answer = response => response.destroy();

// jsdom leaves the timeout timer of a request running when its connection drops, which keeps the Jest worker alive.
if (typeof XMLHttpRequest !== 'undefined') {
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    this.addEventListener('loadend', () => (this.timeout = 0));
    send.call(this, body);
  };
}

/** A local HTTP server that responds as configured per path and records its requests. */
export async function startServer(answers: Record<string, Answer>) {
  const received: { path: string; headers: IncomingHttpHeaders; body: string }[] = [];

  const server = createServer(async (request, response) => {
    response.setHeader('Access-Control-Allow-Origin', '*');
    // Echoes the names that a preflight asks for, because the wildcard doesn't cover
    // Authorization.
    response.setHeader('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '*');
    if (request.method === 'OPTIONS') {
      response.end();
      return;
    }
    const chunks: Buffer[] = [];
    for await (const chunk of request) {
      chunks.push(chunk);
    }
    // The query is cut off: '/items?page=2' is recorded and answered as '/items'.
    const path = request.url!.split('?')[0]!;
    received.push({ path, headers: request.headers, body: Buffer.concat(chunks).toString() });
    answers[path]!(response);
  });
  // Port 0 lets the system pick a free one, so parallel workers don't collide; the address is
  // known only once listening.
  await new Promise<void>(ready => server.listen(0, '127.0.0.1', ready));

  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    received,
    close() {
      // Without this, close would wait for connections that are still open.
      server.closeAllConnections();
      server.close();
    },
  };
}
