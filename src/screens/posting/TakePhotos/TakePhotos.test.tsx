/*
 * Tests the capture screen together with the real preview screen, with camera, permissions and
 * photo files replaced by mocks. Each test starts from a list of held photos, presses buttons by
 * their labels and checks what reaches `onDone`, which crop is requested or which routes remain.
 * The defaults set before each test let every step succeed, and single tests override them.
 */
import { screen } from '@testing-library/react-native';

import type { PostPhotoItem } from '@/models/PostDraft';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { openGallery, shrinkPhoto, writeCroppedPhoto } from '@/platform/photos/photos';
import { delayed, goBack, press, renderScreen, routeNames, wait } from '@/testing';
import { takePicture } from '@/testing/camera';

import { PreviewPhotos } from '../PreviewPhotos/PreviewPhotos';

import { TakePhotos } from './TakePhotos';

jest.mock('@/platform/camera/Camera', () => require('@/testing/camera'));
jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/photos/photos');
// Photos need distinct ids, as the list finds, deletes and keys them by id.
jest.mock('expo-crypto', () => ({ randomUUID: () => String(Math.random()) }));

const onDone = jest.fn<void, [PostPhotoItem[]]>();
const image = { path: 'photo.jpg', width: 1024, height: 1280, mime: 'image/jpeg' };
/**
 * Makes one gallery photo per character, with the first as cover: 'abc' gives a, b and c, and a is
 * the cover.
 */
const held = (ids: string): PostPhotoItem[] =>
  [...ids].map((id, index) => ({ id, isCover: !index, takeBy: 'GALLERY', displayUrl: `${id}.jpg` }));

/**
 * The short wait lets the mocked permission check resolve, so that the camera is there before a
 * test presses the shutter.
 */
async function open(imagesInit: PostPhotoItem[] = []) {
  const screens = { PreviewPhotos: <PreviewPhotos /> };
  await renderScreen(<TakePhotos />, { name: 'TakePhotos', params: { imagesInit, onDone }, screens });
  await wait(10);
}

beforeEach(() => {
  jest.mocked(checkPermission).mockResolvedValue('granted');
  jest.mocked(requestPermission).mockResolvedValue('granted');
  jest.mocked(writeCroppedPhoto).mockResolvedValue(image);
  jest.mocked(shrinkPhoto).mockResolvedValue({ ...image, uri: 'small.jpg' });
  jest.mocked(openGallery).mockResolvedValue([image]);
});

test('a failed shot adds nothing, and a shot that is still being processed is waited for', async () => {
  await open(held('a'));
  takePicture.mockRejectedValueOnce(new Error('busy'));
  await press('Chụp ảnh');
  expect(screen.queryByLabelText('Ảnh 2')).toBeNull();

  // The slow crop keeps the shot in progress while done is pressed. `onDone` must wait for it,
  // then receive the held photo and the new shot together.
  jest.mocked(writeCroppedPhoto).mockImplementation(() => delayed(2000, image));
  await press('Chụp ảnh');
  await press('Xong');
  expect(onDone).not.toHaveBeenCalled();
  await wait(1000);

  // The crop is centred at a ratio of 4:5. A width of 3000 gives a height of 3000 × 5 / 4 = 3750,
  // and an offset of 125 leaves the same margin above and below in a picture 4000 high.
  const middle = { originX: 0, originY: 125, width: 3000, height: 3750 };
  expect(writeCroppedPhoto).toHaveBeenCalledWith('shot.jpg', middle, { width: 1024, height: 1280 });
  const shot = { takeBy: 'CAMERA', isCover: false, localSource: { uri: expect.stringMatching(/^kept:/) } };
  expect(onDone.mock.calls).toMatchObject([[[...held('a'), shot]]]);
  expect(routeNames()).toEqual(['MainTabbar']);
});

// Without params there is no `onDone`, so the screen is replaced by the form instead of returning
// photos to an opener.
test('opened by a link, it gives way to the posting form', async () => {
  await renderScreen(<TakePhotos />, { name: 'TakePhotos' });
  await wait(10);
  await press('Chụp ảnh');
  await press('Xong');
  expect(routeNames()).toEqual(['MainTabbar', 'PostDescription']);
});

test('a phone held sideways keeps all that its preview showed', async () => {
  await open();
  takePicture.mockResolvedValueOnce({ uri: 'shot.jpg', width: 4000, height: 3000, isSideways: true });
  await press('Chụp ảnh');
  // Held sideways, the ratio turns to 5:4: a height of 3000 gives a width of 3750, with (4000 −
  // 3750) / 2 = 125 cut off on each side. The output is 1024 wide and 1024 × 3000 / 3750 ≈ 819
  // high.
  const middle = { originX: 125, originY: 0, width: 3750, height: 3000 };
  expect(writeCroppedPhoto).toHaveBeenCalledWith('shot.jpg', middle, { width: 1024, height: 819 });
});

test('the gallery may fill nine places, and ten once a photo is from the camera', async () => {
  await open(held('abc'));
  await press('Chọn ảnh từ thư viện');
  await press('Chụp ảnh');
  await press('Chọn ảnh từ thư viện');
  // With three held photos, one place is reserved for the camera: 10 − 3 − 1 = 6. The gallery adds
  // one and the camera another, so five are held and the reservation falls away: 10 − 5 = 5.
  expect(jest.mocked(openGallery).mock.calls.map(([{ limit }]) => limit)).toEqual([6, 5]);
});

test('the preview follows the cover through deletes, and the camera returns with its settings', async () => {
  await open(held('abcd'));
  await press(['Đổi máy ảnh', 'Bật đèn flash']);
  await press('Ảnh 2');
  // The camera must be unmounted while the preview covers it, not merely hidden, so hidden
  // elements are searched too.
  expect(screen.queryByTestId(/^camera/, { includeHiddenElements: true })).toBeNull();

  // The second photo becomes the cover and is then deleted, which passes the cover to the first.
  // At 2/2 the shown photo is not the cover, so the button to make it one is there; at 1/1 only
  // the cover is left and the button is gone.
  await press('Lấy làm ảnh bìa');
  await press('Xoá ảnh');
  await press('Xoá ảnh');
  expect(screen.getByText('2/2')).toBeOnTheScreen();
  expect(screen.getByText('Lấy làm ảnh bìa')).toBeOnTheScreen();
  await press('Xoá ảnh');
  expect(screen.getByText('1/1')).toBeOnTheScreen();
  expect(screen.queryByText('Lấy làm ảnh bìa')).toBeNull();

  await goBack();
  expect(screen.getByTestId('camera front with flash')).toBeOnTheScreen();
  await press('Xong');
  expect(onDone.mock.calls).toEqual([[held('a')]]);
});

// The first request is denied and must not be repeated by itself. Pressing the button asks again,
// gets the default 'granted' and brings up the camera.
test('asks for the camera once, and again on request', async () => {
  jest.mocked(checkPermission).mockResolvedValue('denied');
  jest.mocked(requestPermission).mockResolvedValueOnce('denied');
  await open();
  expect(requestPermission).toHaveBeenCalledTimes(1);

  await press('Cấp quyền truy cập');
  await wait(10);
  expect(screen.getByTestId('camera back')).toBeOnTheScreen();
});
