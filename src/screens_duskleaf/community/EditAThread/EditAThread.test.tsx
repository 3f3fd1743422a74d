/*
 * Checks the thread editor from the outside: when its save button is enabled, and in which order
 * photos are uploaded and sent. Uploads are held open by deferred promises, so a test can remove a
 * photo while another is still on its way.
 */
import { screen } from '@testing-library/react-native';

import type { UploadResponse } from '@/platform/fileUpload/types';
import { updateAThreadApi } from '@/services/forum/forumApis';
import { backend, deferred, press, renderScreen, routeNames, storedPhoto, typeText } from '@/testing';
import { openGallery, pickPhotos, uploadFiles } from '@/testing/gallery';

import { EditAThread } from './EditAThread';

const TEXT = 'Nội dung bài viết';
const save = () => screen.getByRole('button', { name: 'Lưu' });

const open = (params = { id: 5, photos: ['old.jpg'], description: 'Lạc mèo' }) =>
  renderScreen(<EditAThread />, { name: 'EditAThread', params });

test('can be saved only while something differs', async () => {
  await open();
  expect(save()).toBeDisabled();
  typeText(TEXT, 'Lạc chó');
  expect(save()).toBeEnabled();
  typeText(TEXT, 'Lạc mèo');
  expect(save()).toBeDisabled();
  await press('Xoá ảnh 1');
  expect(save()).toBeEnabled();
});

test('new photos go in front and are uploaded one at a time, without those removed meanwhile', async () => {
  // Keeps each upload's address beside its promise, in the order the uploads were started.
  const uploads: [uri: string, ReturnType<typeof deferred<UploadResponse>>][] = [];
  uploadFiles.mockImplementation((_, [file]) => {
    uploads.push([file!.uri, deferred<UploadResponse>()]);
    return uploads.at(-1)![1].promise;
  });
  const finish = (index: number) => uploads[index]![1].resolve(storedPhoto(`${uploads[index]![0]}.jpg`));
  await open();
  await pickPhotos('Thêm ảnh', 'a', 'b', 'c');
  // One of the ten places is taken by old.jpg, which leaves 10 - 1 = 9 to pick.
  expect(openGallery.mock.calls[0]![0].limit).toBe(9);
  expect(uploads).toHaveLength(1);

  // Photo 2 is b, still waiting behind a. Once a has finished, c is next, so b never reaches the
  // upload.
  await press('Xoá ảnh 2');
  await finish(0);
  await finish(1);
  expect(uploads.map(([uri]) => uri)).toEqual(['a', 'c']);

  await press('Lưu');
  expect(backend.lastCall(updateAThreadApi).body).toEqual({
    description: 'Lạc mèo',
    threadId: 5,
    imageNames: ['a.jpg', 'c.jpg', 'old.jpg'],
  });
  // The screen must stay until the server has replied, and just then leave the tab bar alone on
  // the stack.
  await backend.lastCall(updateAThreadApi).reply();
  expect(routeNames()).toEqual(['MainTabbar']);
});
