import type { CropRect, PhotoSize } from '@/platform/photos/photos';
import type { Zoom } from '@/utils/zoom';

// Offsets are fractions of the crop window's size; at scale 1 the photo just covers the window.

/** The photo's size at scale 1, in multiples of the crop window's size. */
export function getCoverSize(photo: PhotoSize, window: PhotoSize): PhotoSize {
  'worklet';
  const ratio = photo.width / photo.height / (window.width / window.height);
  return { width: Math.max(1, ratio), height: Math.max(1, 1 / ratio) };
}

/** Clamps the offset so that the photo always covers the crop window. */
export function clampOffset({ scale, x, y }: Zoom, coverSize: PhotoSize): Zoom {
  'worklet';
  const overlapX = (coverSize.width * scale - 1) / 2;
  const overlapY = (coverSize.height * scale - 1) / 2;
  return {
    scale,
    x: Math.min(Math.max(x, -overlapX), overlapX),
    y: Math.min(Math.max(y, -overlapY), overlapY),
  };
}

/** The part of the photo that the window shows, in whole pixels. */
export function getCropRect({ scale, x, y }: Zoom, photo: PhotoSize, coverSize: PhotoSize): CropRect {
  const cropAxis = (length: number, size: number, offset: number) => {
    const shown = length / (size * scale);
    const part = Math.max(1, Math.round(shown));
    const start = Math.round(length / 2 - offset * shown - part / 2);
    return { start: Math.min(Math.max(start, 0), length - part), part };
  };
  const horizontal = cropAxis(photo.width, coverSize.width, x);
  const vertical = cropAxis(photo.height, coverSize.height, y);
  return { originX: horizontal.start, originY: vertical.start, width: horizontal.part, height: vertical.part };
}
