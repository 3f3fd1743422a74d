/*
 * Runs the life of a sale through the backend's requests: closing it, rating it from both sides
 * and denying it. Each test starts a fresh backend and calls arrange, which sets up one
 * conversation between a buyer and a seller and returns short helpers bound to it. The tests then
 * check response statuses, the changed records and the pushes sent to the two phones.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { addConversation } from '../../../e2e/conversation';
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import type { Person } from '../../core/db';
import { ratingOf } from '../ratings/reputation';

let backend: Backend;

beforeEach(async () => {
  backend = await startBackend();
});
afterEach(() => backend.close());

function arrange() {
  const { conversation, item, buyer, seller } = addConversation(backend, 1);
  const call = (person: Person, request: string, body?: object) =>
    callBackend(backend, request, { token: backend.signIn(person), body });
  // Gives each side a phone, so that pushes can be told apart: 1 is the seller's and 2 is the
  // buyer's.
  [seller, buyer].forEach((person, index) => backend.db.pushTokens.set(`phone-${index + 1}`, backend.signIn(person)));
  // The spy records what is sent from here on and still lets the real method run.
  const sent = jest.spyOn(backend.outside, 'send');
  const conversationId = conversation.id;
  return {
    ...{ conversation, item, buyer, seller, call, stranger: backend.db.people[5]! },
    // Reduces each push to its phone and action, which keeps the expectations independent of the
    // wording.
    pushes: () => sent.mock.calls.map(([{ phone, data }]) => [phone, data?.action]),
    mark: (person: Person, buyerId?: number) =>
      call(person, 'PUT /private/product/mark-as-sold2', { productId: item.id, buyerId }),
    rate: (person: Person, toUserId: number, fields?: object) =>
      call(person, 'POST /private/rating', {
        badges: [1],
        rating: 5,
        conversationId,
        toUserId,
        message: '',
        ...fields,
      }),
    deny: (person: Person) => call(person, 'POST /private/chat/im-not-a-buyer', { conversationId }),
    unrated: async () =>
      (await call(buyer, 'GET /private/rating/unrated-product-sold-to-buyer?limit=1&&offset=0')).dataArray,
  };
}

it('lets only the seller close a sale, once, with somebody who chatted', async () => {
  const { item, conversation, buyer, seller, stranger, call, mark, rate } = arrange();
  const candidates = `GET /private/product/list-of-selling-conversations-in-product-detail?productId=${item.id}`;
  expect(await call(buyer, candidates)).toMatchObject({ status: 403 });
  expect(await mark(buyer)).toMatchObject({ status: 403 });
  // No conversation has a buyer with the id -1, so this stands for somebody who never chatted.
  expect(await mark(seller, -1)).toMatchObject({ status: 400 });
  // Before the sale is closed there is nothing to rate, hence a 404 even for the later buyer.
  expect(await rate(buyer, seller.id)).toMatchObject({ status: 404 });

  await mark(seller, buyer.id);
  expect([item.statusId, conversation.status]).toEqual([PRODUCT_STATUS.DA_BAN, 'LOCK']);
  // The item is in DA_BAN by now, which is refused before the missing buyer is considered.
  expect(await mark(seller)).toMatchObject({ status: 400 });
  const detail = `GET /private/rating/buyer-get-rating-detail?conversationId=${conversation.id}`;
  // An outsider gets a 404 and not a 403, the same answer as for a sale that doesn't exist.
  expect(await call(stranger, detail)).toMatchObject({ status: 404 });
  expect(await rate(stranger, seller.id)).toMatchObject({ status: 404 });
});

it('counts one valid rating per side, and asks the seller for theirs', async () => {
  const { conversation, buyer, seller, mark, rate, deny, unrated, pushes } = arrange();
  const before = ratingOf(backend.db, seller.id).numberOfRating;
  await mark(seller, buyer.id);
  expect(await unrated()).toEqual([{ conversationId: conversation.id, sellerUserId: seller.id }]);
  // Each set of fields breaks one rule of an otherwise valid rating: too many stars, an unknown
  // badge, a message of 181 characters, and a buyer who rates himself.
  for (const fields of [{ rating: 6 }, { badges: [99] }, { message: 'a'.repeat(181) }, { toUserId: buyer.id }]) {
    expect(await rate(buyer, seller.id, fields)).toMatchObject({ status: 400 });
  }

  await rate(buyer, seller.id);
  expect(await rate(buyer, seller.id)).toMatchObject({ status: 409 });
  expect(await deny(buyer)).toMatchObject({ status: 409 });
  // Grows by exactly one, so neither the four invalid attempts nor the repeated one was counted.
  expect(ratingOf(backend.db, seller.id).numberOfRating).toBe(before + 1);
  expect(await unrated()).toEqual([]);
  // The sale is announced to the buyer first; the seller hears of it after the buyer's rating. The
  // refused requests push nothing.
  expect(pushes()).toEqual([
    [2, 'PRODUCT_SOLD_TO_YOU'],
    [1, 'YOUR_PRODUCT_SOLD'],
  ]);
});

it('voids a sale that the buyer denies, and lets the seller choose again', async () => {
  const { conversation, buyer, seller, mark, rate, deny, unrated, pushes } = arrange();
  // Taken before the seller rates the buyer, to show below that a denial takes that rating back
  // completely.
  const before = ratingOf(backend.db, buyer.id);
  await mark(seller, buyer.id);
  await rate(seller, buyer.id);
  // The seller belongs to the sale, so he passes saleOf and is stopped by the check for the buyer.
  expect(await deny(seller)).toMatchObject({ status: 403 });

  await deny(buyer);
  expect([await unrated(), ratingOf(backend.db, buyer.id), conversation.status]).toEqual([[], before, undefined]);
  expect(pushes().at(-1)).toEqual([1, 'CHOOSE_BUYER']);
  // Works without a buyer too, since the denial left the item in a status that may be closed
  // again.
  expect(await mark(seller)).toMatchObject({ status: 200 });
});
