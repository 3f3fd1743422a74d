/*
 * Signs in with Google and maps the returned user and ID token to the login request that
 * `SocialButton` passes on to the backend. A null response, which means that the user refused,
 * becomes undefined and ends the attempt silently.
 */
import { Platform } from 'react-native';

import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { signInWithGoogle } from '@/platform/socialSignIn/googleSignIn';

import { asJson, rethrowAs, SIGN_IN_FAILED } from './signInFailure';
import { SocialButton } from './SocialButton';

export const GoogleSignInButton = () => (
  <SocialButton icon="googleid_button" label="Đăng nhập bằng Google" authorize={authorizeWithGoogle} />
);

/** Numbers appended to the error message, so that support can tell failures apart. */
const errorNumbers: Record<string, string> = { ASYNC_OP_IN_PROGRESS: '96', PLAY_SERVICES_NOT_AVAILABLE: '101' };

async function authorizeWithGoogle(): Promise<SocialLoginRequest | undefined> {
  // A listed code adds just its number, as in "… 96". Another code, such as '10', adds 105
  // followed by the error as JSON.
  const response = await signInWithGoogle().catch(
    rethrowAs(error => `${SIGN_IN_FAILED} ${errorNumbers[error.code ?? ''] ?? `105${asJson(error)}`}`),
  );
  return (
    response?.user && {
      socialToken: response.idToken ?? '',
      socialUserId: response.user.id,
      deviceType: Platform.OS,
      socialAvatar: response.user.photo ?? '',
      socialFullname: response.user.name ?? '',
      socialEmail: response.user.email,
      loginSocialType: 'gg',
    }
  );
}
