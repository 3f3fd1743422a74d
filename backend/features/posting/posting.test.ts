/*
 * Tests creating and editing items, and the suggestions drawn from them, by calling a real
 * backend. One backend is started for the whole file, so items created by a test stay in its
 * database for the next ones. The tests therefore compare counts before and after, or take the
 * last item, instead of expecting fixed totals.
 */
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
 * Category 30202 lies below top-level category 3, which the suggestion test expects, and the
 * description supplies the hashtag `#tuicoi`.
 */
const bag = {
  title: 'Túi cói Hội An',
  price: 150_000,
  description: 'Còn mới #tuicoi',
  productCategoryId: 30202,
  hideMakeAnOffer: false,
  appendInfo: { brand: {}, width: { name: '35' } },
  lat: 10.7769,
  lng: 106.7009,
};
/**
 * Pictures are borrowed from a sample item because the backend refuses names that it hasn't
 * stored. `change` is spread last, so it can replace a field or set it to undefined.
 */
const bodyWith = (change?: object) => ({ ...bag, images: backend.db.items[0]!.pictures, ...change });
const create = (change?: object) =>
  callBackend(backend, 'POST /private/product/sell-a-product', { token, body: bodyWith(change) });
const edit = (change: object, editor = token) =>
  callBackend(backend, 'PUT /private/product/edit-sell-a-product', { token: editor, body: bodyWith(change) });

it('offers the name, attributes and hashtags of a new item as suggestions', async () => {
  await create();
  const names = await callBackend(backend, 'GET /private/product/getSuggestProductName?prefix=tui+coi+h', { token });
  expect(names.dataArray).toMatchObject([
    { name: bag.title, appendInfo: { width: { name: '35' }, subCate: { id: 3 } } },
  ]);
  const tags = await callBackend(backend, 'POST /public/hash-tag/suggest', { body: { keyword: '#túi' } });
  // `#tuixach` comes first because popular hashtags precede those found in descriptions.
  expect(tags.dataArray).toEqual([{ hashTag: '#tuixach' }, { hashTag: '#tuicoi' }]);
});

it.each([
  { images: [] },
  { images: [{ imageName: 'never-uploaded.jpg' }] },
  { title: '  ' },
  { price: '5' },
  { productCategoryId: 777 },
  { lat: undefined },
  { audioUrl: 'file:///pitch.m4a' },
  { audioUrl: 'https://example.com/sounds/never-uploaded' },
])('refuses %j', async change => {
  // Validation must finish before the item is added, so a refused request leaves the count
  // unchanged.
  const count = backend.db.items.length;
  expect((await create(change)).status).toBe(400);
  expect(backend.db.items).toHaveLength(count);
});

it('lets only the seller edit, and keeps the recording unless it is sent empty', async () => {
  await create({ audioUrl: `${backend.url}/sounds/tune-1` });
  // This is the stored object itself, and an edit changes it in place, so the expectations below
  // see the new values without another lookup.
  const item = backend.db.items.at(-1)!;

  expect((await edit({ id: item.id, price: 1 }, backend.signIn(backend.db.people[1]!))).status).toBe(403);
  // The body has no `audioUrl`, which keeps the recording; the empty string sent below removes it.
  await edit({ id: item.id, title: 'Túi cói' });
  expect(item).toMatchObject({ name: 'Túi cói', price: 150_000, audioUrl: '/sounds/tune-1' });
  await edit({ id: item.id, audioUrl: '' });
  expect(item.audioUrl).toBeUndefined();
});
