import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import { setToken } from '@/services/sessionHeaders';

import { uploadSoundService } from './soundServices';

jest.mock('@/platform/fileUpload/fileUpload');
jest.mock('expo-crypto', () => ({ randomUUID: () => require('crypto').randomUUID() }));

const stored = JSON.stringify({ responseCode: 200, data: { uploadedUrl: 'http://backend.test/sounds/1' } });
const answer = (status: number, data: string) =>
  jest.mocked(uploadFiles).mockReset().mockResolvedValue({ status, data });

test('sends a recording with the token, under a new name each time', async () => {
  const upload = answer(200, stored);
  setToken('secret');
  await uploadSoundService('file:///a.m4a');
  expect((await uploadSoundService('file:///a.m4a')).data.uploadedUrl).toBe('http://backend.test/sounds/1');

  const [first, second] = upload.mock.calls;
  expect(first).toEqual([
    'http://backend.test/private/soundUpload/upload',
    [{ uri: 'file:///a.m4a', name: expect.stringMatching(/^[\w-]{36}\.m4a$/), type: 'audio/m4a' }],
    { Authorization: 'secret' },
  ]);
  expect(second![1][0]!.name).not.toBe(first![1][0]!.name);
});

test.each([
  ['an error status', 500, stored],
  ['a refusal inside a success', 200, stored.replace('200', '400')],
  ['no link', 200, '{"responseCode":200,"data":null}'],
  ['a page that is not JSON', 200, '<html>'],
])('%s is a failure', async (_name, status, body) => {
  answer(status, body);
  await expect(uploadSoundService('file:///a.m4a')).rejects.toThrow();
});

test('never uploads a pitch that is already stored', async () => {
  const upload = answer(200, stored);
  await expect(uploadSoundService('https://backend.test/sounds/1')).rejects.toThrow();
  expect(upload).not.toHaveBeenCalled();
});
