/*
 * Exercises the product endpoints over requests to a started backend filled with sample data. One
 * backend and one token serve the whole run, so a change that a test makes to the database stays
 * visible to the tests after it. Tests therefore either undo their changes or reset the list they
 * depend on, and the one that deletes an item comes last. Feed responses mix items with other
 * kinds of record, which the helpers separate.
 */
import type { FeedRecord, ProductRecord } from '@/models/FeedBlock';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;
let token: string;

beforeAll(async () => {
  backend = await startBackend();
  token = backend.signIn(backend.db.people[0]!);
});
afterAll(() => backend.close());

/**
 * Requests made through this helper are signed in as the first person, whereas searches are sent
 * without a token.
 */
const get = (path: string) => callBackend(backend, `GET ${path}`, { token });
const search = (body: object) => callBackend(backend, 'POST /public/product/search', { body });
/**
 * An item is recognised by having no type; the feed's other records carry one.
 */
const itemsOf = (records: FeedRecord[]) => records.filter((record): record is ProductRecord => !record.type);
/**
 * The type is part of the key because records of different types may share an id. Items have no
 * type, so theirs reads like "undefined 7".
 */
const keyOf = (record: FeedRecord) => `${record.type} ${'data' in record ? record.data.id : record.id}`;

const home = 'lat=10.8106&lng=106.7091';

it('returns each feed record exactly once, even when items are added between pages', async () => {
  const seen: FeedRecord[] = [];
  let pageable = { last: false, atDate: '' };
  while (!pageable.last) {
    // The first request has no date. Later ones send back the date from the previous response,
    // which ties the pages to one moment.
    const atDate = pageable.atDate && `&atDate=${encodeURIComponent(pageable.atDate)}`;
    const response = await get(`/public/product?offset=${seen.length}&limit=24&${home}&fromKm=0&toKm=5${atDate}`);
    expect(response.pageable.offset).toBe(seen.length);
    seen.push(...response.dataArray);
    pageable = response.pageable;
    // The new item is dated a millisecond ahead of the clock, so it is newer than what was just
    // served. Without the date in the request it would push older items down and make the next
    // offset repeat one.
    const createdAt = new Date(Date.now() + 1);
    backend.db.items.push({ ...backend.db.items[0]!, id: 100_000 + seen.length, createdAt });
  }
  // Removes the added items, whose ids start at 100.000, so that the following tests see only the
  // sample data.
  backend.db.items = backend.db.items.filter(({ id }) => id < 100_000);

  const keys = seen.map(keyOf);
  expect(new Set(keys).size).toBe(keys.length);
  expect(itemsOf(seen).length).toBeGreaterThan(100);
  expect(itemsOf(seen).every(({ distance }) => distance! <= 5)).toBe(true);
  expect(new Set(seen.map(({ type }) => type)).size).toBeGreaterThan(8);
});

// Size ids count up from the first shoe size, so id 8 stands for 42 as long as the first is 35.
it.each([
  ['words without diacritics', { search: 'GHE go' }, ({ productName }: ProductRecord) => /ghế.*gỗ/i.test(productName!)],
  ['a whole branch of categories', { catId: 12 }, (shoe: ProductRecord) => shoe.customInfo![0]!.startsWith('Size')],
  ['prices', { fromPrice: 0, toPrice: 50_000 }, ({ price }: ProductRecord) => price! <= 50_000],
  ['a size', { appendInfo: { size: { id: 8 } } }, (shoe: ProductRecord) => shoe.customInfo![0] === 'Size 42'],
])('finds items by %s', async (_, filters, isWanted) => {
  const items = itemsOf((await search({ ...filters, limit: 100 })).dataArray);
  // Without this check an empty result would pass, since it contains no unwanted item either.
  expect(items.length).toBeGreaterThan(1);
  expect(items.filter(item => !isWanted(item))).toEqual([]);
});

it.each([
  ['PRICE_LOW_TO_HIGH', 'price'],
  ['NEAREST', 'distance'],
] as const)('sorts search results: %s', async (order, field) => {
  const { dataArray } = await search({ order, lat: 10.8106, lng: 106.7091, limit: 100 });
  const values = itemsOf(dataArray).map(item => item[field]!);
  // The copy matters: sort works in place, so sorting the values themselves would compare the
  // array with itself.
  expect(values).toEqual([...values].sort((one, other) => one - other));
});

it("returns an item's details by id and by slug", async () => {
  // An auction with bids is chosen so that the price must come from the last bid and not from the
  // item's stored price.
  const { itemId, bids } = backend.db.auctions.find(auction => auction.bids.length)!;
  const { data } = await get(`/public/product/detail?productId=${itemId}&${home}`);
  expect(data.product).toMatchObject({ price: bids.at(-1)!.price, biddingInfo: { bidNumber: bids.length } });
  const slug = data.product.dynamicLink.split('/').at(-1);
  expect((await get(`/public/product/detail/slug?productId=${slug}`)).data.product.id).toBe(itemId);
  // An empty reference contains no digits, so it matches no item and is refused like an unknown
  // id.
  expect(await get('/public/product/detail?productId=')).toMatchObject({ status: 404 });
});

it('pages through the voice feed without repeats', async () => {
  const playedIds: number[] = [];
  for (;;) {
    const last = playedIds.length ? `&productId=${playedIds.at(-1)}` : '';
    const { data } = await get(`/public/product/next?${home}&audio=true&distance=15${last}`);
    // The end of the feed is a response without data. An endpoint that started over would keep
    // this loop running until the test times out.
    if (!data) break;
    expect((await fetch(data.product.audioUrl)).headers.get('content-type')).toMatch(/^audio/);
    playedIds.push(data.product.id);
  }
  expect(playedIds.length).toBeGreaterThan(5);
  expect(new Set(playedIds).size).toBe(playedIds.length);
});

it('lists favourites newest first, and removes one on a second like', async () => {
  backend.db.likes = [];
  // The second 8 cancels the first, leaving 7 and then 9, which are listed as 9, 7.
  for (const productId of [7, 8, 9, 8]) {
    await callBackend(backend, 'POST /private/product/like-product', { token, body: { productId } });
  }
  const { dataArray } = await get('/private/product/getFavoriteProducts?offset=0&limit=8');
  expect(dataArray).toMatchObject([{ id: 9 }, { id: 7 }]);
  expect((await get('/private/product/getFavoriteProductNumber')).data).toBe(2);
  const { data } = await get('/public/product/detail?productId=9');
  expect(data.product).toMatchObject({ isLiked: true, favouriteCount: 1 });
});

it('lets only its seller delete an item', async () => {
  const item = backend.db.items.find(({ sellerId }) => sellerId === backend.db.people[1]!.id)!;
  const remove = (token: string) =>
    callBackend(backend, 'DELETE /private/product/delete-my-selling-product', { token, body: { productId: item.id } });
  // The shared token belongs to the first person, while the item is the second person's.
  expect(await remove(token)).toMatchObject({ status: 403 });
  expect(await remove(backend.signIn(backend.db.people[1]!))).toMatchObject({ status: 200 });
  expect(await get(`/public/product/detail?productId=${item.id}`)).toMatchObject({ status: 404 });
});
