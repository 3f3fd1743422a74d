import { Platform } from 'react-native';

import { GOOGLE_IOS_CLIENT_ID, GOOGLE_WEB_CLIENT_ID } from '@/platform/buildSettings/settings';

import { SignInUnavailable } from './SignInUnavailable';
import type { GooglePerson } from './types';

/** Nobody when the user refuses. */
export async function signInWithGoogle(): Promise<GooglePerson | null> {
  // In a build without an account there, the library ends the app.
  if (!GOOGLE_WEB_CLIENT_ID || (Platform.OS === 'ios' && !GOOGLE_IOS_CLIENT_ID)) {
    throw SignInUnavailable.withoutAccount('Google');
  }
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin');
  GoogleSignin.configure({
    webClientId: GOOGLE_WEB_CLIENT_ID,
    iosClientId: GOOGLE_IOS_CLIENT_ID,
    offlineAccess: true,
  });
  await GoogleSignin.hasPlayServices();
  // Otherwise the service takes the same account again without asking.
  if (GoogleSignin.hasPreviousSignIn()) {
    await GoogleSignin.signOut();
  }
  return (await GoogleSignin.signIn()).data;
}
