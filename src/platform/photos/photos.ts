import type { ImagePickerAsset } from 'expo-image-picker';
import { Platform } from 'react-native';

import type { CropRect, PhotoFile, PhotoSize } from './types';
import { writeJpeg } from './writeJpeg';

export type { CropRect, PhotoSize };

export interface PickedImage {
  /** The local file URI. */
  path: string;
  width: number;
  height: number;
  mime: string;
  filename?: string;
}

export interface GalleryOptions {
  /** How many photos may be picked. */
  limit: number;
  /** Gets the number of photos that were picked beyond the limit and left out. */
  onLeftOut?: (count: number) => void;
  compressImageMaxWidth: number;
  compressImageMaxHeight: number;
  /** From 0 to 1. */
  compressImageQuality?: number;
}

export const PICKER_CANCELLED = 'E_PICKER_CANCELLED';
/** The photo can't be read. */
export const NO_IMAGE_DATA = 'E_NO_IMAGE_DATA_FOUND';

const JPEG_QUALITY = 0.9;
export const MAX_UPLOAD_SIZE_PX = { width: 1024, height: 1280 };

export const photoError = (code: string) => Object.assign(new Error(code), { code });

/** Lets the user pick photos. Rejects with the code `PICKER_CANCELLED` if none is picked. */
export async function openGallery(options: GalleryOptions): Promise<PickedImage[]> {
  const {
    limit,
    onLeftOut,
    compressImageMaxWidth,
    compressImageMaxHeight,
    compressImageQuality = JPEG_QUALITY,
  } = options;
  const picked: PickedImage[] = [];
  // Sequential because several full-size photos can exhaust a phone's memory.
  for (const { uri, width, height, fileName } of await pickPhotos(limit, onLeftOut)) {
    const size = { width, height };
    const photo = await shrinkPhoto(uri, size, compressImageMaxWidth, compressImageMaxHeight, compressImageQuality);
    picked.push({ ...toPickedImage(photo), filename: fileName ?? undefined });
  }
  return picked;
}

const ANDROID_11 = 30;
const UNLIMITED = 0;

/** Returns the original photos, uncompressed. Rejects like `openGallery`. */
export async function pickPhotos(limit: number, onLeftOut?: GalleryOptions['onLeftOut']): Promise<ImagePickerAsset[]> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  // Older pickers ignore the limit, and the library would then drop the other photos before they could be counted.
  const ignoresLimit = Platform.OS === 'android' && Platform.Version < ANDROID_11;
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: limit > 1,
    selectionLimit: ignoresLimit ? UNLIMITED : limit,
    orderedSelection: true,
  });
  if (!assets?.length) {
    throw photoError(PICKER_CANCELLED);
  }
  if (assets.length > limit) {
    onLeftOut?.(assets.length - limit);
  }
  return assets.slice(0, limit);
}

/** Opens the system's camera app; in a computer's browser, a file dialog. Rejects like `openGallery`. */
export async function takePhoto(): Promise<ImagePickerAsset> {
  const { launchCameraAsync } = await import('expo-image-picker');
  const { assets } = await launchCameraAsync({ mediaTypes: ['images'] });
  if (!assets?.length) {
    throw photoError(PICKER_CANCELLED);
  }
  return assets[0]!;
}

/** Writes a JPEG that fits the given size, with the orientation applied and location metadata stripped. */
export async function shrinkPhoto(
  uri: string,
  { width, height }: PhotoSize,
  maxWidth: number,
  maxHeight: number,
  quality = 1,
): Promise<PhotoFile> {
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  const size = scale < 1 ? { width: Math.round(width * scale), height: Math.round(height * scale) } : undefined;
  return writeJpeg(uri, quality, { size });
}

/** Returns the URI of a copy that is small enough to upload. */
export async function shrinkForUpload(uri: string, size: PhotoSize): Promise<string> {
  const { width, height } = MAX_UPLOAD_SIZE_PX;
  return (await shrinkPhoto(uri, size, width, height, JPEG_QUALITY)).uri;
}

/** Writes a JPEG of the cropped area, scaled down if it is larger than `size`. */
export async function writeCroppedPhoto(uri: string, crop: CropRect, size: PhotoSize): Promise<PickedImage> {
  return toPickedImage(await writeJpeg(uri, JPEG_QUALITY, { crop, size: crop.width > size.width ? size : undefined }));
}

const toPickedImage = ({ uri, width, height }: PhotoFile): PickedImage => ({
  path: uri,
  width,
  height,
  mime: 'image/jpeg',
});
