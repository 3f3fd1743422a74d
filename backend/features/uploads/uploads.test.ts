/*
 * Tests uploads, byte ranges and ownership proofs against one running backend. All tests share it
 * and the guest's token, and `upload` posts a file the way a client would.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;
let token: string;

beforeAll(async () => {
  backend = await startBackend();
  const guest = await callBackend(backend, 'POST /public/register/getAGuestAccount', { body: { deviceId: 'phone-1' } });
  token = guest.data.token;
});
afterAll(() => backend.close());

/**
 * Labels every file as a PNG, recordings included, so the sound endpoint must recognize them by
 * their bytes.
 */
function upload(path: string, bytes: Buffer | string) {
  const body = new FormData();
  body.append('file', new Blob([bytes as BlobPart], { type: 'image/png' }), 'morvani.png');
  return callBackend(backend, `POST ${path}`, { body, token });
}

const picture = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
  'base64',
);

it("stores an image and returns each endpoint's response shape", async () => {
  const { data } = await upload('/public/image-upload', picture);
  for (const link of [data.uploadedUrl, data.uploadedUrlThumb]) {
    expect((await fetch(link)).headers.get('content-type')).toMatch(/^image/);
  }
  // The body says 205 while the HTTP status is 200.
  expect(await upload('/private/image-upload/multiple-size', picture)).toMatchObject({
    status: 200,
    responseCode: 205,
    data: { imageName: expect.stringMatching(/./) },
  });
});

it('refuses an invalid image, an invalid recording and a missing file', async () => {
  const responses = [
    await upload('/private/image-upload/multiple-size', '<svg onload="alert(1)"/>'),
    await upload('/private/soundUpload/upload', 'text'),
    await callBackend(backend, 'POST /private/image-upload', { body: {}, token }),
  ];
  // Compares only the status class, since the refusals differ: a recording of unknown format gets
  // 415, a missing file 400.
  expect(responses.map(({ status }) => Math.floor(status / 100))).toEqual([4, 4, 4]);
});

it('serves byte ranges of a recording', async () => {
  // The first 12 characters pass for a WAV header and ten digits follow, 22 bytes in all. Offset
  // 12 is therefore the digit 0.
  const sound = 'RIFF0000WAVE0123456789';
  const { uploadedUrl } = (await upload('/private/soundUpload/upload', sound)).data;
  const fetchRange = async (range?: string) => {
    const response = await fetch(uploadedUrl, { headers: range ? { Range: range } : {} });
    return [response.status, response.headers.get('content-range'), await response.text()];
  };
  expect(await fetchRange()).toEqual([200, null, sound]);
  // Both ends are inclusive, so 12 to 14 is three bytes.
  expect(await fetchRange('bytes=12-14')).toEqual([206, 'bytes 12-14/22', '012']);
  expect(await fetchRange('bytes=20-')).toEqual([206, 'bytes 20-21/22', '89']);
  // Without a start, the number counts from the end: the last byte, not bytes 0 to 1.
  expect(await fetchRange('bytes=-1')).toEqual([206, 'bytes 21-21/22', '9']);
  // Offset 22 is one past the last byte, so the answer is 416 with the full size.
  expect(await fetchRange('bytes=22-')).toEqual([416, 'bytes */22', '']);
});

it("only the seller's own uploaded photo is a proof, and it puts the item back on sale", async () => {
  const item = backend.db.items.find(({ statusId }) => statusId === PRODUCT_STATUS.MISSING_PROOF)!;
  const seller = backend.signIn(backend.db.people.find(({ id }) => id === item.sellerId)!);
  const { imageName } = (await upload('/private/image-upload/multiple-size', picture)).data;
  // Returns just the HTTP status; omitting `imageNames` tests a request without a list.
  const prove = async (sender: string, imageNames?: string[]) => {
    const request = { token: sender, body: { id: String(item.id), imageNames } };
    return (await callBackend(backend, 'PUT /private/v0.9/product/add-product-ownership-proof', request)).status;
  };

  // In turn: the guest isn't the seller, the photo was never uploaded, and the list is missing.
  expect([await prove(token, [imageName]), await prove(seller, ['other.jpg']), await prove(seller)]).toEqual([
    403, 400, 400,
  ]);
  // The refused attempts must leave the item waiting for proof.
  expect(item.statusId).toBe(PRODUCT_STATUS.MISSING_PROOF);

  expect(await prove(seller, [imageName])).toBe(200);
  expect(item.statusId).toBe(PRODUCT_STATUS.DANG_BAN);
  expect(item.pictures.at(-1)).toEqual({ imageName, takenByMorvani: true });
});
