/** A deterministic random generator, so that sample data is the same at every start. */
export function seededRandom(seed: number) {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    next,
    between: (from: number, to: number) => from + next() * (to - from),
    integer: (from: number, to: number) => Math.floor(from + next() * (to - from + 1)),
    chance: (probability: number) => next() < probability,
    pick: <Item>(items: readonly Item[]): Item => items[Math.floor(next() * items.length)]!,
    /** A random subset: each item is kept with the given probability. */
    some: <Item>(items: readonly Item[], probability: number) => items.filter(() => next() < probability),
  };
}

export type Random = ReturnType<typeof seededRandom>;
