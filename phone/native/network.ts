// axios, socket.io and uploads run over React Native's own XMLHttpRequest, WebSocket and FormData.
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import { Platform } from 'react-native';
import type WebSocket from 'ws';

import { backend, node } from '../harness/host';
import { emit, eventSource, fakeNativeModules } from '../harness/nativeModules';

interface Body {
  string?: string;
  formData?: { fieldName: string; string?: string; uri?: string; name?: string; type?: string }[];
}

/**
 * iOS passes this object as it is, while Android passes the same fields as separate arguments.
 * That is why the headers are either an object or a list of pairs; `fetch` takes both.
 */
interface NativeRequest {
  method: string;
  url: string;
  headers: Record<string, string> | [string, string][];
  data: Body;
}

/** What `fetch` finds outside the backend, by host name. Nothing is ever sent there. */
export const internet = new Map<string, { text?: string; redirectsTo?: string }>();

const sockets = new Map<number, WebSocket>();
/**
 * Counts on iOS only, where the native side picks the ids. On Android the caller brings its own.
 */
let lastRequestId = 0;
let isOn = true;

const deliver = (event: string, payload: unknown) => isOn && emit(event, payload);

/**
 * A request without form parts keeps its string, which may be undefined. In a form, a part with a
 * `uri` is read whole from disk and sent as a file; one without becomes text, empty if it has
 * none.
 */
function encode({ string, formData }: Body) {
  if (!formData) {
    return string;
  }
  const form = new node.FormData();
  for (const { fieldName, string = '', uri, name, type } of formData) {
    if (uri) {
      form.append(fieldName, new node.Blob([readFileSync(fileURLToPath(uri))], { type }), name);
    } else {
      form.append(fieldName, string);
    }
  }
  return form;
}

/**
 * The slash after the backend's address matters: without it, a backend on port 40 would also match
 * port 4000. Anything else fails with a TypeError, as `fetch` does without a connection.
 */
const fetchFromBackend: typeof fetch = (url, options) =>
  String(url).startsWith(`${backend.url}/`) ? node.fetch(url, options) : Promise.reject(new TypeError('No internet'));

/** Nothing may reach the app after the walk has ended, neither a response nor a failure. */
const NEVER = new Promise<void>(() => {});

/** Resolves once the whole body has arrived. */
async function fetchWhole(url: string, options?: RequestInit): Promise<Response> {
  const response = await fetchFromBackend(url, options);
  // Reads a clone, because a body can be read only once and the caller still needs the original.
  await response.clone().arrayBuffer();
  return response;
}

/**
 * The body is read to its end before the first event, so a connection that breaks halfway gives a
 * failure and no partial response. Completion must come last: it moves the XMLHttpRequest to its
 * final state, by when the status and the text have to be there.
 */
async function send(id: number, { method, url, headers, data }: NativeRequest) {
  try {
    const response = await fetchFromBackend(url, { method, headers, body: encode(data) });
    const text = await response.text();
    deliver('didReceiveNetworkResponse', [id, response.status, Object.fromEntries(response.headers), url]);
    deliver('didReceiveNetworkData', [id, text]);
    deliver('didCompleteNetworkResponse', [id, null]);
  } catch (error) {
    deliver('didCompleteNetworkResponse', [id, (error as Error).message, false]);
  }
}

fakeNativeModules({
  Networking: {
    ...eventSource,
    abortRequest() {},
    sendRequest: Platform.select<unknown>({
      android: (method: string, url: string, id: number, headers: [string, string][], data: Body) =>
        send(id, { method, url, headers, data }),
      ios(request: NativeRequest, onId: (id: number) => void) {
        // The app must know the id before any event names it, so it is handed over first.
        onId(++lastRequestId);
        send(lastRequestId, request);
      },
    }),
  },
  WebSocketModule: {
    ...eventSource,
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      const socket = new node.WebSocket(url);
      sockets.set(id, socket);
      socket.on('open', () => deliver('websocketOpen', { id, protocol: '' }));
      socket.on('message', data => deliver('websocketMessage', { id, type: 'text', data: String(data) }));
      socket.on('close', code => deliver('websocketClosed', { id, code, reason: '' }));
      socket.on('error', ({ message }) => deliver('websocketFailed', { id, message }));
    },
    // An unknown id is ignored here and in `close`.
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
  },
});

Object.assign(globalThis, {
  navigator: { product: 'ReactNative' },
  FormData: require('react-native/Libraries/Network/FormData').default,
  XMLHttpRequest: require('react-native/Libraries/Network/XMLHttpRequest').default,
  WebSocket: require('react-native/Libraries/WebSocket/WebSocket').default,
  async fetch(url: string, options?: RequestInit) {
    const page = internet.get(new URL(url).hostname);
    if (!page) {
      // `finally` waits for a promise that its callback returns. While `isOn` holds, that is
      // `true` and the result passes through; afterwards it is `NEVER`, and the caller waits
      // forever.
      return fetchWhole(url, options).finally(() => isOn || NEVER);
    }
    const { text = '', redirectsTo = url } = page;
    return { ok: true, url: redirectsTo, text: async () => text, json: async () => JSON.parse(text) };
  },
});

afterAll(() => {
  // Has to precede the termination, whose close events would otherwise still reach the app.
  isOn = false;
  sockets.forEach(socket => socket.terminate());
});
