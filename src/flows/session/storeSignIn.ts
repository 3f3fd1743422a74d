import type { ProfileStatus } from '@/models/ProfileStatus';
import type { Session } from '@/models/Session';
import type { UserProfile } from '@/models/UserProfile';
import { replaceToken } from '@/services/sessionHeaders';
import { LoginSuccessAction, SessionRenewedAction } from '@/state/Login/actions';
import { store } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { alertFailure, confirmAlert } from '@/utils/functional/alerts';

import { beginSession, type SignedInAction } from './beginSession';
import { unsentWork } from './unsentWork';

/** Gives the session's owner a new token. Nothing else changes, and his refused requests are repeated. */
export function renewToken(session: Session): void {
  // Before the store has it, or the header would take it for another person's, as whom no request is repeated.
  replaceToken(session.token);
  store.dispatch(SessionRenewedAction(session));
  emitter.emit(AppEvents.SESSION_RENEWED);
}

/** Asks whether to sign in to another account, although that loses something: see `unsentWork`. */
export const confirmOtherAccount = (lost: string, onAgree: () => void, onRefuse?: () => void): void =>
  confirmAlert('Xác nhận', `Bạn sẽ đăng nhập tài khoản khác?\n${lost}`, onAgree, onRefuse);

interface StoreSignInOptions {
  /**
   * The user was asked before the request: see `useGuestConsent`. Asking again would be too late, also if he has written
   * something since, because his items already belong to the account.
   */
  hasAgreed?: boolean;
  onStored?: () => void;
}

/**
 * Stores the session of whoever has signed in, and then calls `onStored`. A member whose session has expired loses nothing
 * if it is he again, so the new profile must tell. Anybody else who would lose something is asked first.
 */
export function storeSignIn(
  signedIn: SignedInAction,
  status?: ProfileStatus,
  profile?: UserProfile,
  { hasAgreed, onStored }: StoreSignInOptions = {},
): void {
  const { AuthPersistent, MyProfile } = store.getState();
  const { id, accountType } = MyProfile.userProfile;
  const userId = id || AuthPersistent.userId;
  const isMember = !!userId && (accountType ? accountType !== 'GUEST' : AuthPersistent.loginType !== 'guest');
  const isOtherAccount = LoginSuccessAction.match(signedIn);
  if (isMember && isOtherAccount) {
    if (!profile) {
      return alertFailure();
    }
    if (profile.id === userId) {
      renewToken(signedIn.payload.session);
      return onStored?.();
    }
  }

  const begin = () => {
    beginSession(signedIn, status, profile);
    onStored?.();
  };
  const lost = isOtherAccount && !hasAgreed && unsentWork(!isMember);
  if (lost) {
    confirmOtherAccount(lost, begin);
  } else {
    begin();
  }
}
