/*
 * Walks a user through proving who they are with a passport photo and a portrait, then checks that
 * the phone's picture cache is emptied. The portrait is taken twice, so the walk also covers a
 * photo that was rejected.
 */
import { NavigationServices } from '@/utils/NavigationServices';

import { backend, enterAsGuest, eventually, press, see, seeTab, tap } from '../harness';
import { cachedPictures } from '../native/photos';

test('a user photographs a passport, and no photo stays on the phone', async () => {
  await enterAsGuest();
  NavigationServices.navigate('VerifyID', { verifyAction: 'VERIFY_REQUEST' });
  await press('Tiếp tục');
  await tap('Hộ chiếu');
  await press('Bắt đầu xác minh');
  await see('Bước 1 - Chụp mặt trước Hộ chiếu.');
  await press('Chụp ảnh');
  await press('Trông ổn rồi');

  await see('Sắp xong rồi!\nHãy chụp ảnh của bạn.');
  await press('Tiếp tục');
  await press('Chụp ảnh');
  await press('Chụp lại');
  await press('Chụp ảnh');
  // Three photos were taken but two remain, the passport and the second portrait: taking a photo
  // again removes the rejected one.
  await eventually(() => expect(cachedPictures()).toHaveLength(2));
  await press('Trông ổn rồi');

  await see('Đang trong quá trình xác minh.');
  const { id } = backend.db.people.at(-1)!;
  expect(backend.db.idChecks).toEqual([{ id, documentType: 'HC', status: 'PROCESSING' }]);
  // The photos are removed after the request is stored, which may take a moment longer than the
  // screen does.
  await eventually(() => expect(cachedPictures()).toEqual([]));
  await tap('Đóng');
  await seeTab('Cá nhân');
});
