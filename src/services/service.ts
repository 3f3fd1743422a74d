import type { Endpoint, FieldOf } from './endpoint';
import { apiRequest } from './restClient';
import { sessionHeaders } from './sessionHeaders';

/** Resolves with the response body or rejects with an `ApiError`. `token` overrides the session's for this request. */
export type Service<Argument, Response> = (argument: Argument, token?: string) => Promise<Response>;

/** TypeScript doesn't check a callback's result for unknown fields by itself. */
type NoExtraFields<Sent, Request> = Sent & Record<Exclude<FieldOf<Sent>, FieldOf<Request>>, never>;

/** Calls an endpoint and resolves with the whole HTTP response. Query fields without a value are left out. */
export function callApi<Response, Request>(
  { method, path, isRead }: Endpoint<Response, Request>,
  request: NoInfer<Request>,
  token?: string,
) {
  const authHeader = token ? { Authorization: token } : undefined;
  return method === 'GET'
    ? apiRequest<Response>(path, method, undefined, authHeader, request)
    : apiRequest<Response>(path, method, request, authHeader, undefined, isRead);
}

/** Creates an endpoint's service. It sends its argument, mapped by `toRequest` if given. */
export function service<Response, Request>(api: Endpoint<Response, Request>): Service<Request, Response>;
export function service<Response, Request, Argument = Request, Sent extends Request = Request>(
  api: Endpoint<Response, Request>,
  toRequest: (argument: Argument) => NoExtraFields<Sent, Request>,
): Service<NoInfer<Argument>, Response>;
export function service(api: Endpoint<unknown, unknown>, toRequest = (argument: unknown) => argument) {
  return async (argument: unknown, token?: string) =>
    withoutNullRows((await callApi(api, toRequest(argument), token)).data);
}

/** Makes a service fail if the session has expired, instead of renewing it: for what the user hasn't asked for. */
export const withoutRenewal =
  <Argument, Response>(send: Service<Argument, Response>): Service<Argument, Response> =>
  (argument, token = sessionHeaders.Authorization) =>
    send(argument, token);

/** A null `dataArray`, or one null in it, would otherwise fail or crash the whole list. */
function withoutNullRows(body: unknown): unknown {
  const rows = (body as { dataArray?: unknown } | null)?.dataArray;
  if (rows !== null && !Array.isArray(rows)) {
    return body;
  }
  return { ...(body as object), dataArray: rows?.filter(row => row !== null) };
}
