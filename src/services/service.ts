import { sanitize } from '@/utils/sanitize';

import type { Endpoint, FieldOf } from './endpoint';
import { apiRequest } from './restClient';
import { sessionHeaders } from './sessionHeaders';

/** Resolves with the response body or rejects with an `ApiError`. `token` overrides the session's for this request. */
export type Service<Argument, Response> = (argument: Argument, token?: string) => Promise<Response>;

/** TypeScript doesn't check a callback's result for unknown fields by itself. */
type NoExtraFields<Sent, Request> = Sent & Record<Exclude<FieldOf<Sent>, FieldOf<Request>>, never>;

/** Calls an endpoint and resolves with the whole HTTP response. Query fields without a value are left out. */
export async function callApi<Response, Request>(
  { method, path, isRead }: Endpoint<Response, Request>,
  request: NoInfer<Request>,
  token?: string,
) {
  const authHeader = token ? { Authorization: token } : undefined;
  const response =
    method === 'GET'
      ? await apiRequest<Response>(path, method, undefined, authHeader, request)
      : await apiRequest<Response>(path, method, request, authHeader, undefined, isRead);
  return { ...response, data: withoutNulls(response.data) };
}

/** A null `dataArray`, or one null in any list of the answer, would otherwise crash the screen that shows it. */
function withoutNulls<Body>(body: Body): Body {
  const hasNoRows = (body as { dataArray?: unknown } | null)?.dataArray === null;
  return sanitize(hasNoRows ? { ...body, dataArray: undefined } : body);
}

/** Creates an endpoint's service. It sends its argument, mapped by `toRequest` if given. */
export function service<Response, Request>(api: Endpoint<Response, Request>): Service<Request, Response>;
export function service<Response, Request, Argument = Request, Sent extends Request = Request>(
  api: Endpoint<Response, Request>,
  toRequest: (argument: Argument) => NoExtraFields<Sent, Request>,
): Service<NoInfer<Argument>, Response>;
export function service(api: Endpoint<unknown, unknown>, toRequest = (argument: unknown) => argument) {
  return async (argument: unknown, token?: string) => (await callApi(api, toRequest(argument), token)).data;
}

/** Makes a service fail if the session has expired, instead of renewing it: for what the user hasn't asked for. */
export const withoutRenewal =
  <Argument, Response>(send: Service<Argument, Response>): Service<Argument, Response> =>
  (argument, token = sessionHeaders.Authorization) =>
    send(argument, token);
