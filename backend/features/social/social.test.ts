/*
 * Tests social sign-in over HTTP, from consent to profile. `agree` obtains a token as the consent
 * page would, `signIn` redeems it, optionally as a guest, and `profileOf` shows which account the
 * session belongs to.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;
const call = (...[endpoint, options]: [string, Parameters<typeof callBackend>[2]?]) =>
  callBackend(backend, endpoint, options);

// A new backend for each test, because the tests change people and items directly.
beforeEach(async () => (backend = await startBackend()));
afterEach(() => backend.close());

/**
 * The `Origin` header equals the backend's own URL, without which the consent endpoint answers
 * 403.
 */
const agree = async (service: string, choice: object) =>
  (await call(`POST /consent/${service}`, { body: choice, headers: { Origin: backend.url } })).data;
const lan = { name: 'Trần Lan', email: 'lan@example.com' };

const signIn = (service: string, { token, id }: { token?: string; id?: string }, guest?: string) =>
  call(`POST /public/login/${service}-login`, {
    body: { socialToken: token, socialUserId: id, socialFullname: 'Trần Lan' },
    token: guest,
  });
const profileOf = async (token: string) => (await call('GET /private/profile', { token })).data;

it('accepts only a token issued by that provider for that user, and only once', async () => {
  const { token, id } = await agree('google', lan);
  // Gives a real id at the same provider that doesn't belong to the token.
  const { id: somebodyElse } = await agree('google', { personId: 1 });
  const refused = { status: 400, responseText: 'Không xác minh được tài khoản. Vui lòng thử lại.' };

  expect(await signIn('google', { id })).toMatchObject(refused);
  expect(await signIn('google', { id, token: 'made-up' })).toMatchObject(refused);
  expect(await signIn('google', { id: somebodyElse, token })).toMatchObject(refused);
  expect(await signIn('facebook', { id, token })).toMatchObject(refused);
  expect(await signIn('zalo', { id, token })).toMatchObject(refused);
  // The same token still works after the mismatches above, and is refused once it has been used.
  expect((await signIn('google', { id, token })).data.token).toBeTruthy();
  expect(await signIn('google', { id, token })).toMatchObject(refused);
});

it("issues tokens only to the consent page's own origin", async () => {
  const headers = { Origin: 'http://127.0.0.1:9999' };
  expect((await call('POST /consent/google', { body: lan, headers })).status).toBe(403);
});

it('upgrades a guest with their data, and finds the same account next time', async () => {
  const { token: guest } = (await call('POST /public/register/getAGuestAccount', { body: { deviceId: 'p1' } })).data;
  const { id } = await profileOf(guest);
  // Set directly on the guest, so that finding district 12 after sign-in proves that the record
  // was kept.
  backend.db.people.find(person => person.id === id)!.districts = [
    { districtId: 12, aliasName: 'Nhà', radius: 5, isVerified: true, isCurrent: true },
  ];

  const { data } = await signIn('google', await agree('google', lan), guest);
  expect(data.status.locales).toMatchObject([{ id: 12 }]);
  const account = { id, accountType: 'GOOGLE', fullname: 'Trần Lan', email: lan.email };
  expect(await profileOf(data.token)).toMatchObject(account);

  // No guest this time. The id is a hash of the normalized address, so different capitals still
  // lead to the same account.
  const again = await signIn('google', await agree('google', { ...lan, email: 'LAN@example.com' }));
  expect(await profileOf(again.data.token)).toMatchObject(account);
});

it("moves a guest's items to their existing account", async () => {
  const { token: guest } = (await call('POST /public/register/getAGuestAccount', { body: { deviceId: 'p1' } })).data;
  // Starts with an item of somebody other than person 1, so only the sign-in can make person 1 its
  // seller.
  const item = backend.db.items.find(({ sellerId }) => sellerId !== 1)!;
  item.sellerId = (await profileOf(guest)).id;
  // Choosing person 1 stores an Apple id on them, which makes the login find an existing account.
  await signIn('apple', await agree('apple', { personId: 1 }), guest);
  expect(item.sellerId).toBe(1);
});

it("doesn't give a new account another account's e-mail address", async () => {
  // The address belongs to person 0, but no `socialIds` entry matches its hash, so a new account
  // is created without an e-mail address.
  const { email } = backend.db.people[0]!;
  const { data } = await signIn('facebook', await agree('facebook', { name: 'Kẻ lạ', email }));
  const profile = await profileOf(data.token);
  expect(profile.id).not.toBe(backend.db.people[0]!.id);
  expect(profile.email).not.toBe(email);
});
