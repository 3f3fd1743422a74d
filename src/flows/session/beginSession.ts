import type { ProfileStatus } from '@/models/ProfileStatus';
import type { UserProfile } from '@/models/UserProfile';
import { endPreviousSession } from '@/state/AuthPersistent/endPreviousSession';
import { LoginSuccessAction } from '@/state/Login/actions';
import { ProfileStatusSuccessAction, ProfileSuccessAction } from '@/state/MyProfile/actions';
import type { SignUpSuccessAction } from '@/state/SignUp/actions';
import { store } from '@/state/store';

export type SignedInAction = ReturnType<typeof LoginSuccessAction> | ReturnType<typeof SignUpSuccessAction>;

/**
 * Stores the session of the person who has just signed in, with what is known of him. `LoginSuccessAction` is for
 * another person than before, `SignUpSuccessAction` for the same one, who now has an account.
 */
export function beginSession(signedIn: SignedInAction, status?: ProfileStatus, profile?: UserProfile): void {
  if (LoginSuccessAction.match(signedIn)) {
    endPreviousSession();
  }
  store.dispatch(signedIn);
  if (status) {
    store.dispatch(ProfileStatusSuccessAction(status));
  }
  // With a profile but no districts, the onboarding would open and overwrite the saved ones.
  if (status && profile) {
    store.dispatch(ProfileSuccessAction(profile));
  }
}
