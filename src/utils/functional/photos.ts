import { randomUUID } from 'expo-crypto';
import { Platform } from 'react-native';

import type { PhotoPermission } from '@/models/routes/posting';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { cropPhoto } from '@/platform/photos/cropPhoto';
import {
  NO_IMAGE_DATA,
  openGallery,
  type PickedImage,
  PICKER_CANCELLED,
  pickPhotos,
  shrinkPhoto,
} from '@/platform/photos/photos';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { InfoAlert } from './alerts';

export interface GalleryPhotoItem {
  type: 'normal';
  id: string;
  local: PickedImage & { uri: string; resizeUri: string; pictureOrientation: 1; deviceOrientation: 1 };
  localBy: 'GALLERY';
}

const GATES = {
  CAMERA: {
    permission: 'camera',
    event: 'allow_access_camera',
    unavailable: 'Máy ảnh không có sẵn trên thiết bị của bạn.',
  },
  LIBRARY: {
    permission: 'photos',
    event: 'allow_access_gallery',
    unavailable: 'Thư viện ảnh không có sẵn trên thiết bị của bạn.',
  },
} as const;

/**
 * Runs `doFunctionIfGrant` once the camera or the photo library may be used. Where access is blocked, a screen of its
 * own explains it and goes on from there. Answers whether one of the two has happened.
 */
export async function onPhotoRequest(
  permissionType: PhotoPermission,
  doFunctionIfGrant: () => void,
  onDenied?: () => void,
): Promise<boolean> {
  const { permission, event, unavailable } = GATES[permissionType];
  if ((await checkPermission(permission)) === 'blocked') {
    NavigationServices.navigate('PhotoRequestPermission', { permissionType, doFunctionIfGrant });
    return true;
  }

  const answer = await requestPermission(permission);
  if (answer === 'unavailable') {
    InfoAlert(unavailable);
  } else {
    logEvent({ name: event });
  }
  if (answer === 'granted') {
    doFunctionIfGrant();
    return true;
  }
  onDenied?.();
  return false;
}

/** Lets the user pick photos, each with a small preview. Nothing is called when none are picked. */
export async function openGalleryHandle(
  onPicked: (items: GalleryPhotoItem[], pickedImages: PickedImage[]) => void,
  { limit }: { limit?: number } = {},
): Promise<void> {
  await onPhotoRequest('LIBRARY', async () => {
    logEvent({ name: 'click_take_photo_by_gallery' });
    const options = { compressImageMaxWidth: 1024, compressImageMaxHeight: 1280, limit: limit || 5 };
    const pickedImages = await openGallery(options).catch(tellFailure);
    if (pickedImages) {
      const items = await Promise.all(pickedImages.map(toGalleryPhotoItem));
      onPicked(
        items.filter(item => item !== undefined),
        pickedImages,
      );
    }
  });
}

function tellFailure({ code, message = 'không đọc được ảnh' }: { code?: string; message?: string }): void {
  if (code !== PICKER_CANCELLED && !message.includes('permission')) {
    InfoAlert('Xảy ra lỗi', `Lỗi khi chọn ảnh: ${message}`);
  }
}

async function toGalleryPhotoItem(image: PickedImage): Promise<GalleryPhotoItem | undefined> {
  try {
    const { uri: resizeUri } = await shrinkPhoto(image.path, image, 128, 160);
    const local = { ...image, uri: image.path, resizeUri, pictureOrientation: 1, deviceOrientation: 1 } as const;
    return { type: 'normal', id: randomUUID(), local, localBy: 'GALLERY' };
  } catch {
    return undefined;
  }
}

const AVATAR_SIZE = { width: 400, height: 400 };

/** Lets the user cut an avatar out of a photo. Resolves with nothing when he gives up, or is told of a failure. */
export async function pickAvatar(): Promise<PickedImage | undefined> {
  try {
    const [photo] = await pickPhotos(1);
    return await cropPhoto(photo!, AVATAR_SIZE);
  } catch (failure) {
    const { code } = failure as { code?: string };
    if (code === NO_IMAGE_DATA) {
      showToastEx('Không thể tìm thấy đường dẫn ảnh bạn chọn. Vui lòng chọn ảnh khác.', { duration: 'long' });
    } else if (code !== PICKER_CANCELLED) {
      showToastEx('Xảy ra lỗi khi chọn ảnh. Vui lòng thử lại.', { duration: 'long' });
    }
  }
}

/** The path as the file functions of this platform take it. */
export const getImagePath = (path: string): string => (Platform.OS === 'ios' ? path.replace('file://', '') : path);
