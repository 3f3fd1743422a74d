import { Platform } from 'react-native';

import { startInteraction } from '@/platform/interactions/interactions';

const LONGEST_TRANSITION = 1000;

const endStart = startInteraction(LONGEST_TRANSITION);

/** To be called with the first screen: what it doesn't need waits until it has been drawn. */
export const drawFirstScreen = (): void => void requestAnimationFrame(() => setTimeout(endStart));

let endTransition: (() => void) | undefined;

/** First loads wait until a screen has slid in over another; the browser shows it at once. */
export const transitionListeners = {
  blur() {
    endTransition?.();
    endTransition = Platform.OS === 'web' ? undefined : startInteraction(LONGEST_TRANSITION);
  },
  transitionEnd: () => endTransition?.(),
};
