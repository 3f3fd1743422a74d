import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;

beforeEach(async () => (backend = await startBackend()));
afterEach(() => backend.close());

it("shows verifications in the profile, and refuses another user's phone number", async () => {
  const [me, neighbour] = backend.db.people.filter(({ phoneNumber }) => phoneNumber);
  const token = backend.signIn(me!);
  const verify = (kind: string, body: object) =>
    callBackend(backend, `POST /private/profile/verify-${kind}`, { token, body });

  expect(await verify('phone-number', { phoneNumber: neighbour!.phoneNumber })).toMatchObject({ status: 400 });
  expect(await verify('phone-number', { phoneNumber: '+84912000999' })).toMatchObject({ status: 200 });
  expect(await verify('facebook', { token: 'from Facebook' })).toMatchObject({ status: 200 });
  expect((await callBackend(backend, 'GET /private/profile', { token })).data).toMatchObject({
    phoneNumber: '+84912000999',
    verifyPhoneNumber: true,
    verifyFacebook: true,
  });
});
