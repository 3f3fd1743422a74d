import type { Zoom } from '@/utils/zoom';

/** Clamps the offset so that a zoomed image leaves no gap at an edge it could cover. `ratio` is width / height. */
export function keepInView(
  { scale, x, y }: Zoom,
  { width, height }: { width: number; height: number },
  ratio = width / height,
): Zoom {
  'worklet';
  const overlapX = Math.max(0, (Math.min(width, height * ratio) * scale - width) / 2);
  const overlapY = Math.max(0, (Math.min(height, width / ratio) * scale - height) / 2);
  return {
    scale,
    x: Math.min(Math.max(x, -overlapX), overlapX),
    y: Math.min(Math.max(y, -overlapY), overlapY),
  };
}
