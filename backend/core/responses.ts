import type { FastifyError, FastifyInstance } from 'fastify';

import type { Pageable, ResponseEnvelope } from '@/models/ResponseEnvelope';

/** Thrown by a route to reject a request with this status, code and text. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly responseText: string,
    readonly responseCode: number | string = status,
    readonly data?: unknown,
  ) {
    super(responseText);
  }
}

// The types are inferred from what the route must return, so that an unknown field is an error.
export function ok<Data>(data?: NoInfer<Data>): ResponseEnvelope<Data, never> {
  return { responseCode: 200, responseText: 'Thành công', data };
}

export function list<Item>(dataArray: NoInfer<Item>[], pageable?: Pageable): ResponseEnvelope<never, Item> {
  return { responseCode: 200, responseText: 'Thành công', dataArray, pageable };
}

interface Paging {
  offset?: unknown;
  limit?: unknown;
}

/** Returns the page of `all` that the request's `offset` and `limit` select. `toItem` turns a record into its row. */
export function page<Item>(all: Item[], paging: Paging): ResponseEnvelope<never, Item>;
export function page<Stored, Item>(
  all: Stored[],
  paging: Paging,
  toItem: (stored: Stored) => Item,
): ResponseEnvelope<never, Item>;
export function page(all: unknown[], paging: Paging, toItem = (stored: unknown) => stored) {
  const offset = Math.max(0, Number(paging.offset) || 0);
  const limit = Math.max(1, Math.min(200, Number(paging.limit) || 20));
  const rows = all.slice(offset, offset + limit).map(stored => toItem(stored));
  return list(rows, { offset, limit, last: offset + limit >= all.length });
}

/** Sends every error, including an unknown path, as a response envelope. */
export function registerErrorHandlers(app: FastifyInstance): void {
  app.setNotFoundHandler(() => {
    throw new Refusal(404, 'Không tìm thấy nội dung này');
  });
  app.setErrorHandler((error: FastifyError | Refusal, request, reply) => {
    const { status, responseCode, responseText, data } = error instanceof Refusal ? error : toRefusal(error);
    if (status === 500) {
      console.error(`${request.method} ${request.url.split('?')[0]}`, error);
    }
    return reply.status(status).send({ responseCode, responseText, data });
  });
}

function toRefusal({ statusCode = 500 }: FastifyError): Refusal {
  return statusCode < 500 ? new Refusal(statusCode, 'Yêu cầu không hợp lệ') : new Refusal(500, 'Máy chủ gặp sự cố');
}
