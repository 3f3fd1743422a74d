/** The same numbers in the same order every time: what needn't be chosen by hand, yet mustn't change between starts. */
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
    whole: (from: number, to: number) => Math.floor(from + next() * (to - from + 1)),
    chance: (share: number) => next() < share,
    pick: <Thing>(things: readonly Thing[]): Thing => things[Math.floor(next() * things.length)]!,
    /** Some of the things, each at most once. */
    some: <Thing>(things: readonly Thing[], share: number) => things.filter(() => next() < share),
  };
}

export type Random = ReturnType<typeof seededRandom>;
