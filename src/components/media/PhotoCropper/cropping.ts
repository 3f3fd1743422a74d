import type { Cut, PhotoSize } from '@/platform/photos/photos';
import type { Zoom } from '@/utils/zoom';

// Zooms are measured in the window's width and height here; at scale 1 the photo just fills the window.

/** The photo's size while it just fills the window, measured in the window's width and height. */
export function fillWindow(photo: PhotoSize, window: PhotoSize): PhotoSize {
  'worklet';
  const ratio = photo.width / photo.height / (window.width / window.height);
  return { width: Math.max(1, ratio), height: Math.max(1, 1 / ratio) };
}

/** The nearest place at which no edge of the window stays empty. */
export function keepFilled({ scale, x, y }: Zoom, filling: PhotoSize): Zoom {
  'worklet';
  const overlapX = (filling.width * scale - 1) / 2;
  const overlapY = (filling.height * scale - 1) / 2;
  return {
    scale,
    x: Math.min(Math.max(x, -overlapX), overlapX),
    y: Math.min(Math.max(y, -overlapY), overlapY),
  };
}

/** The part of the photo that the window shows, in whole pixels. */
export function cutOut({ scale, x, y }: Zoom, photo: PhotoSize, filling: PhotoSize): Cut {
  const along = (length: number, size: number, moved: number) => {
    const shown = length / (size * scale);
    const part = Math.max(1, Math.round(shown));
    const start = Math.round(length / 2 - moved * shown - part / 2);
    return { start: Math.min(Math.max(start, 0), length - part), part };
  };
  const across = along(photo.width, filling.width, x);
  const down = along(photo.height, filling.height, y);
  return { originX: across.start, originY: down.start, width: across.part, height: down.part };
}
