import type { ViewStyle } from 'react-native';

/** Neither seen nor touched, but still laid out: a list keeps its place. */
export const outOfSight: ViewStyle = { opacity: 0, pointerEvents: 'none' };

/** Cuts off what reaches beyond the view. */
export const clipped: ViewStyle = { overflow: 'hidden' };

/** Tells a browser that the view needs no painting while it is off the screen; phones know that. */
export const paintedInSight: ViewStyle = {};

/** Keeps a browser from scrolling along with the view when rows arrive above it; phones never do. */
export const notFollowed: ViewStyle = {};
