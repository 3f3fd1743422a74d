/*
 * Runs the photo helpers against mocked permissions, pickers, cropping and messages, but with the
 * real event bus. The permission result decides whether the caller's callback runs, the permission
 * screen opens or the request is refused. The gallery tests follow picked photos through their
 * previews to the caller, and the avatar tests follow one photo through cropping. A cancelled pick
 * or crop has to stay silent, while other failures have to reach the user.
 */
import { alert } from '@/platform/alert/alert';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import type { PermissionResult } from '@/platform/permissions/types';
import { cropPhoto } from '@/platform/photos/cropPhoto';
import { openGallery, photoError, pickPhotos, shrinkPhoto } from '@/platform/photos/photos';
import { delayed, wait } from '@/testing/time';
import { logEvent } from '@/utils/analytics';
import { emitter } from '@/utils/emitter';
import { NAVIGATION_ACTIONS } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { onPhotoRequest, openGalleryHandle, pickAvatar } from './photos';

jest.mock('@/platform/permissions/permissions');
// The rest of the module stays real because the avatar tests build their failures with its
// `photoError`.
jest.mock('@/platform/photos/photos', () => ({
  ...jest.requireActual('@/platform/photos/photos'),
  openGallery: jest.fn(),
  pickPhotos: jest.fn(),
  shrinkPhoto: jest.fn(),
}));
jest.mock('@/platform/photos/cropPhoto');
jest.mock('@/utils/showToastEx');
jest.mock('@/platform/alert/alert');
jest.mock('@/utils/analytics');

/**
 * Takes the result of the check and that of the request separately, since access that is blocked
 * beforehand is handled differently from access blocked in answer to the request.
 */
const mockPermission = (checked: PermissionResult, requested: PermissionResult) => {
  jest.mocked(checkPermission).mockResolvedValue(checked);
  jest.mocked(requestPermission).mockResolvedValue(requested);
};

// Clears the recorded calls but keeps the implementations, so a test has to set the results it
// relies on itself.
beforeEach(() => jest.clearAllMocks());

describe('onPhotoRequest', () => {
  // The columns are the answer to the request, the outcome, the resolved value and whether the
  // event is logged. An unavailable camera is the one case that shows an alert instead of logging.
  it.each([
    ['granted', 'continues', true, true],
    ['denied', 'refuses', false, true],
    ['blocked', 'refuses', false, true],
    ['unavailable', 'refuses', false, false],
  ] as const)('%s at the request: %s', async (permission, outcome, isGranted, isLogged) => {
    // The check has to say "denied" for the request to be made at all.
    mockPermission('denied', permission);
    const onGranted = jest.fn();
    const onDenied = jest.fn();

    await expect(onPhotoRequest('CAMERA', onGranted, { onDenied })).resolves.toBe(isGranted);

    // Exactly one of the two callbacks runs, and only once.
    expect([onGranted.mock.calls.length, onDenied.mock.calls.length]).toEqual(
      outcome === 'continues' ? [1, 0] : [0, 1],
    );
    // The event is logged after a refusal too, not just when access is granted.
    expect(jest.mocked(logEvent).mock.calls).toEqual(isLogged ? [[{ name: 'allow_access_camera' }]] : []);
    expect(jest.mocked(alert).mock.calls.map(([title]) => title)).toEqual(
      isLogged ? [] : ['Máy ảnh không có sẵn trên thiết bị của bạn.'],
    );
  });

  it('opens the permission screen when access is blocked', async () => {
    mockPermission('blocked', 'blocked');
    const onGranted = jest.fn();
    const navigate = jest.fn();
    emitter.on(NAVIGATION_ACTIONS.NAVIGATE, navigate);

    // Resolves with true although access is still blocked: the callback travels to the permission
    // screen in the navigation parameters.
    await expect(onPhotoRequest('LIBRARY', onGranted, { isForItem: false })).resolves.toBe(true);

    expect(navigate).toHaveBeenCalledWith('PhotoRequestPermission', {
      permissionType: 'LIBRARY',
      doFunctionIfGrant: onGranted,
      isForItem: false,
    });
    // Once access is blocked, the screen takes the place of the system's request.
    expect(requestPermission).not.toHaveBeenCalled();
    // The bus is shared by the whole file, so a handler left on it would also receive navigation
    // from later tests.
    emitter.off(NAVIGATION_ACTIONS.NAVIGATE, navigate);
  });
});

