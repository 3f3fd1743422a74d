/*
 * Checks keyword alerts from the posting of an item to the push message, and the ownership of
 * saved keywords. The first two people act as watcher and seller, each with a session token and a
 * phone.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;
let watcher: string;
let seller: string;

beforeEach(async () => {
  // A new backend for each test, because the tests leave keywords, items and blocks behind.
  backend = await startBackend();
  [watcher, seller] = backend.db.people.slice(0, 2).map(person => backend.signIn(person)) as [string, string];
  backend.db.pushTokens.set('phone-1', watcher).set('phone-2', seller);
});
afterEach(() => backend.close());

const alerts = (action: string, body: object, token = watcher) =>
  callBackend(backend, `POST /private/keywordAlert/${action}`, { token, body });

/**
 * Posts an item as the seller and returns just the messages this caused. Unless change says
 * otherwise, the item lies at the centre of the watcher's home district, within reach of the
 * alerts.
 */
async function pushesFor(title: string, change?: object) {
  const { lat, lng } = backend.db.districts.find(({ id }) => id === backend.db.people[0]!.homeDistrictId)!;
  const images = backend.db.items[0]!.pictures;
  const body = { title, images, price: 150_000, description: 'Còn mới', productCategoryId: 30202, lat, lng, ...change };
  // Earlier posts in the same test have already left messages here.
  const before = backend.outside.messages.length;
  const { status } = await callBackend(backend, 'POST /private/product/sell-a-product', { token: seller, body });
  expect(status).toBe(200);
  return backend.outside.messages.slice(before).map(({ phone, data }) => [phone, data]);
}

test('a matching item nearby sends one push message, and none to its seller or across a block', async () => {
  await alerts('addKeyword', { keyword: 'cói' });
  // Both keywords match the item, but only the newest is reported, trimmed. It also shows that a
  // search without accents finds the accented name.
  await alerts('addKeyword', { keyword: 'tui coi ' });
  // The seller watches for the very item they will post, and must still get no message.
  await alerts('addKeyword', { keyword: 'túi cói' }, seller);

  expect(await pushesFor('Túi cói Hội An')).toMatchObject([[1, { action: 'SEARCH_PRODUCT', text: 'tui coi' }]]);
  expect(await pushesFor('Ví da bò')).toEqual([]);
  // The same title, moved too far from the watcher's district.
  expect(await pushesFor('Túi cói Hội An', { lat: 11.1 })).toEqual([]);
  // The watcher, person 1, blocks the seller, person 2.
  backend.db.blocks.push({ blockerId: 1, blockedId: 2 });
  expect(await pushesFor('Túi cói Hội An')).toEqual([]);
});

test.each([
  ['addKeyword', { keyword: '  ' }, 400],
  ['addKeyword', { keyword: 'a'.repeat(33) }, 400],
  ['addLocale', { localeId: -1 }, 404],
])('%s refuses %j', async (action, body, status) => {
  expect(await alerts(action, body)).toMatchObject({ status });
});

test("a saved keyword is its owner's alone", async () => {
  const call = (request: string, body: object, token: string) => callBackend(backend, request, { token, body });
  const { data } = await call('POST /private/profile/my-saved-keyword', { keyword: 'nón lá' }, watcher);

  expect((await call('POST /private/profile/is-saved-keyword', { keyword: 'nón lá' }, seller)).data).toEqual({});
  // The refusal must also leave the keyword in place, as the last two calls confirm.
  expect((await call('DELETE /private/profile/my-saved-keyword', data, seller)).status).toBe(404);
  expect((await call('POST /private/profile/is-saved-keyword', { keyword: 'Nón lá' }, watcher)).data).toEqual(data);
  expect((await call('DELETE /private/profile/my-saved-keyword', data, watcher)).status).toBe(200);
});
