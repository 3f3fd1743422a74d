/*
 * Checks voting and the request for an actual photo against a backend started afresh for every
 * test, since both change the stored item. The item under test is picked from the sample data by
 * the conditions that a photo request needs, and the tests then act on it as different people.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

import type { Item } from './records';

let backend: Backend;
let item: Item;

beforeEach(async () => {
  backend = await startBackend();
  // Person 1 plays the buyer, so the item must be someone else's.
  item = backend.db.items.find(
    ({ statusId, sellingType, pictures, sellerId }) =>
      statusId === PRODUCT_STATUS.DANG_BAN &&
      sellingType === 'PRIVATE' &&
      sellerId !== 1 &&
      !pictures.some(({ takenByMorvani }) => takenByMorvani),
  )!;
});
afterEach(() => backend.close());

/**
 * Signs the person in anew on each call, so one test can switch between seller and buyer.
 */
async function callAs(personId: number, request: string, body: object) {
  const token = backend.signIn(backend.db.people.find(({ id }) => id === personId)!);
  return (await callBackend(backend, request, { token, body })).data;
}

// The expected totals are upvotes minus downvotes. Person 2's vote stays throughout: 2 - 0, then 1
// - 1 after the switch, then 1 - 0 after the withdrawal.
it('moves a vote to the other side, and withdraws it when repeated', async () => {
  item.upvotedBy = [2];
  const vote = (direction: string) => callAs(1, `POST /private/product/${direction}-product`, { productId: item.id });
  expect(await vote('upvote')).toEqual({ votes: 2, vote: 'UP' });
  expect(await vote('downvote')).toEqual({ votes: 0, vote: 'DOWN' });
  expect(await vote('downvote')).toEqual({ votes: 1, vote: 'NONE' });
});

it('takes an item off sale only when a buyer asks for the actual photo that it lacks', async () => {
  const ask = (personId: number) =>
    callAs(personId, 'PUT /private/v0.9/product/need-product-ownership-proof', { id: String(item.id) });
  // The two requests that must change nothing come first, because the last one takes the item off
  // sale and would hide their outcome.
  expect(await ask(item.sellerId)).toEqual({ statusId: PRODUCT_STATUS.DANG_BAN });
  item.pictures[0]!.takenByMorvani = true;
  expect(await ask(1)).toEqual({ statusId: PRODUCT_STATUS.DANG_BAN });
  item.pictures[0]!.takenByMorvani = false;
  expect(await ask(1)).toEqual({ statusId: PRODUCT_STATUS.MISSING_PROOF });
});
