import { screen } from '@testing-library/react-native';

import { uploadAnImagePublicApi } from '@/services/imageUpload/imageUpload';
import { SetAvatarAction } from '@/state/SignUp/actions';
import { alerts, delayed, dispatch, getState, press, renderScreen, wait } from '@/testing';
import { onPhotoRequest, pickAvatar } from '@/utils/functional/photos';

import { AccountAvatar } from './AccountAvatar';

jest.mock('@/services/imageUpload/imageUpload');
jest.mock('@/utils/functional/photos', () => ({
  ...jest.requireActual('@/utils/functional/photos'),
  onPhotoRequest: jest.fn((_, goOn: () => void) => goOn()),
  pickAvatar: jest.fn(),
}));

const cut = { path: 'file:///cut.jpg', width: 400, height: 400, mime: 'image/jpeg' };
const stored = { responseCode: 205, data: { uploadedUrlThumb: 'http://backend.test/new.jpg' } };

const onUploading = jest.fn();

const choose = () => press('Chọn ảnh đại diện');
const avatar = () => getState().SignUp.defaultAvatar;

beforeEach(async () => {
  dispatch(SetAvatarAction('http://backend.test/old.jpg'));
  jest.mocked(pickAvatar).mockResolvedValue(cut);
  jest.mocked(uploadAnImagePublicApi).mockImplementation(() => delayed(2000, stored));
  await renderScreen(<AccountAvatar onUploading={onUploading} />);
});

test('keeps the uploaded picture; a press during the upload does nothing', async () => {
  await choose();
  await choose();
  expect(jest.mocked(onPhotoRequest).mock.calls).toEqual([['LIBRARY', expect.any(Function)]]);
  expect(jest.mocked(uploadAnImagePublicApi).mock.calls).toEqual([['/cut.jpg']]);
  expect(avatar()).toBe('http://backend.test/old.jpg');
  expect(onUploading).toHaveBeenLastCalledWith(true);

  await wait(2000);
  expect(avatar()).toBe('http://backend.test/new.jpg');
  expect(onUploading).toHaveBeenLastCalledWith(false);
  await choose();
  expect(uploadAnImagePublicApi).toHaveBeenCalledTimes(2);
});

test.each([
  ['an answer without a picture', async () => ({ responseCode: 500 })],
  ['a failed upload', () => Promise.reject(new Error('No connection'))],
])('%s is told and keeps the old picture', async (_, answer) => {
  jest.mocked(uploadAnImagePublicApi).mockImplementation(answer as typeof uploadAnImagePublicApi);
  await choose();
  expect(alerts()).toEqual([['Lỗi', 'Xảy ra lỗi tải ảnh lên. Vui lòng thử lại']]);
  expect(avatar()).toBe('http://backend.test/old.jpg');
});

test('nothing is sent without a photo, and nothing changes once the screen has gone', async () => {
  jest.mocked(pickAvatar).mockResolvedValueOnce(undefined);
  await choose();
  expect(uploadAnImagePublicApi).not.toHaveBeenCalled();

  await choose();
  screen.unmount();
  await wait(2000);
  expect(avatar()).toBe('http://backend.test/old.jpg');
});
