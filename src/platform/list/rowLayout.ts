export type RowKey = string | number;

/** The rows from `first` up to, but not including, `end`. */
export interface RowRange {
  first: number;
  end: number;
}

/** Computes row offsets from measured or estimated heights, so that rows need not be mounted. */
export function createRowLayout(estimatedHeight: number) {
  const heights = new Map<RowKey, number>();
  let cache: { keys: RowKey[]; offsets: number[] } | undefined;

  /** The top of each row, followed by the bottom of the last. */
  function offsetsOf(keys: RowKey[]): number[] {
    if (cache?.keys !== keys) {
      const offsets = [0];
      keys.forEach((key, index) => offsets.push(offsets[index]! + (heights.get(key) ?? estimatedHeight)));
      cache = { keys, offsets };
    }
    return cache.offsets;
  }

  return {
    offsetsOf,

    measure(key: RowKey, { width, height }: { width: number; height: number }) {
      // The rows of a covered screen measure 0 by 0.
      if (width && heights.get(key) !== height) {
        heights.set(key, height);
        cache = undefined;
      }
    },

    /** The rows that touch the span between two offsets; the nearest row if none does. */
    rowsBetween(keys: RowKey[], top: number, bottom: number): RowRange {
      const offsets = offsetsOf(keys);
      let first = 0;
      while (first < keys.length - 1 && offsets[first + 1]! <= top) {
        first++;
      }
      let end = first + 1;
      while (end < keys.length && offsets[end]! < bottom) {
        end++;
      }
      return { first, end };
    },
  };
}
