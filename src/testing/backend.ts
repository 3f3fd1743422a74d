import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';

import { ApiError } from '@/models/ApiError';
import type { Endpoint } from '@/services/endpoint';
import { restClient } from '@/services/restClient';

import { perform } from './time';

/** Fields of the response envelope (`responseCode` is 200 unless given), or the error that the call fails with. */
type Reply<Answer = object> = Partial<Answer> | ApiError;

export interface BackendCall<Answer = object, Request = Record<string, unknown>> {
  method: string;
  path: string;
  /** The Authorization header. */
  token?: string;
  query: Request;
  body: Request;
  /** Answers a call that is still pending. */
  reply(reply?: Reply<Answer>): Promise<void>;
}

type Handler<Answer = object, Request = Record<string, unknown>> = (
  call: BackendCall<Answer, Request>,
) => Reply<Answer> | Promise<Reply<Answer>>;

/** An endpoint's declaration, or the end of its path. */
type Target<Answer = unknown, Request = unknown> = Endpoint<Answer, Request> | string;

let calls: BackendCall[];
let handlers: [target: Target, handler: Handler][];

const isFor = (target: Target, { method, path }: BackendCall) =>
  typeof target === 'string' ? path.endsWith(target) : target.method === method && target.path === path;

beforeEach(() => {
  calls = [];
  handlers = [];
  restClient.defaults.adapter = receive;
});

async function receive(config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const reply = await new Promise<Reply>(resolve => {
    const call: BackendCall = {
      method: config.method!.toUpperCase(),
      path: config.url!,
      token: config.headers.Authorization?.toString(),
      query: config.params ?? {},
      body: typeof config.data === 'string' ? JSON.parse(config.data) : config.data,
      reply: (answer = {}) => perform(() => resolve(answer)),
    };
    calls.push(call);
    const [, handler] = handlers.findLast(([target]) => isFor(target, call)) ?? [];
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

/** Stands in for the network below the REST client. */
export const backend = {
  /** Answers every call to the endpoint from now on. Without this, a call stays pending until its `reply`. */
  on<Answer = object, Request = Record<string, unknown>>(
    endpoint: Target<Answer, Request>,
    reply: NoInfer<Reply<Answer> | Handler<Answer, Request>>,
  ): void {
    handlers.push([endpoint, (typeof reply === 'function' ? reply : () => reply) as Handler]);
  },

  /** Answers the calls to every endpoint. A later `on` goes first. */
  onAny: (reply: Reply | Handler): void => backend.on('', reply),

  /** The calls to the endpoint, or all calls, oldest first. */
  calls: <Answer = object, Request = Record<string, unknown>>(endpoint: Target<Answer, Request> = '') =>
    calls.filter(call => isFor(endpoint, call)) as BackendCall<Answer, Request>[],

  lastCall<Answer = object, Request = Record<string, unknown>>(
    endpoint: Target<Answer, Request>,
  ): BackendCall<Answer, Request> {
    const call = backend.calls(endpoint).at(-1);
    if (!call) {
      throw new Error(
        `Nothing called ${JSON.stringify(endpoint)}. Called: ${calls.map(({ path }) => path).join(', ')}`,
      );
    }
    return call;
  },
};
