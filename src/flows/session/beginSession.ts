import type { ProfileStatus } from '@/models/ProfileStatus';
import type { UserProfile } from '@/models/UserProfile';
import type { LoginSuccessAction } from '@/state/Login/actions';
import { ProfileStatusSuccessAction, ProfileSuccessAction } from '@/state/MyProfile/actions';
import type { SignUpSuccessAction } from '@/state/SignUp/actions';
import { store } from '@/state/store';

export type SignedInAction = ReturnType<typeof LoginSuccessAction> | ReturnType<typeof SignUpSuccessAction>;

/** Stores the session of the person who has just signed in, with what is known of him. */
export function beginSession(signedIn: SignedInAction, status?: ProfileStatus, profile?: UserProfile): void {
  store.dispatch(signedIn);
  if (status) {
    store.dispatch(ProfileStatusSuccessAction(status));
  }
  if (profile) {
    store.dispatch(ProfileSuccessAction(profile));
  }
}
