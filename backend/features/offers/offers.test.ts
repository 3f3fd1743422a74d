/*
 * Checks joining auctions and making offers through whole requests to a started backend, and
 * reaches into its database for the setup. The steps inside a test build on each other, so their
 * order matters: a request is refused first, and succeeds once its condition is met.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import type { Person } from '../../core/db';
import { isRunning } from '../bidding/auctions';

let backend: Backend;
// `void` drops the assigned value, so the hook resolves to undefined and not to the backend.
beforeEach(async () => void (backend = await startBackend()));
afterEach(() => backend.close());

const receipt = { buyerName: 'Mai', buyerAddress: '12 Lê Lợi', buyerPhone: '+84912345678' };
const personOf = (personId: number) => backend.db.people.find(({ id }) => id === personId)!;
const call = (person: Person, request: string, body?: object) =>
  callBackend(backend, request, { token: backend.signIn(person), body });

test('a valid receipt joins an auction that is not over, once', async () => {
  const { auctions, items, people } = backend.db;
  const auction = auctions.findLast(each => isRunning(each))!;
  const seller = personOf(items.find(({ id }) => id === auction.itemId)!.sellerId);
  // Must not have joined yet, or the count of 1 below would say nothing about the requests made
  // here.
  const buyer = people.findLast(each => each !== seller && !auction.joinedBy.includes(each.id))!;
  const join = (person: Person, fields?: object) =>
    call(person, 'POST /private/bidding/submitInvoice', { productId: auction.itemId, ...receipt, ...fields });

  expect(await join(seller)).toMatchObject({ responseCode: 403 });
  // A phone number without the country code is refused, although the other fields are those of the
  // valid receipt.
  expect(await join(buyer, { buyerPhone: '0912345678' })).toMatchObject({ responseCode: 400 });
  await join(buyer);
  // A second receipt is accepted as well, but must not add the buyer's id again.
  expect(await join(buyer)).toMatchObject({ data: { biddingInfo: { isJoined: true } } });
  expect(auction.joinedBy.filter(id => id === buyer.id)).toHaveLength(1);
  const { dataArray } = await call(buyer, 'GET /private/bidding/getBiddingCart');
  expect(dataArray[0].id).toBe(auction.itemId);
  // Sending back the row's own updatedAt must give an empty list, as only later changes count.
  const changes = await call(buyer, `GET /private/bidding/getBiddingCartFrom?atDate=${dataArray[0].updatedAt}`);
  expect(changes.dataArray).toEqual([]);

  // With the end moved to now, even a buyer who has already joined is refused.
  auction.endAt = new Date();
  expect(await join(buyer)).toMatchObject({ responseText: 'Phiên đấu giá đã kết thúc' });
});

test('offers need a receipt, and are listed only once the seller has made them public', async () => {
  const [seller, buyer, stranger] = [personOf(11), personOf(12), personOf(13)];
  const sample = backend.db.items.find(each => each.statusId === 3 && each.sellingType === 'PRIVATE')!;
  const productId = 90_000;
  // A copy under its own id keeps the sample item's receipts and offers out of the lists below.
  backend.db.items.push({ ...sample, id: productId, sellerId: seller.id, negotiable: true });
  const post = (person: Person, path: string, body?: object) =>
    call(person, `POST /private/v0.9/product/${path}`, { productId, ...body });
  const offersFor = async (person: Person) =>
    (await call(person, `GET /public/product/getPublicOffers?productId=${productId}`)).dataArray;

  // Refused for want of a receipt; after submitInvoice the same buyer's offers go through.
  expect(await post(buyer, 'make-an-offer', { amount: 1000 })).toMatchObject({ responseCode: 400 });
  await post(buyer, 'submitInvoice', receipt);
  await post(buyer, 'make-an-offer', { amount: 2000 });
  const { data } = await post(buyer, 'make-an-offer', { amount: 3000 });
  expect(await post(buyer, 'convertToPublicOffer')).toMatchObject({ responseCode: 403 });
  expect(await offersFor(stranger)).toEqual([]);

  await post(seller, 'convertToPublicOffer');
  // Two offers by one buyer leave a single row with the later price, 3000 and not 2000. The seller
  // also gets the conversation's id, which the stranger's row must not contain.
  expect(await offersFor(seller)).toMatchObject([{ offerPrice: 3000, conversationId: data.chatConversationId }]);
  expect((await offersFor(stranger))[0]).not.toHaveProperty('conversationId');
});
