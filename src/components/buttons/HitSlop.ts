/** The touch margin of small pressable things. */
export const HitSlop = { top: 10, left: 10, bottom: 10, right: 10 } as const;
