import { NavigationServices } from '@/utils/NavigationServices';

import { isNotGuestAccount } from './isNotGuestAccount';

/** The duration of the sign-in screens' closing animation. */
export const SIGN_IN_CLOSE_MS = 350;

/**
 * Prompts a guest to sign in before selling, which can be skipped. `onPassed` runs once the sign-in screens have
 * closed, or after `delayMs` if they weren't needed.
 */
export function passSellerGate(onPassed: () => void, delayMs = 0): void {
  isNotGuestAccount(
    (passedImmediately, skipped) => {
      if (skipped) {
        NavigationServices.goBack();
      }
      setTimeout(onPassed, passedImmediately ? delayMs : SIGN_IN_CLOSE_MS);
    },
    false,
    true,
  );
}
