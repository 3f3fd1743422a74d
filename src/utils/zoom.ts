export type Zoom = {
  scale: number;
  /** The offset of the image's centre from the viewport's centre. */
  x: number;
  y: number;
};

export const FITTED: Zoom = { scale: 1, x: 0, y: 0 };
export const MAX_ZOOM_SCALE = 5;

/** Zooms while keeping the focal point fixed. The focal point is measured from the viewport's centre. */
export function zoomAround({ scale, x, y }: Zoom, targetScale: number, focusX = 0, focusY = 0): Zoom {
  'worklet';
  const next = Math.min(Math.max(targetScale, 1), MAX_ZOOM_SCALE);
  const ratio = next / scale;
  return { scale: next, x: focusX - (focusX - x) * ratio, y: focusY - (focusY - y) * ratio };
}
