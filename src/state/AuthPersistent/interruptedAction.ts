import { NavigationServices } from '@/utils/NavigationServices';

let pendingAction: (() => void) | undefined;

/**
 * Resumes the action that a sign-in interrupted, now or once the tabs mount: the user may first have to convert the
 * account or choose a district.
 */
export function resumeAction(action: () => void): void {
  if (NavigationServices.areTabsOpen()) {
    action();
  } else {
    pendingAction = action;
  }
}

/** Call this when the tabs mount. */
export function resumePendingAction(): void {
  const action = pendingAction;
  pendingAction = undefined;
  action?.();
}

export const clearPendingAction = (): void => {
  pendingAction = undefined;
};
