export type Zoom = {
  scale: number;
  /** How far the picture's middle stands from that of the place where it shows. */
  x: number;
  y: number;
};

export const FITTED: Zoom = { scale: 1, x: 0, y: 0 };
export const MAX_ZOOM_SCALE = 5;

/** The point under the fingers stays under them; it is measured like `x` and `y`. */
export function zoomAround({ scale, x, y }: Zoom, wanted: number, focusX = 0, focusY = 0): Zoom {
  'worklet';
  const next = Math.min(Math.max(wanted, 1), MAX_ZOOM_SCALE);
  const growth = next / scale;
  return { scale: next, x: focusX - (focusX - x) * growth, y: focusY - (focusY - y) * growth };
}
