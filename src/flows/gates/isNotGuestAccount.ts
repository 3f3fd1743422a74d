import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

/**
 * Called with true if no sign-in is needed, without arguments after the guest signs in, and with `skipped` if the guest
 * continues without an account (the sign-in screens are still open then). Not called on cancel.
 */
export type GateCallback = (passedImmediately?: boolean, skipped?: boolean) => void;

/** Guards an action that needs an account by prompting a guest to sign in first. */
export function isNotGuestAccount(callback: GateCallback, skipCheck?: boolean, willBeSeller?: boolean): void {
  const { MyProfile, TooltipManagement } = store.getState();
  const { accountType } = MyProfile.userProfile;
  const isMember = !!accountType && accountType !== 'GUEST';
  const sellsWithoutAccount = willBeSeller && TooltipManagement.ignoreSellerSignIn === true;
  if (skipCheck || isMember || sellsWithoutAccount) {
    callback(true);
    return;
  }
  NavigationServices.navigate('InAppAuthStack', {
    screen: 'SignIn',
    flow: willBeSeller ? 'WILL_BE_SELLER' : 'SIGNIN',
    callbackResult: (skipped?: boolean) => (skipped ? callback(undefined, true) : callback()),
  });
}
