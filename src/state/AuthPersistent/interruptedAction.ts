import { NavigationServices } from '@/utils/NavigationServices';

let kept: (() => void) | undefined;

/**
 * Goes on with what a sign-in interrupted, now or once the tabs are there: the account may have to be converted first,
 * or its district to be chosen.
 */
export function resumeAction(action: () => void): void {
  if (NavigationServices.areTabsOpen()) {
    action();
  } else {
    kept = action;
  }
}

/** To be called when the tabs open. */
export function resumePendingAction(): void {
  const action = kept;
  kept = undefined;
  action?.();
}

export const clearPendingAction = (): void => {
  kept = undefined;
};
