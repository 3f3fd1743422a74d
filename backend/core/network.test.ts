/*
 * Runs a real backend over HTTP and checks what its request hooks do before a route answers:
 * access by host name, CORS, recording, faults, going offline and sign-in code delivery. Each test
 * gets a fresh backend, so faults, recorded requests and messages don't leak into the next. Most
 * tests go through `call`; those that need a malformed body, a raw path, a special Host header or
 * a stream use `fetch` or `get` directly.
 */
import { get } from 'node:http';

import { type Backend, startBackend } from './backend';
import { callBackend } from './callBackend';

let backend: Backend;
/**
 * Reads `backend` at the time of the call, because `beforeEach` replaces it for each test.
 */
const call = (...[endpoint, options]: [string, Parameters<typeof callBackend>[2]?]) =>
  callBackend(backend, endpoint, options);

beforeEach(async () => (backend = await startBackend()));
afterEach(() => backend.close());

it('responds to an unknown path and a malformed body with an envelope', async () => {
  expect(await call('GET /public/nothing')).toMatchObject({ status: 404, responseCode: 404 });
  // The lone brace makes the JSON parser fail before any route runs. The error handler keeps the
  // parser's 400 and wraps it in an envelope.
  const broken = await fetch(`${backend.url}/public/login/has-account`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: '{',
  });
  expect([broken.status, await broken.json()]).toMatchObject([400, { responseCode: 400 }]);
});

it("records the app's requests, including the body of a DELETE", async () => {
  await call('DELETE /public/nothing?a=1', { body: { id: 7 }, headers: { localeId: '3' } });
  // Desk requests aren't recorded, so the list below must hold the DELETE alone. Node lowercases
  // header names, hence `localeid`.
  await call('GET /desk/network');
  expect(backend.requests).toMatchObject([
    { method: 'DELETE', path: '/public/nothing', query: { a: '1' }, body: { id: 7 }, headers: { localeid: '3' } },
  ]);
});

it('allows CORS only for loopback origins', async () => {
  const preflight = (origin: string) =>
    fetch(`${backend.url}/private/profile`, {
      method: 'OPTIONS',
      headers: { Origin: origin, 'Access-Control-Request-Headers': 'localeid,version' },
    });
  // The origin is echoed with its port, whatever port the backend itself listens on.
  const { status, headers } = await preflight('http://localhost:8081');
  expect([status, headers.get('access-control-allow-origin')]).toEqual([204, 'http://localhost:8081']);
  expect(headers.get('access-control-allow-headers')).toBe('localeid,version');
  // The origin must match as a whole: after `localhost` only a port may follow, so a longer domain
  // that starts with it gets no CORS header.
  expect((await preflight('http://localhost.example.com')).headers.get('access-control-allow-origin')).toBeNull();
  // The page that caches this answer may not be the one that needs the header.
  expect((await fetch(`${backend.url}/animations/1.json`)).headers.get('vary')).toContain('Origin');
});

it('answers only to the names of this computer', async () => {
  // Connects to the backend's real address and changes only the Host header. `resume` discards the
  // body, so that the connection isn't held up by unread data.
  const statusFor = (Host: string) =>
    new Promise(resolve =>
      get(`${backend.url}/desk/network`, { headers: { Host } }, response => resolve(response.resume().statusCode)),
    );
  const { port } = new URL(backend.url);
  // The port plays no part, as `[::1]:8081` shows. The name must be equal, not just begin with
  // `localhost`, so the last two are refused.
  const hosts = ['localhost', `127.0.0.1:${port}`, '[::1]:8081', `desk.example:${port}`, 'localhost.example'];
  expect(await Promise.all(hosts.map(statusFor))).toEqual([200, 200, 200, 403, 403]);
});

it('fails matching requests the given number of times', async () => {
  const config = 'GET /public/profile/getAppConfig';
  const status = async () => (await call(config)).status;

  backend.faults.set(config, { status: 503, responseText: 'Bảo trì', times: 1 });
  // Comes before the faulty call to prove that a request that doesn't match neither fails nor uses
  // up the single failure.
  expect(await call('GET /public/remoteConfig/loadConfig')).toMatchObject({ status: 200 });
  expect(await call(config)).toMatchObject({ status: 503, responseCode: 503, responseText: 'Bảo trì' });
  expect(await status()).toBe(200);

  // Without `times` the fault stays until it is removed, so both calls fail.
  const removeFault = backend.faults.set(/^GET .*Config/, { status: 500 });
  expect([await status(), await status()]).toEqual([500, 500]);
  removeFault();
  expect(await status()).toBe(200);
});

