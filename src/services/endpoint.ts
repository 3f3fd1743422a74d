import type { ResponseEnvelope } from '@/models/ResponseEnvelope';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** The contract between the app and the local backend. `Request` is the query of a GET, otherwise the JSON body. */
export interface Endpoint<Response, Request, Verb extends Method = Method> {
  method: Verb;
  path: string;
  /** Carries the types; never set. */
  types?: { response: Response; request: Request };
}

/** The fields of every member of a union. */
export type FieldOf<Request> = Request extends object ? keyof Request : never;

const declare =
  <Verb extends Method>(method: Verb) =>
  <Response = ResponseEnvelope, Request = void>(path: string): Endpoint<Response, Request, Verb> => ({ method, path });

export const get = declare('GET');
export const post = declare('POST');
export const put = declare('PUT');
export const del = declare('DELETE');
