/*
 * Queues the optional crop and resize on one manipulation context, then renders them in a single
 * pass and saves the result.
 */
import type { JpegChanges, PhotoFile } from './types';

/** Writes an upright copy of a photo, without its metadata. */
export async function writeJpeg(uri: string, quality: number, { crop, size }: JpegChanges): Promise<PhotoFile> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const context = ImageManipulator.manipulate(uri);
  try {
    if (crop) {
      // Must come before the resize, because the rectangle is in the original photo's pixels.
      context.crop(crop);
    }
    if (size) {
      context.resize(size);
    }
    const image = await context.renderAsync();
    try {
      return await image.saveAsync({ compress: quality, format: SaveFormat.JPEG });
    } finally {
      image.release();
    }
  } finally {
    context.release();
  }
}
