import type { ViewStyle } from 'react-native';

/** Neither seen nor touched, but still laid out: a list keeps its place. */
export const outOfSight: ViewStyle = { opacity: 0, pointerEvents: 'none' };

/** Cuts off what reaches beyond the view. */
export const clipped: ViewStyle = { overflow: 'hidden' };
