import { APPLE_SIGN_IN } from '@/platform/buildSettings/settings';
import { showProviderPage } from '@/platform/overWindow/providerPage';

import { SignInUnavailable } from './SignInUnavailable';
import type { AppleCredential } from './types';

/** Also rejects when the user cancels. */
export async function signInWithApple(): Promise<AppleCredential> {
  if (!APPLE_SIGN_IN) {
    throw SignInUnavailable.notConfigured('Apple');
  }
  const { AppleAuthenticationScope, signInAsync } = await import('expo-apple-authentication');
  const requestedScopes = [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME];
  return showProviderPage(() => signInAsync({ requestedScopes }));
}
