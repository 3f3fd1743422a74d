/*
 * Runs the thread form against a faked backend, gallery and uploader, and checks what is sent,
 * what the user is told and which screens remain. Before each test the user's own threads are
 * answered with an empty reply, and uploads are made to hang as deferred promises in a shared
 * array, in the order of the calls. A test can thus settle them by index, in the order it needs,
 * while the form is on screen.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { UploadResponse } from '@/platform/fileUpload/types';
import type { PickedImage } from '@/platform/photos/photos';
import { createAThreadApi, getMyThreadApi } from '@/services/forum/forumApis';
import {
  alerts,
  backend,
  deferred,
  navigate,
  press,
  renderScreen,
  routeNames,
  setState,
  type StatePatch,
  storedPhoto,
  toasts,
  typeText,
} from '@/testing';
import { openGallery, pickedPhoto, pickPhotos, uploadFiles } from '@/testing/gallery';

import { CreateAThread } from './CreateAThread';

const district = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true };
/**
 * The given fields win over the district's, so here({ lat: 10.7 }) still has lng 106.7.
 */
const here = (locale: object): StatePatch => ({
  MyProfile: { locales: [{ ...district, ...locale }], usingLocaleMode: 'SAVED_LOCALE' },
});

let uploads: ReturnType<typeof deferred<UploadResponse>>[];

beforeEach(async () => {
  uploads = [];
  backend.on(getMyThreadApi, {});
  uploadFiles.mockImplementation(() => {
    const upload = deferred<UploadResponse>();
    uploads.push(upload);
    return upload.promise;
  });
  await renderScreen(<CreateAThread />, { name: 'CreateAThread', state: here({}) });
});

const pick = (path: string) => pickPhotos('Chọn ảnh', path);

test('text and photo survive a refusal, and go to the district that the label shows', async () => {
  typeText('Viết tin của bạn...', 'Lạc mèo');
  // The gallery is held open too, so the first press on 'Đăng tin' falls while the photo is being
  // picked and the second while it uploads. Both get the same toast, hence two of them and no
  // request.
  const picked = deferred<PickedImage[]>();
  openGallery.mockReturnValueOnce(picked.promise);
  await press('Chọn ảnh');
  await press('Đăng tin');
  await picked.resolve([pickedPhoto('cat')]);
  await press('Đăng tin');
  expect(toasts()).toEqual(Array(2).fill('Vui lòng chờ tải ảnh hoàn tất trước khi Đăng bài'));
  expect(backend.calls(createAThreadApi)).toEqual([]);
  await uploads[0]!.resolve(storedPhoto('cat.jpg'));

  // The district changes after the form was filled in, so the request has to carry the new lat
  // with the unchanged lng.
  setState(here({ shortName: 'Quận 1', lat: 10.7 }));
  expect(screen.getByText('Quận 1')).toBeOnTheScreen();
  // The 429 leaves text and photo in place, so the second round sends the same body again, and the
  // 200 closes the form.
  for (const responseCode of [429, 200]) {
    await press('Đăng tin');
    const call = backend.lastCall(createAThreadApi);
    expect(call.body).toEqual({ description: 'Lạc mèo', imageNames: ['cat.jpg'], lat: 10.7, lng: 106.7 });
    await call.reply({ responseCode });
  }
  expect(alerts()).toEqual([['Xảy ra lỗi. Vui lòng thử lại', undefined]]);
  expect(toasts().at(-1)).toBe('Đăng bài thành công!');
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('a form that the rules cover while its thread is sent can’t be sent again', async () => {
  typeText('Viết tin của bạn...', 'Lạc mèo');
  await press('Đăng tin');
  // The rules now lie over the form, so success has to take the form out from under them and leave
  // them open.
  await press('Quy định');
  await backend.lastCall(createAThreadApi).reply();
  expect(routeNames()).toEqual(['MainTabbar', 'RuleForBoost']);
});

test('a thread that fails after its writer has left is there when he comes back, and is posted once', async () => {
  typeText('Viết tin của bạn...', 'Lạc mèo');
  await pick('cat');
  await uploads[0]!.resolve(storedPhoto('cat.jpg'));
  await press('Đăng tin');
  await press('Đóng');
  await backend.lastCall(createAThreadApi).reply(new ApiError(601, 'Mất mạng'));
  // With the form closed, the failure comes as a toast that names the form, not as an alert.
  expect([toasts(), alerts()]).toEqual([['Đăng tin lân cận: Mất mạng'], []]);

  await navigate('CreateAThread');
  expect(screen.getByLabelText('Viết tin của bạn...')).toHaveDisplayValue('Lạc mèo');
  // The user's stored thread differs from the unsent one, so the retry has to post again.
  backend.on(getMyThreadApi, { dataArray: [{ id: 5, imageNames: ['dog.jpg'] }] });
  await press('Đăng tin');
  const { body, reply } = backend.lastCall(createAThreadApi);
  expect(body).toMatchObject({ description: 'Lạc mèo', imageNames: ['cat.jpg'] });
  await reply(new ApiError(601, 'Mất mạng'));

  // Now a stored thread has the same text and image, so the earlier request did get through. The
  // press counts as a success without a third request.
  backend.on(getMyThreadApi, { dataArray: [{ id: 6, description: 'Lạc mèo', imageNames: ['cat.jpg'] }] });
  await press('Đăng tin');
  expect(toasts().at(-1)).toBe('Đăng bài thành công!');
  expect(backend.calls(createAThreadApi)).toHaveLength(2);
});

test('a replaced photo’s upload is dropped, and a failed one is marked', async () => {
  await pick('first');
  await pick('second');
  await pick('third');
  // Each pick replaces the photo before it, so just uploads[2] belongs to the photo on show. The
  // outcomes of the other two must change nothing.
  await uploads[0]!.resolve(storedPhoto('first.jpg'));
  await uploads[1]!.reject(new Error('Mất mạng'));
  expect(alerts()).toEqual([]);
  await uploads[2]!.reject(new Error('Mất mạng'));
  expect(alerts()).toEqual([['Xảy ra lỗi tải ảnh', undefined]]);
  expect(screen.getByText('Lỗi')).toBeOnTheScreen();

  await press('Đăng tin');
  expect(alerts().at(-1)).toEqual(['Có ảnh bị lỗi. Vui lòng xoá và tải lại', undefined]);
  await press('Xoá ảnh');
  expect(screen.getByRole('button', { name: 'Đăng tin' })).toBeDisabled();
});
