import type { Endpoint, FieldOf } from './endpoint';
import { apiRequest } from './restClient';

/** Resolves with the answer's body and rejects with an `ApiError`. A token replaces the session's for this call. */
export type Service<Argument, Answer> = (argument: Argument, token?: string) => Promise<Answer>;

/** TypeScript doesn't check a callback's result for unknown fields by itself. */
type NoExtraFields<Sent, Request> = Sent & Record<Exclude<FieldOf<Sent>, FieldOf<Request>>, never>;

/** Calls an endpoint and resolves with the whole HTTP response. Query fields without a value are left out. */
export function callApi<Answer, Request>(
  { method, path }: Endpoint<Answer, Request>,
  request: NoInfer<Request>,
  token?: string,
) {
  const authHeader = token ? { Authorization: token } : undefined;
  return method === 'GET'
    ? apiRequest<Answer>(path, method, undefined, authHeader, request)
    : apiRequest<Answer>(path, method, request, authHeader);
}

/** The service of an endpoint. It sends its argument, or what `toRequest` makes of it. */
export function service<Answer, Request>(api: Endpoint<Answer, Request>): Service<Request, Answer>;
export function service<Answer, Request, Argument = Request, Sent extends Request = Request>(
  api: Endpoint<Answer, Request>,
  toRequest: (argument: Argument) => NoExtraFields<Sent, Request>,
): Service<NoInfer<Argument>, Answer>;
export function service(api: Endpoint<unknown, unknown>, toRequest = (argument: unknown) => argument) {
  return async (argument: unknown, token?: string) => (await callApi(api, toRequest(argument), token)).data;
}
