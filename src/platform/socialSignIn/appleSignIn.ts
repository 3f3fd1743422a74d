import { APPLE_SIGN_IN } from '@/platform/buildSettings/settings';

import { SignInUnavailable } from './SignInUnavailable';
import type { ApplePerson } from './types';

/** Rejects when the user refuses, too. */
export async function signInWithApple(): Promise<ApplePerson> {
  if (!APPLE_SIGN_IN) {
    throw SignInUnavailable.withoutAccount('Apple');
  }
  const { AppleAuthenticationScope, signInAsync } = await import('expo-apple-authentication');
  return signInAsync({ requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME] });
}
