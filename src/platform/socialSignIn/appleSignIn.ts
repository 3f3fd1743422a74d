import { APPLE_SIGN_IN } from '@/platform/buildSettings/settings';

import { SignInUnavailable } from './SignInUnavailable';
import type { AppleCredential } from './types';

/** Also rejects when the user cancels. */
export async function signInWithApple(): Promise<AppleCredential> {
  if (!APPLE_SIGN_IN) {
    throw SignInUnavailable.notConfigured('Apple');
  }
  const { AppleAuthenticationScope, signInAsync } = await import('expo-apple-authentication');
  return signInAsync({ requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME] });
}
