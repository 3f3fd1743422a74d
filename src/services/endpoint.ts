import type { ResponseEnvelope } from '@/models/ResponseEnvelope';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** What the app and the local backend agree on. `Request` is the query of a GET, otherwise the JSON body. */
export interface Endpoint<Answer, Request, Verb extends Method = Method> {
  method: Verb;
  path: string;
  /** Carries the types; never set. */
  types?: { answer: Answer; request: Request };
}

/** The fields of every member of a union. */
export type FieldOf<Request> = Request extends object ? keyof Request : never;

const declare =
  <Verb extends Method>(method: Verb) =>
  <Answer = ResponseEnvelope, Request = void>(path: string): Endpoint<Answer, Request, Verb> => ({ method, path });

export const get = declare('GET');
export const post = declare('POST');
export const put = declare('PUT');
export const del = declare('DELETE');
