/** @jest-environment jsdom */
import { type Answer, drop, json, startServer } from '@/testing/server';

import { restClient } from '../restClient';
import { setToken } from '../sessionHeaders';

import {
  postOneImage,
  readImageName,
  uploadAnImagePublicApi,
  uploadImageMultipleSize,
  uploadImageMultipleSizeService,
} from './imageUpload';

// Swaps in the web implementation. `require` is called inside the factory because Jest hoists
// jest.mock above the imports, where imported names can't be used yet.
jest.mock('@/platform/fileUpload/fileUpload', () => require('@/platform/fileUpload/fileUpload.web'));

const MULTIPLE_SIZE = '/private/image-upload/multiple-size';
/**
 * What counts as stored: responseCode 205 together with an image name, under HTTP status 200.
 */
const stored = json(200, { responseCode: 205, data: { imageName: 'sofa.jpg' } });
/**
 * Answers by path. The server is given this same object once, so tests change its entries in place
 * and must not replace it.
 */
const responses: Record<string, Answer> = {};

let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  server = await startServer(responses);
  restClient.defaults.baseURL = server.url;
  // Any fetched URL yields the same small Blob, so 'blob:photo' needs no real picture behind it;
  // its text turns up again in the multipart body.
  globalThis.fetch = jest.fn(async () => ({ blob: async () => new Blob(['picture bytes']) })) as jest.Mock;
  jest.spyOn(console, 'error').mockImplementation();
});
afterAll(() => {
  jest.restoreAllMocks();
  server.close();
});

/**
 * Joins the upload and the reading of the name, so a failure in either step rejects.
 */
const uploadPhoto = (mimeType?: string) =>
  uploadImageMultipleSizeService([{ id: '1', localUri: 'blob:photo', mimeType }], 'token-2').then(readImageName);

test('sends a photo as one named part with a matching multipart boundary', async () => {
  responses[MULTIPLE_SIZE] = stored;

  expect(await uploadPhoto('image/jpeg')).toBe('sofa.jpg');

  const { headers, body } = server.received.pop()!;
  expect(headers).toMatchObject({ authorization: 'token-2', accept: 'application/json' });
  // The boundary isn't known in advance, so it is read from the header and then expected in the
  // body.
  const boundary = /^multipart\/form-data; boundary=(.+)$/.exec(headers['content-type']!)![1];
  // Comparing every line proves that there is exactly one part; the last empty string comes from
  // the closing line break.
  expect(body.split('\r\n')).toEqual([
    `--${boundary}`,
    'Content-Disposition: form-data; name="file"; filename="morvani.jpg"',
    'Content-Type: image/jpeg',
    '',
    'picture bytes',
    `--${boundary}--`,
    '',
  ]);
});

// A missing type falls back to image/png. HEIC keeps its own type although the name ends in .png,
// so the two may disagree.
test.each([
  ['image/heic', 'morvani.png', 'image/heic'],
  [undefined, 'morvani.png', 'image/png'],
])('a photo of type %s is named %s', async (mimeType, name, type) => {
  responses[MULTIPLE_SIZE] = stored;
  await uploadPhoto(mimeType);

  expect(server.received.pop()!.body).toContain(`filename="${name}"\r\nContent-Type: ${type}`);
});

// Three of these answers, including the HTML one, have HTTP status 200, so the status alone can't
// decide success.
test.each<[string, Answer]>([
  ['a success code other than 205', json(200, { responseCode: 200, data: { imageName: 'sofa.jpg' } })],
  ['no image name', json(200, { responseCode: 205, data: {} })],
  ['a refusal', json(413, { responseCode: 413, responseText: 'Ảnh quá lớn' })],
  ['an HTML response', response => response.end('<html>')],
  ['a dropped connection', drop],
])('a photo does not count as uploaded after %s', async (_, respond) => {
  responses[MULTIPLE_SIZE] = respond;

  await expect(uploadPhoto()).rejects.toThrow();
});

// The backend's own text wins when there is one. A dropped connection and HTML under status 200
// both give the connection message, while HTML under 502 gives the upload message.
test.each<[string, Answer]>([
  ['Ảnh quá lớn', json(413, { responseCode: 413, responseText: 'Ảnh quá lớn' })],
  ['', json(200, { responseCode: 205 })],
  ['Lỗi internet, vui lòng kiểm tra kết nối.', drop],
  ['Lỗi internet, vui lòng kiểm tra kết nối.', response => response.end('<html>')],
  ['Xảy ra lỗi tải ảnh lên. Vui lòng thử lại', response => response.writeHead(502).end('<html>')],
])('a chat photo or identity photo that is not stored fails with "%s"', async (message, respond) => {
  responses[MULTIPLE_SIZE] = respond;

  // Compares the whole message, which matters for the '' row: toThrow('') would accept any
  // message.
  await expect(uploadImageMultipleSize('blob:photo')).rejects.toHaveProperty('message', message);
});

test('a single upload without an answer fails with a message for the user', async () => {
  responses['/private/image-upload'] = drop;

  await expect(postOneImage('blob:photo')).rejects.toThrow('Lỗi internet, vui lòng kiểm tra kết nối.');
});

// Here even HTTP 500 resolves, so callers must look at responseCode themselves.
test('single uploads resolve with any response; only the public one omits the token', async () => {
  const refused = { responseCode: 500, responseText: 'Máy chủ bận' };
  responses['/private/image-upload'] = responses['/public/image-upload'] = json(500, refused);
  // Set before both uploads, so the header's absence from the public one shows that it was left
  // out, not that no token existed.
  setToken('token-3');

  expect(await postOneImage('blob:photo')).toEqual(refused);
  expect(server.received.pop()!.headers).toHaveProperty('authorization', 'token-3');
  expect(await uploadAnImagePublicApi('blob:photo')).toEqual(refused);
  expect(server.received.pop()!.headers).not.toHaveProperty('authorization');
});
