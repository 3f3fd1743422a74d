import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';

import { ApiError } from '@/models/ApiError';
import { restClient } from '@/services/restClient';

import { perform } from './time';

/** Fields of the response envelope (`responseCode` is 200 unless given), or the error that the call fails with. */
type Reply = object | ApiError;

export interface BackendCall {
  path: string;
  query: Record<string, unknown>;
  body: unknown;
  /** Answers a call that is still pending. */
  reply(reply?: Reply): Promise<void>;
}

type Handler = (call: BackendCall) => Reply | Promise<Reply>;

let calls: BackendCall[];
let handlers: [path: string, handler: Handler][];

beforeEach(() => {
  calls = [];
  handlers = [];
  restClient.defaults.adapter = receive;
});

async function receive(config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const reply = await new Promise<Reply>(resolve => {
    const call: BackendCall = {
      path: config.url!,
      query: config.params ?? {},
      body: typeof config.data === 'string' ? JSON.parse(config.data) : config.data,
      reply: (answer = {}) => perform(() => resolve(answer)),
    };
    calls.push(call);
    const [, handler] = handlers.findLast(([path]) => call.path.endsWith(path)) ?? [];
    if (handler) {
      resolve(handler(call));
    }
  });
  if (reply instanceof ApiError) {
    const { status, message, code, data } = reply;
    throw { message, response: { status, data: { responseText: message, responseCode: code, data } } };
  }
  return { config, data: { responseCode: 200, ...reply }, headers: {}, status: 200, statusText: 'OK' };
}

/** Stands in for the network below the REST client. An endpoint is named by the end of its path. */
export const backend = {
  /** Answers every call to the endpoint from now on. Without this, a call stays pending until its `reply`. */
  on(path: string, reply: Reply | Handler): void {
    handlers.push([path, typeof reply === 'function' ? (reply as Handler) : () => reply]);
  },

  calls: (path = '') => calls.filter(call => call.path.endsWith(path)),

  lastCall(path: string): BackendCall {
    const call = backend.calls(path).at(-1);
    if (!call) {
      throw new Error(`Nothing called ${path}. Called: ${calls.map(other => other.path).join(', ')}`);
    }
    return call;
  },
};
