import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

/**
 * Called with true where the action may run now; without anything once the guest has signed in; and with `skipped` when
 * he goes on without an account, while the sign-in screens are still open. Not called when he gives up.
 */
export type GateCallback = (passedAtOnce?: boolean, skipped?: boolean) => void;

/** Stands before actions that need an account: a guest may sign in first. */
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
