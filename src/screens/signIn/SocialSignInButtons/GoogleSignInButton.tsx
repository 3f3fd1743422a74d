import { Platform } from 'react-native';

import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { signInWithGoogle } from '@/platform/socialSignIn/googleSignIn';

import { asJson, SIGN_IN_FAILED, tell } from './signInFailure';
import { SocialButton } from './SocialButton';

export const GoogleSignInButton = () => (
  <SocialButton icon="googleid_button" label="Đăng nhập bằng Google" ask={askGoogle} />
);

/** What tells a failure from another when users write about it. */
const numbers: Record<string, string> = { ASYNC_OP_IN_PROGRESS: '96', PLAY_SERVICES_NOT_AVAILABLE: '101' };

async function askGoogle(): Promise<SocialLoginRequest | undefined> {
  const answer = await signInWithGoogle().catch(
    tell(error => `${SIGN_IN_FAILED} ${numbers[error.code ?? ''] ?? `105${asJson(error)}`}`),
  );
  return (
    answer?.user && {
      socialToken: answer.idToken ?? '',
      socialUserId: answer.user.id,
      deviceType: Platform.OS,
      socialAvatar: answer.user.photo ?? '',
      socialFullname: answer.user.name ?? '',
      socialEmail: answer.user.email,
      loginSocialType: 'gg',
    }
  );
}
