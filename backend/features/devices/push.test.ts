/*
 * Checks which desk phones a push message reaches as tokens are registered, taken over by another
 * user and logged out. The steps build on each other, so their order matters.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

import { sendPush } from './push';

let backend: Backend;

beforeEach(async () => (backend = await startBackend()));
afterEach(() => backend.close());

test("a push message goes to the user's signed-in phones, with string values only", async () => {
  const { db, signIn, outside } = backend;
  const [lan, minh] = db.people;
  const registerToken = (token: string, fcmToken?: string) =>
    callBackend(backend, 'PUT /private/firebase/update-fcm-token', { token, body: { fcmToken } });
  // Sends a real push and returns only the phones of the messages it added, so earlier sends don't
  // count.
  const pushedPhones = () => {
    const before = outside.messages.length;
    sendPush(backend, lan!, { title: 'Minh', text: 'Còn hàng không?', data: { conversationId: 7, text: undefined } });
    return outside.messages.slice(before).map(({ phone }) => phone);
  };

  const first = signIn(lan!);
  await registerToken(first, 'phone-1');
  await registerToken(signIn(lan!), 'phone-2');
  // This token has no number after "phone-", so it is stored but never yields a desk phone.
  await registerToken(signIn(lan!), 'phone-without-desk');
  expect(await registerToken(first)).toMatchObject({ status: 400 });
  expect(pushedPhones()).toEqual([1, 2]);
  expect(outside.messages.at(-1)).toMatchObject({ kind: 'push', title: 'Minh', data: { conversationId: '7' } });
  expect(outside.messages.at(-1)!.data).not.toHaveProperty('text');

  // A token belongs to one session at a time, so Minh's registration takes phone-2 away from Lan.
  await registerToken(signIn(minh!), 'phone-2');
  expect(pushedPhones()).toEqual([1]);
  await callBackend(backend, 'PUT /private/profile/logout', { token: first });
  expect(pushedPhones()).toEqual([]);
});
