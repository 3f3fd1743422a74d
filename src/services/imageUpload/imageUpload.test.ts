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

jest.mock('@/platform/fileUpload/fileUpload', () => require('@/platform/fileUpload/fileUpload.web'));

const MULTIPLE_SIZE = '/private/image-upload/multiple-size';
const stored = json(200, { responseCode: 205, data: { imageName: 'sofa.jpg' } });
const answers: Record<string, Answer> = {};

let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  server = await startServer(answers);
  restClient.defaults.baseURL = server.url;
  globalThis.fetch = jest.fn(async () => ({ blob: async () => new Blob(['picture bytes']) })) as jest.Mock;
  jest.spyOn(console, 'error').mockImplementation();
});
afterAll(() => {
  jest.restoreAllMocks();
  server.close();
});

const uploadPhoto = (mimeType?: string) =>
  uploadImageMultipleSizeService([{ id: '1', localUri: 'blob:photo', mimeType }], 'token-2').then(readImageName);

test('a photo goes out as one named part, with the boundary that the form was written with', async () => {
  answers[MULTIPLE_SIZE] = stored;

  expect(await uploadPhoto('image/jpeg')).toBe('sofa.jpg');

  const { headers, body } = server.received.pop()!;
  expect(headers).toMatchObject({ authorization: 'token-2', accept: 'application/json' });
  const boundary = /^multipart\/form-data; boundary=(.+)$/.exec(headers['content-type']!)![1];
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

test.each([
  ['image/heic', 'morvani.png', 'image/heic'],
  [undefined, 'morvani.png', 'image/png'],
])('a photo of type %s is named %s', async (mimeType, name, type) => {
  answers[MULTIPLE_SIZE] = stored;
  await uploadPhoto(mimeType);

  expect(server.received.pop()!.body).toContain(`filename="${name}"\r\nContent-Type: ${type}`);
});

test.each<[string, Answer]>([
  ['another code of success', json(200, { responseCode: 200, data: { imageName: 'sofa.jpg' } })],
  ['no picture name', json(200, { responseCode: 205, data: {} })],
  ['a refusal', json(413, { responseCode: 413, responseText: 'Ảnh quá lớn' })],
  ['a page instead of an answer', response => response.end('<html>')],
  ['a dropped connection', drop],
])('a photo does not count as uploaded after %s', async (_, answer) => {
  answers[MULTIPLE_SIZE] = answer;

  await expect(uploadPhoto()).rejects.toThrow();
});

test.each<[string, Answer]>([
  ['Ảnh quá lớn', json(413, { responseCode: 413, responseText: 'Ảnh quá lớn' })],
  ['', json(200, { responseCode: 205 })],
  ['Lỗi internet, vui lòng kiểm tra kết nối.', drop],
  ['Lỗi internet, vui lòng kiểm tra kết nối.', response => response.end('<html>')],
])('a chat photo or identity photo that is not stored fails with "%s"', async (message, answer) => {
  answers[MULTIPLE_SIZE] = answer;

  await expect(uploadImageMultipleSize('blob:photo')).rejects.toHaveProperty('message', message);
});

test('single pictures resolve with any answer; only the public upload goes without the session', async () => {
  const refused = { responseCode: 500, responseText: 'Máy chủ bận' };
  answers['/private/image-upload'] = answers['/public/image-upload'] = json(500, refused);
  setToken('token-3');

  expect(await postOneImage('blob:photo')).toEqual(refused);
  expect(server.received.pop()!.headers).toHaveProperty('authorization', 'token-3');
  expect(await uploadAnImagePublicApi('blob:photo')).toEqual(refused);
  expect(server.received.pop()!.headers).not.toHaveProperty('authorization');
});
