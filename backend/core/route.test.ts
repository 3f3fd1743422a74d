import Fastify from 'fastify';

import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

import { list, ok } from './responses';
import { route } from './route';

type ThingResponse = ResponseEnvelope<{ id?: string; name?: string }, { id: number }>;

test('a route serves the declared method and path, and gets query values as text', async () => {
  const app = Fastify({ forceCloseConnections: true });
  route(app, get<ThingResponse, { id: number }>('/thing?limit=1'), ({ query }) => ok({ id: query.id }));
  const url = await app.listen({ host: '127.0.0.1', port: 0 });
  const [got, posted] = [
    await (await fetch(`${url}/thing?id=7`)).json(),
    await fetch(`${url}/thing`, { method: 'POST' }),
  ];
  await app.close();

  expect(got).toMatchObject({ data: { id: '7' } });
  expect(posted.status).toBe(404);
});

// Checked by tsc, never run.
export function routesThatMustNotCompile(app = Fastify(), api = post<ThingResponse, { name: string }>('/thing')) {
  // @ts-expect-error unknown request field
  route(app, api, ({ body }) => ok({ name: body.title }));
  // @ts-expect-error the field may be missing
  route(app, api, ({ body }) => ok({ name: body.name.trim() }));
  // @ts-expect-error unknown response field
  route(app, api, () => ok({ id: '1', title: '' }));
  // @ts-expect-error unknown response field
  route(app, api, async () => ok({ id: '1', title: '' }));
  // @ts-expect-error wrong type of a row's field
  route(app, api, () => list([{ id: '1' }]));
}
