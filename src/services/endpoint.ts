import type { ResponseEnvelope } from '@/models/ResponseEnvelope';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** The contract between the app and the local backend. `Request` is the query of a GET, otherwise the JSON body. */
export interface Endpoint<Response, Request, Verb extends Method = Method> {
  method: Verb;
  path: string;
  isRead?: boolean;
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
/** A POST that changes nothing, so a user who has put off signing in again isn't asked once more for it. */
export const postQuery = <Response, Request>(path: string) => ({ ...post<Response, Request>(path), isRead: true });
export const put = declare('PUT');
export const del = declare('DELETE');
