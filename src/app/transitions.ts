import { Platform } from 'react-native';

import { startInteraction } from '@/platform/interactions/interactions';

const LONGEST_TRANSITION = 1000;

let endTransition: (() => void) | undefined;

/** First loads wait until a screen has slid in over another; the browser shows it at once. */
export const transitionListeners = {
  blur() {
    endTransition?.();
    endTransition = Platform.OS === 'web' ? undefined : startInteraction(LONGEST_TRANSITION);
  },
  transitionEnd: () => endTransition?.(),
};
