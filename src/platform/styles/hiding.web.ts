import type { ViewStyle } from 'react-native';

/** Also removes the content from the tab order. */
export const invisible = { visibility: 'hidden' } as ViewStyle;

/** With `overflow: hidden`, a browser still scrolls the view when a child gets focus. */
export const clipped = { overflow: 'clip', minHeight: 0 } as unknown as ViewStyle;
