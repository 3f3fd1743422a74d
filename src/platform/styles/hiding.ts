import type { ViewStyle } from 'react-native';

/** Invisible and untouchable but still laid out, so a list keeps its scroll position. */
export const invisible: ViewStyle = { opacity: 0, pointerEvents: 'none' };

export const clipped: ViewStyle = { overflow: 'hidden' };
