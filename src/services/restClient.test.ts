/** @jest-environment jsdom */
import { ApiError } from '@/models/ApiError';
import { drop, json, startServer } from '@/testing/server';

import { post } from './endpoint';
import { apiRequest, restClient } from './restClient';
import { service } from './service';
import { setLocaleId, setToken } from './sessionHeaders';

/**
 * Both texts are spelled out instead of imported, so that a change to what users read fails here.
 */
const UNEXPLAINED = 'Xảy ra lỗi. Vui lòng thử lại';
const OFFLINE = 'Lỗi internet, vui lòng kiểm tra kết nối';

let server: Awaited<ReturnType<typeof startServer>>;
let log: jest.SpyInstance;

beforeAll(async () => {
  // Each path plays one way in which a request can end. '/public/silent' never answers, and
  // '/public/late-drop' closes the connection after 310 ms, just past the time-out set below.
  server = await startServer({
    '/public/fine': json(200, { responseCode: 200 }),
    '/public/refused-inside': json(200, { responseCode: 400, responseText: 'Giá quá thấp' }),
    '/public/gone': json(404, { responseCode: 508, responseText: 'Mặt hàng đã bị xoá', data: { id: 7 } }),
    '/public/no-text': json(400, { responseCode: 400 }),
    '/public/empty': response => response.writeHead(500).end(),
    '/public/portal': response => response.end('<html>Hotel Wi-Fi</html>'),
    '/public/no-content': response => response.writeHead(204).end(),
    '/public/dropped': drop,
    '/public/silent': () => undefined,
    '/public/late-drop': response => setTimeout(() => response.destroy(), 310),
  });
  restClient.defaults.baseURL = server.url;
  // `sendOnce` computes its deadline from this default too, so it must stay below the 310 ms of
  // '/public/late-drop'.
  restClient.defaults.timeout = 300;
});
afterAll(() => server.close());

beforeEach(() => {
  // Kept in a variable because the last test reads what was logged.
  log = jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

// For '/public/gone' the HTTP status 404 stays the `status`, while text, code 508 and data come
// from the body. The portal's page arrives with HTTP 200 but still becomes 601, because its body
// is a non-empty string. 'http:nowhere' fails with neither a response nor a request, hence 1001.
test.each([
  ['/public/gone', { status: 404, message: 'Mặt hàng đã bị xoá', code: 508, data: { id: 7 } }],
  ['/public/no-text', { status: 400, message: UNEXPLAINED, code: 400 }],
  ['/public/empty', { status: 500, message: UNEXPLAINED }],
  ['/public/silent', { status: 601, message: OFFLINE, code: 'ECONNABORTED' }],
  ['/public/dropped', { status: 601, message: OFFLINE }],
  ['/public/portal', { status: 601, message: OFFLINE }],
  ['http:nowhere', { status: 1001, message: UNEXPLAINED }],
])('%s rejects with an ApiError that screens can show', async (path, expected) => {
  // If the request resolved, `failure` would be the response and fail the class check below.
  const failure = await apiRequest(path, 'GET').catch(error => error);

  expect(failure).toBeInstanceOf(ApiError);
  expect(failure).toMatchObject(expected);
});

test('a time-out is recognized on Android too, where it looks like a lost connection', async () => {
  // With the setter stubbed, the XHR never learns its time-out, so the drop at 310 ms arrives as a
  // network error. Only the 300 ms deadline in `sendOnce` then tells that it was a time-out.
  jest.spyOn(XMLHttpRequest.prototype, 'timeout', 'set').mockImplementation();

  await expect(apiRequest('/public/late-drop', 'POST')).rejects.toMatchObject({ status: 601, code: 'ECONNABORTED' });
});

test('an HTTP success resolves with its body, even if the body holds an error code', async () => {
  // The path lacks its leading slash on purpose of the check below: the server must still receive
  // '/public/refused-inside'. `service` alone doesn't look at `responseCode`, so 400 in the body
  // doesn't reject.
  const bid = service(post<object, object>('public/refused-inside'));

  expect(await bid({ bidPrice: 1000 })).toEqual({ responseCode: 400, responseText: 'Giá quá thấp' });
  expect(server.received.pop()).toMatchObject({ path: '/public/refused-inside', body: '{"bidPrice":1000}' });
});

test('a success without a body resolves', async () => {
  // An empty body must pass the check for portal pages, which is why that check trims the string
  // first.
  expect(await apiRequest('/public/no-content', 'PUT')).toHaveProperty('status', 204);
});

test('every request carries the current token and district', async () => {
  const headersOfNextCall = async () => {
    await apiRequest('/public/fine', 'GET');
    // Takes the newest request off the list. Node gives header names in lower case, hence
    // `localeid` below.
    return server.received.pop()!.headers;
  };

  // The headers are module state shared by the tests of this file, so this holds only while no
  // earlier test sets a token.
  expect(await headersOfNextCall()).not.toHaveProperty('authorization');
  setToken('token-1');
  setLocaleId(12);
  expect(await headersOfNextCall()).toMatchObject({ authorization: 'token-1', localeid: '12' });
  setToken('');
  // Zero removes the district header, whereas the empty token above is still sent as an empty
  // header.
  setLocaleId(0);
  const afterSignOut = await headersOfNextCall();
  expect(afterSignOut).toHaveProperty('authorization', '');
  expect(afterSignOut).not.toHaveProperty('localeid');
});

test('the failure log contains no secrets', async () => {
  setToken('secret-token');
  await apiRequest('/public/gone?code=secret-code', 'POST', { password: 'secret-password' }).catch(() => undefined);

  // The query is cut off at the question mark, and neither the header nor the body appears.
  // Comparing all calls also proves that one failure logs one line.
  expect(log.mock.calls).toEqual([['POST /public/gone failed: 404']]);
});
