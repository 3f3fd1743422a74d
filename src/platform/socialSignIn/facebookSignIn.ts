import { FACEBOOK_APP_ID } from '@/platform/buildSettings/settings';

import { SignInUnavailable } from './SignInUnavailable';
import type { FacebookProfile, FacebookToken } from './types';

/** Resolves to whether the user consented. */
export async function logInWithFacebook(): Promise<boolean> {
  // Without an app id the library crashes the app.
  if (!FACEBOOK_APP_ID) {
    throw SignInUnavailable.notConfigured('Facebook');
  }
  const { LoginManager } = await import('react-native-fbsdk-next');
  // Only affects Android.
  LoginManager.setLoginBehavior('web_only');
  return !(await LoginManager.logInWithPermissions(['public_profile'])).isCancelled;
}

export async function getFacebookToken(): Promise<FacebookToken | null> {
  const { AccessToken } = await import('react-native-fbsdk-next');
  return AccessToken.getCurrentAccessToken();
}

/** Otherwise the library would keep the user's token and name for whoever uses the phone next. */
export async function logOutOfFacebook(): Promise<void> {
  if (FACEBOOK_APP_ID) {
    const { LoginManager } = await import('react-native-fbsdk-next');
    LoginManager.logOut();
  }
}

/** The profile loads after the token; until then it is null or the previous user's. */
export async function getFacebookProfile(): Promise<FacebookProfile | null> {
  const { Profile } = await import('react-native-fbsdk-next');
  return Profile.getCurrentProfile();
}
