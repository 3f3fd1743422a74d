/*
 * Tests e-mail and identity verification as one signed-in user, `me`. Requests go through the HTTP
 * endpoints, while the mailed link is read from `backend.outside.messages` and rival addresses are
 * set directly on the people in the database.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import type { Person } from '../../core/db';

const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
  'base64',
);

let backend: Backend;
let me: Person;
let token: string;

// Each test gets its own backend, so messages and checks from one don't show up in the other.
beforeEach(async () => {
  backend = await startBackend();
  me = backend.db.people.find(({ phoneNumber }) => phoneNumber)!;
  token = backend.signIn(me);
});
afterEach(() => backend.close());

const call = (endpoint: string, body?: object) => callBackend(backend, endpoint, { token, body });
const profile = async () => (await call('GET /private/profile')).data;

it('verifies an e-mail address once its mailed link is opened, unless somebody else owns it', async () => {
  const neighbour = backend.db.people.find(person => person !== me)!;
  neighbour.email = 'minh@morvani.test';
  const verify = (email?: string) => call('POST /private/profile/verify-email', { email });
  expect(await verify()).toMatchObject({ status: 400 });
  expect(await verify('minh@morvani.test')).toMatchObject({ status: 400, responseText: 'Email đã được sử dụng' });
  // Neither refused address may cause a mail.
  expect(backend.outside.messages).toEqual([]);

  expect(await verify('lan@morvani.test')).toMatchObject({ status: 200 });
  // Sending the link alone verifies nothing.
  expect(await profile()).toMatchObject({ verifyEmail: false });
  const { to, data } = backend.outside.messages.at(-1)!;
  expect(to).toBe('lan@morvani.test');

  // Somebody else takes the address between the mail and the click, so the link answers 410.
  neighbour.email = 'lan@morvani.test';
  expect((await fetch(String(data!.link))).status).toBe(410);
  // Once the address is free again, the same link works, because the refusal didn't use it up.
  neighbour.email = undefined;
  expect((await fetch(String(data!.link))).status).toBe(200);
  expect(await profile()).toMatchObject({ email: 'lan@morvani.test', verifyEmail: true });

  // Changes `email` but not `verifiedEmail`, so the profile no longer counts the address as
  // verified.
  me.email = 'new@morvani.test';
  expect(await profile()).toMatchObject({ verifyEmail: false });
});

it('takes a complete set of photos, which the operator rejects and then approves', async () => {
  const upload = async () => {
    const body = new FormData();
    body.append('file', new Blob([PICTURE]), 'morvani.png');
    return (await call('POST /private/image-upload/multiple-size', body)).data.imageName as string;
  };
  const [documentIdFront, documentIdBack, selfie] = [await upload(), await upload(), await upload()];
  const verify = async (body: object) => (await call('POST /private/profile/verify-id-2', body)).status;
  const decide = (action: string) => call(`POST /desk/documents/${me.id}`, { action });
  await call('PUT /private/firebase/update-fcm-token', { fcmToken: 'phone-1' });

  // `CMND` needs a photo of the back, and `VISA` isn't an accepted type.
  expect(await verify({ documentType: 'CMND', documentIdFront, documentIdBack: '', selfie })).toBe(400);
  expect(await verify({ documentType: 'VISA', documentIdFront, documentIdBack, selfie })).toBe(400);
  // Refused submissions must not leave a check behind.
  expect(await profile()).not.toHaveProperty('verifyId');
  // The same photos without a back are complete for `HC`.
  expect(await verify({ documentType: 'HC', documentIdFront, documentIdBack: '', selfie })).toBe(200);
  expect(await profile()).toMatchObject({ verifyId: 'PROCESSING' });

  expect(await decide('Reject')).toMatchObject({ status: 200 });
  expect(await profile()).toMatchObject({ verifyId: 'REJECTED' });
  expect((await call('GET /private/profile/get-id-verify-rejected-info')).data.content).toMatch(/mờ/);
  // The rejected check has left the operator's list, so there is nothing to approve until the user
  // submits again.
  expect(await decide('Approve')).toMatchObject({ status: 409 });

  // A new submission replaces the rejected check and can be decided afresh.
  expect(await verify({ documentType: 'CMND', documentIdFront, documentIdBack, selfie })).toBe(200);
  await decide('Approve');
  expect(await profile()).toMatchObject({ verifyId: 'VERIFIED' });
  // One message for each decision that took effect, in order; the approval refused with 409 sent
  // none.
  expect(backend.outside.messages.map(({ data }) => data!.action)).toEqual([
    'VERIFY_ID_REJECTED',
    'VERIFY_ID_APPROVED',
  ]);
});
