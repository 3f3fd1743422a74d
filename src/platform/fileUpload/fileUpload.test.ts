import { uploadFiles } from './fileUpload';
import { sendForm } from './sendForm';

jest.mock('./sendForm');

test('a phone names the file to stream, also when the caller has a bare path', async () => {
  globalThis.FormData = require('react-native/Libraries/Network/FormData').default;
  const photo = { name: 'morvani.png', type: 'image/png' };

  await uploadFiles('http://backend.test/upload', [
    { ...photo, uri: '/data/cache/sofa.jpg' },
    { ...photo, uri: 'content://media/7' },
  ]);

  expect(jest.mocked(sendForm).mock.calls[0]![1].getAll('file')).toEqual([
    { ...photo, uri: 'file:///data/cache/sofa.jpg' },
    { ...photo, uri: 'content://media/7' },
  ]);
});
