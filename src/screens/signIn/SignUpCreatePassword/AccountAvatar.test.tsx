/*
 * Checks how the avatar picker stores an uploaded image in the sign-up state and reports its
 * progress. The upload service and the photo picker are mocked, and the upload takes 2000 ms by
 * default, which leaves time to look at the state in between. Each test starts with old.jpg as the
 * avatar, so a kept image can be told from a replaced one.
 */
import { screen } from '@testing-library/react-native';

import { uploadAnImagePublicApi } from '@/services/imageUpload/imageUpload';
import { SetAvatarAction } from '@/state/SignUp/actions';
import { alerts, delayed, dispatch, getState, press, renderScreen, wait } from '@/testing';
import { onPhotoRequest, pickAvatar } from '@/utils/functional/photos';

import { AccountAvatar } from './AccountAvatar';

jest.mock('@/services/imageUpload/imageUpload');
jest.mock('@/utils/functional/photos', () => ({
  ...jest.requireActual('@/utils/functional/photos'),
  onPhotoRequest: jest.fn((_, onGranted: () => void) => onGranted()),
  pickAvatar: jest.fn(),
}));

const cropped = { path: 'file:///cut.jpg', width: 400, height: 400, mime: 'image/jpeg' };
/**
 * The component goes by uploadedUrlThumb and not by responseCode, so this counts as a success.
 */
const stored = { responseCode: 205, data: { uploadedUrlThumb: 'http://backend.test/new.jpg' } };

const onUploading = jest.fn();

const choose = () => press('Chọn ảnh đại diện');
const avatar = () => getState().SignUp.defaultAvatar;

beforeEach(async () => {
  dispatch(SetAvatarAction('http://backend.test/old.jpg'));
  jest.mocked(pickAvatar).mockResolvedValue(cropped);
  jest.mocked(uploadAnImagePublicApi).mockImplementation(() => delayed(2000, stored));
  await renderScreen(<AccountAvatar onUploading={onUploading} />);
});

test('stores the uploaded image, and ignores presses during the upload', async () => {
  await choose();
  // This press falls within the upload, when the button is disabled, so there is still one photo
  // request and one upload.
  await choose();
  expect(jest.mocked(onPhotoRequest).mock.calls).toEqual([['LIBRARY', expect.any(Function), { isForItem: false }]]);
  expect(jest.mocked(uploadAnImagePublicApi).mock.calls).toEqual([['/cut.jpg']]);
  expect(avatar()).toBe('http://backend.test/old.jpg');
  expect(onUploading).toHaveBeenLastCalledWith(true);

  await wait(2000);
  expect(avatar()).toBe('http://backend.test/new.jpg');
  expect(onUploading).toHaveBeenLastCalledWith(false);
  await choose();
  expect(uploadAnImagePublicApi).toHaveBeenCalledTimes(2);
});

// The first row resolves and fails in the success handler for lack of a URL; the second rejects
// and reaches the error handler. Users see the same alert.
test.each([
  ['a response without an image', async () => ({ responseCode: 500 })],
  ['a failed upload', () => Promise.reject(new Error('No connection'))],
])('%s shows an alert and keeps the old image', async (_, response) => {
  jest.mocked(uploadAnImagePublicApi).mockImplementation(response as typeof uploadAnImagePublicApi);
  await choose();
  expect(alerts()).toEqual([['Lỗi', 'Xảy ra lỗi tải ảnh lên. Vui lòng thử lại']]);
  expect(avatar()).toBe('http://backend.test/old.jpg');
});

test('uploads nothing without a photo, and ignores a response after unmount', async () => {
  // An undefined photo stands for leaving the picker without a choice.
  jest.mocked(pickAvatar).mockResolvedValueOnce(undefined);
  await choose();
  expect(uploadAnImagePublicApi).not.toHaveBeenCalled();

  await choose();
  // The upload has started but not finished here, so its response arrives for a component that is
  // gone and must not change the state.
  screen.unmount();
  await wait(2000);
  expect(avatar()).toBe('http://backend.test/old.jpg');
});
