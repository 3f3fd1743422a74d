import { isSessionExpired } from '@/models/ApiError';
import { getUserProfileService, getUserStatusService } from '@/services/profile/profileServices';
import { getGuestAccountService } from '@/services/signIn/accountServices';
import { getInstallationId } from '@/services/signIn/installationId';
import { LoginSuccessAction } from '@/state/Login/actions';
import { appTokenSelector } from '@/state/selectors';
import { store } from '@/state/store';

import { beginSession } from './beginSession';
import { renewToken } from './storeSignIn';

/** What the user has to decide before his requests can go on. */
export interface SessionPrompt {
  /** A member must sign in again, a guest would become another one, or even a new session was refused. */
  reason: 'memberExpired' | 'otherGuest' | 'refused';
  /** Closes the prompt and lets the waiting requests fail. */
  postpone: () => void;
  /** Goes on as the other guest. */
  accept?: () => void;
}

type ShowPrompt = (prompt?: SessionPrompt) => void;

const currentToken = () => appTokenSelector.selector(store.getState());

/** Replaces the refused token: a guest doesn't notice, a member is asked to sign in. Resolves once that has ended. */
export async function renewSession(isRefusedAgain: boolean, showPrompt: ShowPrompt): Promise<void> {
  const { MyProfile, AuthPersistent } = store.getState();
  const { accountType } = MyProfile.userProfile;
  const isGuest = accountType ? accountType === 'GUEST' : AuthPersistent.loginType === 'guest';

  if (isRefusedAgain) {
    await ask(showPrompt, 'refused');
  } else if (isGuest) {
    await renewGuest(showPrompt);
  } else {
    await ask(showPrompt, 'memberExpired');
  }
}

async function renewGuest(showPrompt: ShowPrompt): Promise<void> {
  const refused = currentToken();
  const { data: session } = await getGuestAccountService(await getInstallationId());
  const token = session?.token;
  const profile = token && (await getUserProfileService(undefined, token).catch(ignoreRefusal))?.data;
  if (currentToken() !== refused) {
    return;
  }
  const { id } = store.getState().MyProfile.userProfile;
  if (!token || !profile) {
    await ask(showPrompt, 'refused');
  } else if (!id || profile.id === id) {
    renewToken({ token });
  } else {
    const { data: status } = await getUserStatusService(undefined, token);
    const becomeOther = () => beginSession(LoginSuccessAction({ token }, 'guest'), status, profile);
    await ask(showPrompt, 'otherGuest', becomeOther);
  }
}

function ignoreRefusal(error: unknown): undefined {
  if (!isSessionExpired(error)) {
    throw error;
  }
}

/** Resolves once the user has postponed the decision, or has a new session or none. */
function ask(showPrompt: ShowPrompt, reason: SessionPrompt['reason'], accept?: () => void): Promise<void> {
  return new Promise(resolve => {
    const refused = currentToken();
    const close = () => {
      unsubscribe();
      showPrompt();
      // First lets the screens of a former user close, so that they don't report the failure of their requests.
      setTimeout(resolve);
    };
    const unsubscribe = store.subscribe(() => currentToken() !== refused && close());
    showPrompt({ reason, postpone: close, accept });
  });
}
