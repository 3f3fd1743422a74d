/*
 * Checks the file parts that the native `uploadFiles` builds, with `sendForm` mocked so that the
 * form is caught before any request.
 */
import { uploadFiles } from './fileUpload';
import { sendForm } from './sendForm';

jest.mock('./sendForm');

test('native uploads reference files by URI, adding file:// to bare paths', async () => {
  // React Native's FormData keeps the `{ uri, name, type }` object as given, where the standard
  // one would turn it into a string.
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
