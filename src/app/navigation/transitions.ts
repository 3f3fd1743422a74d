import { Platform } from 'react-native';

import { startInteraction } from '@/platform/interactions/interactions';

const MAX_TRANSITION_MS = 1000;

let endTransition: (() => void) | undefined;

/** Defers a screen's initial requests until its transition ends. The web has no transitions. */
export const transitionListeners = {
  blur() {
    endTransition?.();
    endTransition = Platform.OS === 'web' ? undefined : startInteraction(MAX_TRANSITION_MS);
  },
  transitionEnd: () => endTransition?.(),
};
