import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { Endpoint, FieldOf, Method } from '@/services/endpoint';

type ValueOf<Request, Field> = Request extends object ? Request[Field & keyof Request] : never;

/** A client may leave out any field. The types aren't validated either: check a value before storing it. */
export type Body<Request> = { [Field in FieldOf<Request>]?: ValueOf<Request, Field> };

/** Every value of a query arrives as text. */
type Query<Request> = { [Field in FieldOf<Request>]?: string };

type RouteRequest<Request, Verb> = FastifyRequest<
  Verb extends 'GET' ? { Querystring: Query<Request> } : { Body: Body<Request> }
>;

/** Serves an endpoint that the app declares, with the request and response types of that declaration. */
export function route<Response, Request, Verb extends Method>(
  app: FastifyInstance,
  { method, path }: Endpoint<Response, Request, Verb>,
  handler: (request: RouteRequest<Request, Verb>) => NoInfer<Response> | Promise<NoInfer<Response>>,
): void {
  // A few paths carry a fixed query.
  const url = path.split('?')[0]!;
  app.route({ method, url, handler: request => handler(request as RouteRequest<Request, Verb>) });
}
