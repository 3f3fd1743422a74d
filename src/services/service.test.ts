import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { backend } from '@/testing/backend';

import { del, get } from './endpoint';
import { service } from './service';

type Thing = { id: number; note?: string };

/**
 * `Thing` is both the response data and the request here, so one type serves the runtime and the
 * type checks.
 */
const getThingApi = get<ResponseEnvelope<Thing>, Thing>('/thing');

test('the request is the query of a GET and the body of any other method', async () => {
  backend.on('/thing', {});
  await service(getThingApi)({ id: 1 });
  await service(del<ResponseEnvelope, Thing>('/thing'), (id: number) => ({ id }))(2);

  // The GET leaves the body undefined. The DELETE maps 2 to `{ id: 2 }` and sends it as the body,
  // with an empty query.
  expect(backend.calls().map(({ query, body }) => [query, body])).toEqual([
    [{ id: 1 }, undefined],
    [{}, { id: 2 }],
  ]);
});

// Only nulls that are list elements go, at any depth: `note: null` stays, while the null in
// `neighbors` is dropped. A null list as a whole becomes undefined.
test.each([
  [[null, { id: 1 }], [{ id: 1 }]],
  [[{ id: 1, note: null, neighbors: [null, { id: 2 }] }], [{ id: 1, note: null, neighbors: [{ id: 2 }] }]],
  [null, undefined],
])('nulls in any list are dropped: %j', async (sent, received) => {
  backend.on('/things', { dataArray: sent });
  const { dataArray } = await service(get<ResponseEnvelope<never, Thing>>('/things'))();
  expect(dataArray).toEqual(received);
});

test('a large answer full of nulls is cleaned in a moment', async () => {
  // Builds 5000 short lists, such as `field4999: [null, 4999]`, which must come back as `[4999]`.
  const data = Object.fromEntries(Array.from({ length: 5000 }, (_, index) => [`field${index}`, [null, index]]));
  backend.on('/things', { data });
  const startedAt = performance.now();
  const answer = await service(get<ResponseEnvelope<Record<string, number[]>>>('/things'))();
  expect(answer.data?.field4999).toEqual([4999]);
  // The limit is generous for slow machines, but fails if the cost grows steeply with the number
  // of lists.
  expect(performance.now() - startedAt).toBeLessThan(2000);
});

// Checked by tsc, never run.
export function callsThatMustNotCompile() {
  // @ts-expect-error unknown request field
  service(getThingApi)({ id: 1, notes: '' });
  // @ts-expect-error unknown request field
  service(getThingApi, (id: number) => ({ id, notes: '' }));
  // @ts-expect-error missing request field
  service(getThingApi, (note: string) => ({ note }));
  // @ts-expect-error unknown response field
  service(getThingApi)({ id: 1 }).then(({ data }) => data?.notes);
}
