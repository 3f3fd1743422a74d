import { Platform } from 'react-native';

import { GOOGLE_IOS_CLIENT_ID, GOOGLE_WEB_CLIENT_ID } from '@/platform/buildSettings/settings';
import { showProviderPage } from '@/platform/overWindow/providerPage';

import { SignInUnavailable } from './SignInUnavailable';
import type { GoogleCredential } from './types';

/** Resolves to null when the user cancels. */
export async function signInWithGoogle(): Promise<GoogleCredential | null> {
  // Without client ids the library crashes the app.
  if (!GOOGLE_WEB_CLIENT_ID || (Platform.OS === 'ios' && !GOOGLE_IOS_CLIENT_ID)) {
    throw SignInUnavailable.notConfigured('Google');
  }
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin');
  GoogleSignin.configure({
    webClientId: GOOGLE_WEB_CLIENT_ID,
    iosClientId: GOOGLE_IOS_CLIENT_ID,
    offlineAccess: true,
  });
  await GoogleSignin.hasPlayServices();
  // Otherwise Google reuses the previous account without asking.
  if (GoogleSignin.hasPreviousSignIn()) {
    await GoogleSignin.signOut();
  }
  return (await showProviderPage(() => GoogleSignin.signIn())).data;
}
