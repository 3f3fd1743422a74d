import type { AxiosResponse } from 'axios';

import type { ResponseEnvelope } from '@/models/ResponseEnvelope';

import { apiRequest, type Method } from './restClient';

/** Calls one endpoint and resolves with the transport's answer. With a token, in that account's name. */
export type Api<Argument, Envelope> = (argument: Argument, token?: string) => Promise<AxiosResponse<Envelope>>;

const inNameOf = (token?: string) => (token ? { Authorization: token } : undefined);

const asItIs = (argument: unknown): unknown => argument;

/** A GET whose query is its argument, or what `toQuery` makes of it. Fields without a value are left out. */
export const get =
  <Envelope = ResponseEnvelope, Argument = void>(
    path: string,
    toQuery: (argument: Argument) => unknown = asItIs,
  ): Api<Argument, Envelope> =>
  (argument, token) =>
    apiRequest(path, 'GET', undefined, inNameOf(token), toQuery(argument));

/** A call whose JSON body is its argument, or what `toBody` makes of it. */
const withBody =
  (method: Method) =>
  <Envelope = ResponseEnvelope, Argument = void>(
    path: string,
    toBody: (argument: Argument) => unknown = asItIs,
  ): Api<Argument, Envelope> =>
  (argument, token) =>
    apiRequest(path, method, toBody(argument), inNameOf(token));

export const post = withBody('POST');
export const put = withBody('PUT');
export const del = withBody('DELETE');

/** What the features call: resolves with the answer's body, rejects with the `ApiError`. */
export const service =
  <Argument, Envelope>(api: Api<Argument, Envelope>) =>
  async (argument: Argument, token?: string): Promise<Envelope> =>
    (await api(argument, token)).data;