it('holds a response until the fault is removed', async () => {
  const config = 'GET /public/profile/getAppConfig';
  const removeFault = backend.faults.set(config, { delay: Infinity });
  const onResponse = jest.fn();
  const response = call(config).then(onResponse);
  // A complete round trip to another endpoint gives the held response time to arrive, if it were
  // going to. Without it, the next check would pass even if nothing were held.
  await call('GET /public/remoteConfig/loadConfig');
  expect(onResponse).not.toHaveBeenCalled();
  removeFault();
  await response;
  expect(onResponse).toHaveBeenCalledWith(expect.objectContaining({ status: 200 }));
});

it('takes the app offline but not the desk page', async () => {
  await call('PUT /desk/network', { body: { offline: true } });
  await expect(call('GET /public/profile/getAppConfig')).rejects.toThrow();
  // The connection is cut in an `onRequest` hook, whereas recording happens later in `preHandler`,
  // so the app's request leaves no trace.
  expect(backend.requests).toEqual([]);
  expect(await call('GET /desk/network')).toMatchObject({ offline: true, delay: 0 });
  expect((await fetch(backend.url)).status).toBe(200);
  await call('PUT /desk/network', { body: { offline: false } });
  expect(await call('GET /public/profile/getAppConfig')).toMatchObject({ status: 200 });
});

it.each(['/desk/../../package.json', '/desk/%2e%2e/%2e%2e/package.json', '/phone/..%2f..%2fpackage.json', '/desk/%00'])(
  'serves nothing outside its folders: %s',
  async path => {
    // `fetch` would resolve the dot segments, encoded or not, before sending. `get` passes the
    // path on as it is written.
    const { hostname, port } = new URL(backend.url);
    const status = await new Promise(resolve =>
      get({ hostname, port, path }, response => resolve(response.statusCode)),
    );
    expect(status).toBe(404);
  },
);

// Message ids count up from 1: "missed" is 1, "for the other" is 2 and the first "live" is 3. The
// second read sends another "live" with id 4, and since it reports 3 as the last one seen, only
// that one arrives.
it('streams each phone its own messages and replays missed ones', async () => {
  const send = (title: string, phone?: number) =>
    backend.outside.send({ kind: 'push', to: 'Lan', title, text: '', phone });
  send('missed');
  send('for the other', 2);
  const read = async (headers = {}) => {
    const stream = await fetch(`${backend.url}/desk/outside?phone=1`, { headers });
    send('live', 1);
    const reader = stream.body!.getReader();
    let text = '';
    // A chunk may hold several messages or part of one, so the text is collected until the live
    // message shows up.
    while (!text.includes('live')) {
      text += new TextDecoder().decode((await reader.read()).value);
    }
    await reader.cancel();
    return [...text.matchAll(/"title":"([^"]+)"/g)].map(([, title]) => title);
  };
  expect(await read()).toEqual(['missed', 'live']);
  expect(await read({ 'Last-Event-ID': '3' })).toEqual(['live']);
});

it('sends a code to the phone that asked for it', async () => {
  // The backend learns the phone's number from the `phone` parameter of the Referer, here 2.
  await call('POST /public/otp/sendOTPForRegister', {
    body: { phoneNumber: '+84903000111' },
    headers: { Referer: `${backend.url}/phone/?phone=2` },
  });
  expect(backend.outside.messages).toMatchObject([{ phone: 2, to: '+84903000111' }]);
});

it('closes promptly with requests still open', async () => {
  // Uses a backend of its own, because `afterEach` closes the shared one.
  const closing = await startBackend();
  closing.faults.set(/./, { delay: Infinity });
  const open = [fetch(`${closing.url}/public/product`), fetch(`${closing.url}/desk/outside`)];
  // Faults don't apply to desk paths, so the stream does open and is known to be open before
  // closing starts. The product request is held forever and can't be awaited here.
  await open[1];
  const start = Date.now();
  await closing.close();
  expect(Date.now() - start).toBeLessThan(500);
  await expect(open[0]).rejects.toThrow();
});
