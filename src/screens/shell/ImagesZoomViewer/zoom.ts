export type Zoom = {
  scale: number;
  /** How far the picture's middle stands from the screen's. */
  x: number;
  y: number;
};

export const FITTED: Zoom = { scale: 1, x: 0, y: 0 };

const LARGEST = 5;

/** The point under the fingers stays under them. */
export function zoomAround({ scale, x, y }: Zoom, wanted: number, focusX: number, focusY: number): Zoom {
  'worklet';
  const next = Math.min(Math.max(wanted, 1), LARGEST);
  const growth = next / scale;
  return { scale: next, x: focusX - (focusX - x) * growth, y: focusY - (focusY - y) * growth };
}

/** An enlarged picture leaves no gap at an edge that it could fill. `ratio` is its width by its height. */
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
