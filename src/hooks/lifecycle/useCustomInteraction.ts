import { startInteraction } from '@/platform/interactions/interactions';

import { useMount } from './useMount';

/** Once the screen has appeared, holds back the deferred work of the whole app for `ms`. */
export function useCustomInteraction(ms = 600): void {
  useMount(() => {
    startInteraction(ms);
  });
}
