/*
 * Shares the current step of the launch sequence, and the function that moves it on, with the
 * components below a provider.
 */
import { createContext, use } from 'react';

/** The current step of the launch sequence that runs once the tabs mount. */
export type LaunchProgress =
  | 'LOCATION_PERMISSION_ASKING'
  | 'LOCATION_PERMISSION_ASKED'
  | 'NOTIFICATION_PERMISSION_ASKED'
  | 'DYNAMIC_LINK_CHECKING'
  | 'DYNAMIC_LINK_CHECKED'
  | 'INITIAL_NOTIFICATION_CHECKING'
  | 'INITIAL_NOTIFICATION_CHECKED'
  | 'COMPLETED';

interface LaunchProgressValue {
  headProgress: LaunchProgress;
  updateProgress: (progress: LaunchProgress) => void;
}

export const LaunchProgressContext = createContext<LaunchProgressValue>({
  headProgress: 'LOCATION_PERMISSION_ASKING',
  // Without a provider, a reader stays at the first step and its updates are dropped silently.
  updateProgress: () => undefined,
});

export const useLaunchProgress = (): LaunchProgressValue => use(LaunchProgressContext);