describe('openGalleryHandle', () => {
  const image = (name: string) => ({ path: `file:///${name}`, width: 1024, height: 768, mime: 'image/jpeg' });

  it('returns the photos in the order picked, skipping those whose preview fails', async () => {
    mockPermission('granted', 'granted');
    const images = ['first', 'broken', 'last'].map(image);
    jest.mocked(openGallery).mockResolvedValue(images);
    // The previews finish out of order and one of them fails, so a result collected in order of
    // completion would put 'last' before 'first'.
    jest.mocked(shrinkPhoto).mockImplementation(async uri => {
      if (uri.endsWith('broken')) {
        throw new Error('no picture');
      }
      // The first preview takes the longest.
      await delayed(uri.endsWith('first') ? 10 : 0, undefined);
      return { uri: `${uri}-small`, width: 128, height: 96 };
    });
    const onPicked = jest.fn();

    // A limit of 0 isn't passed on: the gallery is opened with 5.
    await openGalleryHandle(onPicked, { limit: 0 });
    // Gives the delayed first preview time to finish before the calls are read.
    await wait(20);

    expect(openGallery).toHaveBeenCalledWith(expect.objectContaining({ limit: 5 }));
    const [items, picked] = onPicked.mock.calls[0];
    expect(
      items.map(({ local }: { local: { uri: string; resizeUri: string } }) => [local.uri, local.resizeUri]),
    ).toEqual([
      ['file:///first', 'file:///first-small'],
      ['file:///last', 'file:///last-small'],
    ]);
    // The second argument is the very array from the picker, so it still contains the photo whose
    // preview failed.
    expect(picked).toBe(images);
  });

  // A cancelled pick is known by its code, not by its message, and neither failure calls the
  // callback.
  it.each([
    ['no alert for a cancelled pick', { code: 'E_PICKER_CANCELLED', message: 'cancelled' }, []],
    ['an alert for a failure', new Error('no space'), [['Xảy ra lỗi', 'Lỗi khi chọn ảnh: no space']]],
  ])('shows %s', async (_, failure, alerts) => {
    mockPermission('granted', 'granted');
    jest.mocked(openGallery).mockRejectedValue(failure);
    const onPicked = jest.fn();

    await openGalleryHandle(onPicked);
    await wait();

    expect(onPicked).not.toHaveBeenCalled();
    expect(jest.mocked(alert).mock.calls.map(([title, message]) => [title, message])).toEqual(alerts);
  });
});

// `asPicked` selects `pickPhotos`, which delivers the originals; without it the photos come from
// `openGallery`.
it.each([
  ['shrunk', openGallery, {}],
  ['original', pickPhotos, { asPicked: true }],
])('tells how many %s photos were left out', async (_, picker, options) => {
  mockPermission('granted', 'granted');
  // The comma expression reports two photos as left out and then returns an empty list.
  // `openGallery` takes the callback among its options, `pickPhotos` as its second argument.
  jest.mocked(openGallery).mockImplementation(async ({ onLeftOut }) => (onLeftOut?.(2), []));
  jest.mocked(pickPhotos).mockImplementation(async (_, onLeftOut) => (onLeftOut?.(2), []));

  await openGalleryHandle(jest.fn(), { limit: 8, ...options });
  await wait();

  // Both pickers are mocked with the same report, so this shows that the option led to the right
  // one.
  expect(picker).toHaveBeenCalledTimes(1);
  expect(jest.mocked(showToastEx).mock.calls).toEqual([
    ['Chỉ thêm được 8 ảnh, còn 2 ảnh bị bỏ lại', { duration: 'long' }],
  ]);
});

describe('pickAvatar', () => {
  const photo = { uri: 'file:///dog.jpg', width: 1200, height: 1600 };

  it('returns the cropped photo', async () => {
    const cropped = { path: 'file:///cut.jpg', width: 400, height: 400, mime: 'image/jpeg' };
    jest.mocked(pickPhotos).mockResolvedValue([photo]);
    jest.mocked(cropPhoto).mockResolvedValue(cropped);

    await expect(pickAvatar()).resolves.toBe(cropped);
    // The picked photo goes to the cropper as it is, with a square of 400 by 400 as the target
    // size.
    expect(cropPhoto).toHaveBeenCalledWith(photo, { width: 400, height: 400 });
  });

  // The columns are the step that fails, its error and the expected toast, which is undefined for
  // a cancellation at either step.
  it.each([
    ['no photo', pickPhotos, photoError('E_PICKER_CANCELLED'), undefined],
    ['a cancelled crop', cropPhoto, photoError('E_PICKER_CANCELLED'), undefined],
    [
      'an unreadable photo',
      cropPhoto,
      photoError('E_NO_IMAGE_DATA_FOUND'),
      'Không thể tìm thấy đường dẫn ảnh bạn chọn. Vui lòng chọn ảnh khác.',
    ],
    ['any other failure', pickPhotos, new Error('no space'), 'Xảy ra lỗi khi chọn ảnh. Vui lòng thử lại.'],
  ])('resolves with undefined after %s', async (_, step, failure, toast) => {
    // The successful pick has to be set first: when the failing step is `pickPhotos` itself, the
    // next line replaces this result, and otherwise the photo reaches the cropper.
    jest.mocked(pickPhotos).mockResolvedValue([photo]);
    jest.mocked(step as jest.Mock).mockRejectedValue(failure);

    // Failures don't reject, so a caller only has to handle undefined.
    await expect(pickAvatar()).resolves.toBeUndefined();
    expect(jest.mocked(showToastEx).mock.calls).toEqual(toast ? [[toast, { duration: 'long' }]] : []);
  });
});
