import type { ApplePerson } from './types';

/** Rejects when the user refuses, too. */
export async function signInWithApple(): Promise<ApplePerson> {
  const { AppleAuthenticationScope, signInAsync } = await import('expo-apple-authentication');
  return signInAsync({ requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME] });
}
