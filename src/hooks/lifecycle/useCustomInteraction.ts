import { startInteraction } from '@/platform/interactions/interactions';

import { useMount } from './useMount';

/** After mount, delays all `runAfterInteractions` work in the app by `ms`. */
export function useCustomInteraction(ms = 600): void {
  useMount(() => {
    startInteraction(ms);
  });
}
