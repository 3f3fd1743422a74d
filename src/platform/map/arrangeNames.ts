export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const GAP = 4;

const isApart = (one: Box, other: Box) =>
  one.right + GAP <= other.left || one.left >= other.right + GAP || one.bottom <= other.top || one.top >= other.bottom;

export const isWithin = (box: Box, room: Box): boolean =>
  box.left >= room.left + GAP && box.right <= room.right - GAP && box.top >= room.top && box.bottom <= room.bottom;

/** Leaves out names that would be cut off, or lie over an earlier one or under something else. */
export function arrangeNames<Name extends Box>(names: Name[], room: Box, taken: Box[]): Name[] {
  const shown: Name[] = [];
  for (const name of names) {
    if (isWithin(name, room) && [...taken, ...shown].every(other => isApart(name, other))) {
      shown.push(name);
    }
  }
  return shown;
}
