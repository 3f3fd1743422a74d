import type { ProfileStatus } from '@/models/ProfileStatus';
import type { Session } from '@/models/Session';
import type { UserProfile } from '@/models/UserProfile';
import { replaceToken } from '@/services/sessionHeaders';
import { LoginSuccessAction, SessionRenewedAction } from '@/state/Login/actions';
import { store } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { alertFailure } from '@/utils/functional/alerts';

import { beginSession, type SignedInAction } from './beginSession';

/** Gives the session's owner a new token. Nothing else changes, and his refused requests are repeated. */
export function renewToken(session: Session): void {
  replaceToken(session.token);
  store.dispatch(SessionRenewedAction(session));
  emitter.emit(AppEvents.SESSION_RENEWED);
}

/**
 * Stores the session of whoever has signed in, and returns whether it did. A member whose session has expired loses
 * nothing if it is he again, so the new profile must tell.
 */
export function storeSignIn(signedIn: SignedInAction, status?: ProfileStatus, profile?: UserProfile): boolean {
  const { AuthPersistent, MyProfile } = store.getState();
  const { id, accountType } = MyProfile.userProfile;
  const userId = id || AuthPersistent.userId;
  const isMember = !!userId && (accountType ? accountType !== 'GUEST' : AuthPersistent.loginType !== 'guest');
  if (isMember && LoginSuccessAction.match(signedIn)) {
    if (!profile) {
      alertFailure();
      return false;
    }
    if (profile.id === userId) {
      renewToken(signedIn.payload.session);
      return true;
    }
  }
  beginSession(signedIn, status, profile);
  return true;
}
