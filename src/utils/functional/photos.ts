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

const PERMISSIONS = {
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
 * Runs `doFunctionIfGrant` once camera or photo library access is granted. If access is blocked, opens the permission
 * screen, which takes over the callback. Resolves with true in both cases.
 */
export async function onPhotoRequest(
  permissionType: PhotoPermission,
  doFunctionIfGrant: () => void,
  onDenied?: () => void,
): Promise<boolean> {
  const { permission, event, unavailable } = PERMISSIONS[permissionType];
  if ((await checkPermission(permission)) === 'blocked') {
    NavigationServices.navigate('PhotoRequestPermission', { permissionType, doFunctionIfGrant });
    return true;
  }

  const result = await requestPermission(permission);
  if (result === 'unavailable') {
    InfoAlert(unavailable);
  } else {
    logEvent({ name: event });
  }
  if (result === 'granted') {
    doFunctionIfGrant();
    return true;
  }
  onDenied?.();
  return false;
}

/** Opens the gallery and creates a small preview of each picked photo. `onPicked` isn't called on cancel. */
export async function openGalleryHandle(
  onPicked: (items: GalleryPhotoItem[], pickedImages: PickedImage[]) => void,
  { limit }: { limit?: number } = {},
): Promise<void> {
  await onPhotoRequest('LIBRARY', async () => {
    logEvent({ name: 'click_take_photo_by_gallery' });
    const options = { compressImageMaxWidth: 1024, compressImageMaxHeight: 1280, limit: limit || 5 };
    const pickedImages = await openGallery(options).catch(alertPickerError);
    if (pickedImages) {
      const items = await Promise.all(pickedImages.map(toGalleryPhotoItem));
      onPicked(
        items.filter(item => item !== undefined),
        pickedImages,
      );
    }
  });
}

function alertPickerError({ code, message = 'không đọc được ảnh' }: { code?: string; message?: string }): void {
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

const AVATAR_SIZE_PX = { width: 400, height: 400 };

/** Picks and crops an avatar. Resolves with undefined on cancel, or on failure after showing a toast. */
export async function pickAvatar(): Promise<PickedImage | undefined> {
  try {
    const [photo] = await pickPhotos(1);
    return await cropPhoto(photo!, AVATAR_SIZE_PX);
  } catch (failure) {
    const { code } = failure as { code?: string };
    if (code === NO_IMAGE_DATA) {
      showToastEx('Không thể tìm thấy đường dẫn ảnh bạn chọn. Vui lòng chọn ảnh khác.', { duration: 'long' });
    } else if (code !== PICKER_CANCELLED) {
      showToastEx('Xảy ra lỗi khi chọn ảnh. Vui lòng thử lại.', { duration: 'long' });
    }
  }
}

/** The path in the form that this platform's file APIs expect. */
export const getImagePath = (path: string): string => (Platform.OS === 'ios' ? path.replace('file://', '') : path);
