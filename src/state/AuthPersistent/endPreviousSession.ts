import { closeSession } from '@/services/closeSession';
import { SetCurrentLocaleTempAction, SetUsingLocaleModeAction, SignOutSuccessAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';

/**
 * Call it before another person's session begins without a sign-out. A member then leaves nothing behind, and his
 * screens close. After a guest, the new session resets what he doesn't keep.
 */
export function endPreviousSession(): void {
  const { AuthPersistent, MyProfile } = store.getState();
  closeSession();
  if (AuthPersistent.session && AuthPersistent.loginType !== 'guest') {
    store.dispatch(SignOutSuccessAction());
    // The phone is still in the same place. Without a district, the onboarding would open.
    store.dispatch(SetUsingLocaleModeAction(MyProfile.usingLocaleMode));
    store.dispatch(SetCurrentLocaleTempAction(MyProfile.currentLocaleTemp));
  }
}
