/*
 * Exercises the profile and account routes through callBackend, with a backend started before each
 * test and closed after it. The tests take people from its db, sign them in directly with
 * backend.signIn, and then check the replies as well as the records left behind. Because routes
 * change those same Person objects, values needed after a change, such as the old number or
 * password, are copied first.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import { awaitsPayment } from '../orders/orders';

let backend: Backend;

beforeEach(async () => (backend = await startBackend()));
afterEach(() => backend.close());

it("shows verifications in the profile, and refuses another user's phone number", async () => {
  // Both people need a number: the neighbour's is the one that must be refused as taken.
  const [me, neighbour] = backend.db.people.filter(({ phoneNumber }) => phoneNumber);
  const token = backend.signIn(me!);
  const verify = (kind: string, body: object) =>
    callBackend(backend, `POST /private/profile/verify-${kind}`, { token, body });

  expect(await verify('phone-number', { phoneNumber: neighbour!.phoneNumber })).toMatchObject({ status: 400 });
  expect(await verify('phone-number', { phoneNumber: '+84912000999' })).toMatchObject({ status: 200 });
  expect(await verify('facebook', { token: 'from Facebook' })).toMatchObject({ status: 200 });
  // Neither verification is sent as such: the profile derives verifyPhoneNumber from having a
  // number, and verifyFacebook from the flag that the call before has set.
  expect((await callBackend(backend, 'GET /private/profile', { token })).data).toMatchObject({
    phoneNumber: '+84912000999',
    verifyPhoneNumber: true,
    verifyFacebook: true,
  });
});

it('merges changes into the profile, and keeps the number that the account signs in with', async () => {
  const [me, neighbour] = backend.db.people;
  const token = backend.signIn(me!);
  const { phoneNumber: ownNumber, password } = me!;
  const update = (body: object) => callBackend(backend, 'PUT /private/profile/update', { token, body });
  const profile = async () => (await callBackend(backend, 'GET /private/profile', { token })).data;

  // Sends everything back, including the user's own number, which mustn't count as taken, and a
  // follower count, which the route must ignore.
  await update({ ...(await profile()), fullname: 'Hà', dob: '1990-02-28', numberOfFollowers: 9000 });
  // Leaves out the birthday, which must survive the update, and writes the number with spaces,
  // which are kept as typed.
  await update({ phoneNumber: '0912 000 999', fullname: 'Hà' });
  expect(await update({ phoneNumber: neighbour!.phoneNumber, fullname: 'Hà' })).toMatchObject({ status: 400 });
  // The display name is required in each update, even when only the address changes.
  expect(await update({ permanentAddress: 'Số 1' })).toMatchObject({ status: 400 });
  const changed = { fullname: 'Hà', dob: '1990-02-28', phoneNumber: '0912 000 999', registerPhoneNumber: ownNumber };
  expect(await profile()).toMatchObject(changed);
  expect((await profile()).numberOfFollowers).toBeLessThan(9000);

  // Null removes the number, where leaving it out would keep it. The sign-in below then works only
  // through the number saved in registerPhoneNumber.
  await update({ phoneNumber: null, fullname: 'Hà' });
  expect((await profile()).phoneNumber).toBeUndefined();
  const signIn = { body: { phoneNumber: ownNumber, password } };
  expect(await callBackend(backend, 'POST /public/login/tolvo-login', signIn)).toMatchObject({ status: 200 });
});

it('changes the password and deletes the account only with the current password', async () => {
  const [me] = backend.db.people;
  const token = backend.signIn(me!);
  const { id, phoneNumber, password: oldPassword } = me!;
  const reason = { question: '?', reason: 'Ít dùng' };
  const call = async (endpoint: string, body: object) => (await callBackend(backend, endpoint, { token, body })).status;
  // The confirmation repeats the new password unless a test passes a different one, as the
  // mismatch case does.
  const change = (old: string, newPassword: string, confirmPassword = newPassword) =>
    call('PUT /private/profile/change-password', { oldPassword: old, newPassword, confirmPassword });

  expect(await change('khac', 'matkhau2')).toBe(400);
  expect(await change(oldPassword!, 'matkhau2', 'matkhau3')).toBe(400);
  expect(await change(oldPassword!, 'matkhau2')).toBe(200);
  // The old password has just been replaced, so it must no longer confirm a deletion. This refusal
  // also has to leave the account intact for the next call.
  expect(await call('POST /private/profile/deleteMyAccount', { password: oldPassword, reason })).toBe(400);
  expect(await call('POST /private/profile/deleteMyAccount', { password: 'matkhau2', reason })).toBe(200);

  // The token was issued before the deletion, which has to remove it from db.tokens.
  expect(await callBackend(backend, 'GET /private/profile', { token })).toMatchObject({ status: 401 });
  const signIn = { body: { phoneNumber, password: 'matkhau2' } };
  expect(await callBackend(backend, 'POST /public/login/tolvo-login', signIn)).toMatchObject({ responseCode: 405 });
  expect(backend.db.items.some(({ sellerId, statusId }) => sellerId === id && statusId === 3)).toBe(false);
  expect(backend.db.orders.filter(awaitsPayment).some(order => [order.buyerId, order.sellerId].includes(id))).toBe(
    false,
  );
  // `me` is still the record in the db, emptied in place. Searching its whole JSON catches the
  // number in any field, registerPhoneNumber included.
  expect(JSON.stringify(me)).not.toContain(phoneNumber);
});
