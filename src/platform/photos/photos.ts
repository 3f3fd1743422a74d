import type { ImageResult } from 'expo-image-manipulator';

export interface PickedImage {
  /** The address of the local file. */
  path: string;
  width: number;
  height: number;
  mime: string;
  filename?: string;
}

export interface GalleryOptions {
  /** How many photos may be picked. */
  limit: number;
  compressImageMaxWidth: number;
  compressImageMaxHeight: number;
  /** From 0 to 1. */
  compressImageQuality?: number;
}

export const PICKER_CANCELLED = 'E_PICKER_CANCELLED';

/** Lets the user pick photos; rejects with the code `PICKER_CANCELLED` when he picks none. */
export async function openGallery(options: GalleryOptions): Promise<PickedImage[]> {
  const { limit, compressImageMaxWidth, compressImageMaxHeight, compressImageQuality = 0.9 } = options;
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    orderedSelection: true,
  });
  if (!assets) {
    throw Object.assign(new Error('No photo was picked'), { code: PICKER_CANCELLED });
  }

  const picked: PickedImage[] = [];
  // One after the other: a phone's memory doesn't hold several photos in full size. Not every picker keeps the limit.
  for (const { uri, width, height, fileName } of assets.slice(0, limit)) {
    const size = { width, height };
    const photo = await shrinkPhoto(uri, size, compressImageMaxWidth, compressImageMaxHeight, compressImageQuality);
    picked.push({
      path: photo.uri,
      width: photo.width,
      height: photo.height,
      mime: 'image/jpeg',
      filename: fileName ?? undefined,
    });
  }
  return picked;
}

/** Writes a JPEG of the photo that fits the given size; it stands upright and tells nothing of where it was taken. */
export async function shrinkPhoto(
  uri: string,
  { width, height }: { width: number; height: number },
  maxWidth: number,
  maxHeight: number,
  quality = 1,
): Promise<ImageResult> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  const context = ImageManipulator.manipulate(uri);
  if (scale < 1) {
    context.resize({ width: Math.round(width * scale), height: Math.round(height * scale) });
  }
  const image = await context.renderAsync();
  try {
    return await image.saveAsync({ compress: quality, format: SaveFormat.JPEG });
  } finally {
    context.release();
    image.release();
  }
}
