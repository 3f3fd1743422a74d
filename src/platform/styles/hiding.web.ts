import type { ViewStyle } from 'react-native';

/** Out of the keyboard's reach as well. */
export const outOfSight = { visibility: 'hidden' } as ViewStyle;

/** A browser scrolls what is only "hidden" as soon as something in it gets the focus. */
export const clipped = { overflow: 'clip', minHeight: 0 } as unknown as ViewStyle;
