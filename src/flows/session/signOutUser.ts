import { waitForState } from '@/state/core/waitForState';
import { SignOutRequestAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';

/** The sign-out as a service for `useRequest`. It also resolves if the user signs in again meanwhile, and so stays. */
export async function signOutUser(): Promise<void> {
  store.dispatch(SignOutRequestAction());
  const { signoutStatus, signoutError } = await waitForState(({ MyProfile }) =>
    MyProfile.signoutStatus === 'REQUEST' ? undefined : MyProfile,
  );
  if (signoutStatus === 'FAILURE') {
    throw signoutError ?? new Error();
  }
}
