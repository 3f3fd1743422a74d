import { FACEBOOK_APP_ID } from '@/platform/buildSettings/settings';

import { SignInUnavailable } from './SignInUnavailable';
import type { FacebookProfile, FacebookToken } from './types';

/** Answers whether the user agreed. */
export async function logInWithFacebook(): Promise<boolean> {
  // Without an app id the library crashes the app.
  if (!FACEBOOK_APP_ID) {
    throw SignInUnavailable.withoutAccount('Facebook');
  }
  const { LoginManager } = await import('react-native-fbsdk-next');
  // Only Android has the choice.
  LoginManager.setLoginBehavior('web_only');
  return !(await LoginManager.logInWithPermissions(['public_profile'])).isCancelled;
}

export async function getFacebookToken(): Promise<FacebookToken | null> {
  const { AccessToken } = await import('react-native-fbsdk-next');
  return AccessToken.getCurrentAccessToken();
}

/** Comes some time after the token; until then there is none, or that of whoever logged in before. */
export async function getFacebookProfile(): Promise<FacebookProfile | null> {
  const { Profile } = await import('react-native-fbsdk-next');
  return Profile.getCurrentProfile();
}
