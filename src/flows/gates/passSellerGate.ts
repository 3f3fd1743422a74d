import { NavigationServices } from '@/utils/NavigationServices';

import { isNotGuestAccount } from './isNotGuestAccount';

/** How long the sign-in screens take to leave, in ms. */
export const SIGN_IN_CLOSE_MS = 350;

/**
 * Who wants to sell is asked to sign in first, but may do without. `goOn` runs once the sign-in screens have left, or
 * after `wait` ms where none were needed.
 */
export function passSellerGate(goOn: () => void, wait = 0): void {
  isNotGuestAccount(
    (passedAtOnce, skipped) => {
      if (skipped) {
        NavigationServices.goBack();
      }
      setTimeout(goOn, passedAtOnce ? wait : SIGN_IN_CLOSE_MS);
    },
    false,
    true,
  );
}
