import { randomUUID } from 'expo-crypto';
import { Platform } from 'react-native';

import type { PhotoPermission } from '@/models/routes/posting';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { cropPhoto } from '@/platform/photos/cropPhoto';
import {
  MAX_UPLOAD_SIZE_PX,
  NO_IMAGE_DATA,
  openGallery,
  type PhotoSize,
  type PickedImage,
  PICKER_CANCELLED,
  pickPhotos,
  shrinkPhoto,
  takePhoto,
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

export const PHOTO_PERMISSIONS = {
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

interface PhotoRequestOptions {
  onDenied?: () => void;
  /** False if the photo won't show an item for sale, which the permission screen would speak of. */
  isForItem?: boolean;
}

/**
 * Runs `doFunctionIfGrant` once camera or photo library access is granted. If access is blocked, opens the permission
 * screen, which takes over the callback. Resolves with true in both cases.
 */
export async function onPhotoRequest(
  permissionType: PhotoPermission,
  doFunctionIfGrant: () => void,
  { onDenied, isForItem = true }: PhotoRequestOptions = {},
): Promise<boolean> {
  const { permission, event, unavailable } = PHOTO_PERMISSIONS[permissionType];
  if ((await checkPermission(permission)) === 'blocked') {
    NavigationServices.navigate('PhotoRequestPermission', { permissionType, doFunctionIfGrant, isForItem });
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

interface GalleryHandleOptions {
  limit?: number;
  /** Passes the photos at once: full-size, and without the previews in `items`. */
  asPicked?: boolean;
}

/** Asks for library access, then runs `pickFromGallery`. `onPicked` isn't called on cancel or failure. */
export async function openGalleryHandle(
  onPicked: (items: GalleryPhotoItem[], pickedImages: PickedImage[]) => void,
  { limit, asPicked }: GalleryHandleOptions = {},
): Promise<void> {
  const pick = async () => {
    const picked = await (asPicked ? pickOriginals : pickFromGallery)(limit || 5);
    if (picked) {
      onPicked(picked.items, picked.pickedImages);
    }
  };
  await onPhotoRequest('LIBRARY', pick, { isForItem: false });
}

/**
 * Opens the gallery, then shrinks the picked photos and creates their previews, one photo at a time. Resolves with
 * undefined on cancel, or on failure after showing an alert.
 */
export async function pickFromGallery(limit: number) {
  logEvent({ name: 'click_take_photo_by_gallery' });
  const { width, height } = MAX_UPLOAD_SIZE_PX;
  const options = {
    compressImageMaxWidth: width,
    compressImageMaxHeight: height,
    limit,
    onLeftOut: toastLeftOut(limit),
  };
  const pickedImages = await openGallery(options).catch(alertPickerError);
  if (!pickedImages) {
    return undefined;
  }
  const items: (GalleryPhotoItem | undefined)[] = [];
  for (const image of pickedImages) {
    items.push(await toGalleryPhotoItem(image));
  }
  return { items: items.filter(item => item !== undefined), pickedImages };
}

async function pickOriginals(limit: number) {
  logEvent({ name: 'click_take_photo_by_gallery' });
  const photos = await pickPhotos(limit, toastLeftOut(limit)).catch(alertPickerError);
  if (!photos) {
    return undefined;
  }
  // The browser's picker finds no size for a picture that it can't show.
  if (photos.some(({ width }) => !width)) {
    return alertPickerError({});
  }
  const pickedImages = photos.map(({ uri, width, height, mimeType = '' }) => ({
    path: uri,
    width,
    height,
    mime: mimeType,
  }));
  return { items: [], pickedImages };
}

const toastLeftOut = (limit: number) => (count: number) =>
  showToastEx(`Chỉ thêm được ${limit} ảnh, còn ${count} ảnh bị bỏ lại`, { duration: 'long' });

function alertPickerError({ code, message }: { code?: string; message?: string }): void {
  if (code !== PICKER_CANCELLED && !message?.includes('permission')) {
    // The browser's picker rejects other kinds of files in English.
    const reason = !message || message.startsWith('Unsupported file type') ? 'không đọc được ảnh' : message;
    InfoAlert('Xảy ra lỗi', `Lỗi khi chọn ảnh: ${reason}`);
  }
}

export const createPreview = async (uri: string, size: PhotoSize): Promise<string> =>
  (await shrinkPhoto(uri, size, 128, 160)).uri;

async function toGalleryPhotoItem(image: PickedImage): Promise<GalleryPhotoItem | undefined> {
  try {
    const resizeUri = await createPreview(image.path, image);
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

/** Takes and crops a photo. Resolves with undefined on cancel or failure. */
export const takeCroppedPhoto = async (size: PhotoSize): Promise<PickedImage | undefined> =>
  takePhoto()
    .then(photo => cropPhoto(photo, size))
    .catch(() => undefined);

export const takeAvatar = () => takeCroppedPhoto(AVATAR_SIZE_PX);

/** The path in the form that this platform's file APIs expect. */
export const getImagePath = (path: string): string => (Platform.OS === 'ios' ? path.replace('file://', '') : path);
