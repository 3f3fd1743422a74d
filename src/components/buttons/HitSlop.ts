/** Extra touch area for small controls. */
export const HitSlop = { top: 10, left: 10, bottom: 10, right: 10 } as const;
