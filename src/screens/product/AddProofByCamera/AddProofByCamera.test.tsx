/*
 * Follows the proof photo from the shutter to the call that attaches it, with the camera, upload,
 * permissions and photo writing replaced by mocks. Uploads are answered in advance, while the
 * attaching call stays open until a test replies to it. That gap lets the tests press again or go
 * back while a request is pending.
 */
import { screen } from '@testing-library/react-native';

import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import { checkPermission } from '@/platform/permissions/permissions';
import { writeCroppedPhoto } from '@/platform/photos/photos';
import { addProofApi } from '@/services/imageUpload/imageUploadApis';
import { backend, goBack, press, renderScreen, routeNames, toasts, wait } from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { AddProofByCamera } from './AddProofByCamera';

// Jest moves this call above the imports, so the factory has to load the fake camera with require.
jest.mock('@/platform/camera/Camera', () => require('@/testing/camera'));
jest.mock('@/platform/fileUpload/fileUpload');
jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/photos/photos');

/**
 * The HTTP status stays 200 in both cases; only the responseCode inside the JSON text tells a
 * stored photo from a refused one.
 */
const answerUploads = (responseCode: number) =>
  jest
    .mocked(uploadFiles)
    .mockResolvedValue({ status: 200, data: JSON.stringify({ responseCode, data: { imageName: 'proof.jpg' } }) });

beforeEach(() => {
  jest.mocked(checkPermission).mockResolvedValue('granted');
  jest.mocked(writeCroppedPhoto).mockResolvedValue({ path: 'a.jpg', width: 1024, height: 1280, mime: 'image/jpeg' });
});

test('only a photo stored with 205 is attached, by one call at a time', async () => {
  const below = ['MainTabbar', 'ProductDetail'] as const;
  await renderScreen(<AddProofByCamera />, { name: 'AddProofByCamera', params: { forProduct: 7 }, below: [...below] });
  await wait(10);
  expect(screen.getByRole('button', { name: 'Xong' })).toBeDisabled();
  await press('Chụp ảnh');

  answerUploads(200);
  await press('Xong');
  expect(backend.calls(addProofApi)).toEqual([]);

  answerUploads(205);
  await press('Xong');
  // The first attaching call is still unanswered here, so this press must not add a second one.
  await press('Xong');
  expect(backend.calls(addProofApi).map(({ body }) => body)).toEqual([{ imageNames: ['proof.jpg'], id: 7 }]);
  await backend.lastCall(addProofApi).reply();
  expect(toasts()).toEqual(['Gửi ảnh thực tế thất bại, vui lòng thử lại.', 'Gửi ảnh thực tế thành công!']);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('a photo that arrives after the seller has gone back reloads what asks for it', async () => {
  const reload = jest.fn();
  emitter.on(AppEvents.PRODUCT_DETAIL_RELOAD, reload);
  answerUploads(205);
  await renderScreen(<AddProofByCamera />, { name: 'AddProofByCamera', params: { forProduct: 7 } });
  await wait(10);
  await press('Chụp ảnh');
  await press('Xong');
  await goBack();
  // The listener must stay quiet until the server confirms, or the item would reload without its
  // new photo.
  expect(reload).not.toHaveBeenCalled();
  await backend.lastCall(addProofApi).reply();
  expect(reload).toHaveBeenCalledTimes(1);
});

test('says so when it is opened without an item or without camera access', async () => {
  // A failed permission check has to end in the same view as a refusal. Opening without parameters
  // covers the missing item in the same render.
  jest.mocked(checkPermission).mockRejectedValue(new Error());
  await renderScreen(<AddProofByCamera />);
  expect(toasts()).toEqual(['Dữ liệu đầu vào không hợp lệ.']);
  expect(screen.getByText('Máy ảnh chưa sẵn sàng truy cập')).toBeOnTheScreen();
});
