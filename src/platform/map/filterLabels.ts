export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const GAP_PX = 4;

const isApart = (one: Box, other: Box) =>
  one.right + GAP_PX <= other.left ||
  one.left >= other.right + GAP_PX ||
  one.bottom <= other.top ||
  one.top >= other.bottom;

export const isWithin = (box: Box, bounds: Box): boolean =>
  box.left >= bounds.left + GAP_PX &&
  box.right <= bounds.right - GAP_PX &&
  box.top >= bounds.top &&
  box.bottom <= bounds.bottom;

/** Drops labels that would be clipped, or would overlap an earlier label or a `taken` box. */
export function filterLabels<Name extends Box>(names: Name[], bounds: Box, taken: Box[]): Name[] {
  const shown: Name[] = [];
  for (const name of names) {
    if (isWithin(name, bounds) && [...taken, ...shown].every(other => isApart(name, other))) {
      shown.push(name);
    }
  }
  return shown;
}
