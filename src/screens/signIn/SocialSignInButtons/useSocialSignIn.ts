/*
 * Runs a social sign-in as two chained requests: `authorizing` gets the credentials from the
 * provider, after the guest's consent where needed, and `signingIn` exchanges them for a session.
 * `endSignIn` then receives the login action with the user's status and profile. Errors of both
 * steps end in the same alert.
 */
import { use } from 'react';

import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { getUserStatusService } from '@/services/profile/profileServices';
import { loginSocialService } from '@/services/signIn/signInServices';
import { profileOf } from '@/services/signIn/withProfile';
import { LoginSuccessAction } from '@/state/Login/actions';
import { InfoAlert } from '@/utils/functional/alerts';

import { AuthStackContext } from '../AuthStackContext';
import { useEndSignIn } from '../useEndSignIn';
import { useGuestConsent } from '../useGuestConsent';
import { useGuestId } from '../useGuestId';
import { useSignInRequest } from '../useSignInRequest';

import { rethrowAs, SIGN_IN_FAILED } from './signInFailure';

const showError = ({ message }: Error) => InfoAlert('Lỗi', message || SIGN_IN_FAILED, 'Đồng ý');

async function signIn({ guestId, ...request }: SocialLoginRequest & { guestId?: number }) {
  const { data: session } = await loginSocialService(request, guestId);
  if (!session?.token) {
    throw new Error(SIGN_IN_FAILED);
  }
  // Both requests use the new token, as the session is not stored yet, and run in parallel. A
  // failed status request ends the sign-in with the general message.
  const [status, profile] = await Promise.all([
    getUserStatusService(undefined, session.token).catch(rethrowAs(() => SIGN_IN_FAILED)),
    profileOf(session.token),
  ]);
  return { session, status: status.data, profile };
}

/** Signs in with the credentials from `authorize`, which resolves to undefined if the user cancels. */
export function useSocialSignIn(authorize: () => Promise<SocialLoginRequest | undefined>) {
  const { setSocialIdLinked } = use(AuthStackContext);
  const askGuest = useGuestConsent();
  const endSignIn = useEndSignIn(350);
  const guestId = useGuestId();

  const signingIn = useSignInRequest(
    signIn,
    ({ session, status, profile }, request) =>
      endSignIn(LoginSuccessAction(session, 'username/password'), status, profile, request.guestId !== undefined),
    showError,
  );
  // Consent comes before `authorize`, so a guest who declines never sees the provider's page.
  const authorizing = useMountedRequest(
    () => askGuest(authorize),
    request => {
      // Undefined means that the user cancelled: nothing is sent and no error is shown.
      if (request) {
        setSocialIdLinked?.(request.socialUserId);
        void signingIn.send({ ...request, guestId });
      }
    },
    showError,
  );

  const isBusy = authorizing.sending || signingIn.sending;
  // A press during either step is ignored, so a second attempt can't overlap the first.
  return { isBusy, start: () => void (isBusy || authorizing.send()) };
}
